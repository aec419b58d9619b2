/*
 * Builds the cooking scene in the constructor and registers tracks that replay it from the time
 * alone. Four ingredients fly into the kettle one after another, each ending in a splash, while
 * steam loops above it. At BoilOverTime the kettle has just swelled, coins burst out and the cook
 * cheers. soupPosition ties campfire, kettle, throws, steam and bursts together, so moving it
 * moves them all.
 */
using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>A cook tosses ingredients into a kettle until it boils over with coins.</summary>
internal sealed class CookingFilm : Film
{
    private const float BoilOverTime = 3.4f;

    /// <summary>
    /// Lies just above the soup disc: the kettle stands at 0.45 and its disc is 1.08 higher, at
    /// 1.53.
    /// </summary>
    private static readonly Vector3 soupPosition = new(0.75f, 1.55f, -0.4f);
    private static readonly Color soupColor = Color.Hex(0x7CCB4A);

    public CookingFilm()
    {
        Sea.Water();
        AddGround(Tiles.Planks, 2, 2, new Vector3(0, 0, -1));
        AddProp(Camp.Campfire, soupPosition with { Y = 0 }, scale: 1.25f);
        AddProp(static mesh => Boxes.Barrel(mesh), new Vector3(2.7f, 0, 1.6f));
        AddProp(static mesh => Boxes.Crate(mesh), new Vector3(-2.7f, 0, 1.5f), 20);
        AddProp(Crops.Pineapple, new Vector3(-1.9f, 0.1f, -1.5f));
        AddProp(Crops.Watermelon, new Vector3(-1.1f, 0.1f, -1.9f), 30);
        AddProp(Leisure.Lamp, new Vector3(3.3f, 0, 2.6f));
        AddProp(Leisure.Lamp, new Vector3(-3.3f, 0, 2.6f));
        AddProp(static mesh => Leisure.Bunting(mesh, new Vector3(-3.3f, 2.1f, 2.6f), new Vector3(3.3f, 2.1f, 2.6f), 11), Vector3.Zero);
        var kettle = AddProp(Kettle, soupPosition with { Y = 0.45f });
        // Adds a constant 3% tremble to one swell of 12%, a half sine from 3.1 to 3.6 s that peaks
        // at 3.35, just before the coins.
        Animate(time =>
            SetScale(kettle, 1 + (0.03f * MathF.Sin(time * 18)) + (0.12f * MathF.Sin(MathF.PI * Progress(time, BoilOverTime - 0.3f, 0.5f))))
        );
        AddAnimal("Cook", new Vector3(-1.25f, 0, 0.3f), 150, AnimalStates.Deposit, BoilOverTime);
        Action<MeshBuilder>[] ingredients = [Crops.Carrot, Catches.Fish, Crops.Eggplant, Catches.Lobster];
        // Throws start at -0.2, 0.5, 1.2 and 1.9 s, so the first ingredient is already in the air
        // at time 0 and the last lands at 2.8, before the boil-over.
        for (var i = 0; i < ingredients.Length; i++)
            Toss(ingredients[i], (i * 0.7f) - 0.2f);
        for (var i = 0; i < 6; i++)
            AddSteam(i);
        AddBurst(soupPosition, BoilOverTime, count: 14, speed: 4.6f, static (mesh, _) => Goods.Coin(mesh));
        AnimateCamera(static _ => new Vector3(0, 1.35f, 0), static _ => new Vector3(0.3f, 3.8f, -7));
    }

    private static void Kettle(MeshBuilder mesh)
    {
        mesh.Emission = 0.4f;
        mesh.Lathe([new(0.4f, 0), new(0.85f, 0.2f), new(1, 0.6f), new(0.86f, 1.05f)], Palette.Red, 14);
        mesh.Ring(new Vector3(0, 1.08f, 0), 0.87f, 0.1f, static _ => Palette.Cream);
        mesh.Disc(new Vector3(0, 1.08f, 0), 0.84f, soupColor, 14);
        foreach (var side in new[] { -1, 1 })
            mesh.Ring(new Vector3(side * 1.05f, 0.8f, 0), radius: 0.2f, thickness: 0.06f, static _ => Palette.Gold, parts: 8);
    }

    private void Toss(Action<MeshBuilder> ingredient, float start)
    {
        const float FlightSeconds = 0.9f;
        var item = AddProp(ingredient, Vector3.Zero);
        Animate(time =>
        {
            var progress = Progress(time, start, FlightSeconds);
            // Ends at 1.2, below the soup surface, so the item sinks in before it is hidden.
            // Halfway, the arc lifts it to 1.1 + 1.9 = 3.
            item.LocalPosition = Arc(new Vector3(-0.9f, 1, -0.4f), soupPosition with { Y = 1.2f }, 1.9f, progress);
            item.LocalAngles = new Vector3(0, 80, 0) + (new Vector3(300, 0, 0) * progress);
            // Pops up to 1.15 in 0.2 s, and shrinks to the tiny minimum of SetScale once the
            // flight is over.
            SetScale(item, progress >= 1 ? 0 : 1.15f * EaseOutBack(time, start, 0.2f));
        });
        // The splash starts 0.05 s before the flight ends, while the item is still visible.
        AddBurst(
            soupPosition,
            start + FlightSeconds - 0.05f,
            count: 8,
            speed: 2.6f,
            static (mesh, _) => mesh.Ball(Vector3.Zero, 0.11f, soupColor),
            duration: 0.7f
        );
    }

    private void AddSteam(int index)
    {
        var puff = AddProp(static mesh => mesh.Ball(Vector3.Zero, 0.2f, Palette.White), soupPosition);
        Animate(time =>
        {
            // Six puffs share one cycle of 1 / 0.6 = 1.67 s, each a sixth out of step. Five
            // seconds hold exactly three cycles, so the steam joins up when the film repeats.
            var age = ((time * 0.6f) + (index / 6f)) % 1;
            puff.LocalPosition = soupPosition + new Vector3((0.45f * MathF.Sin(index * 2.4f)) + (0.4f * age), 1.6f * age, 0.3f);
            // The half sine is zero at both ends of the cycle, which hides the jump back to the
            // soup.
            SetScale(puff, MathF.Sin(age * MathF.PI));
        });
    }
}
