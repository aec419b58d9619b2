using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>A cook tosses ingredients into a kettle until it boils over with coins.</summary>
internal sealed class CookingFilm : Film
{
    private const float Done = 3.4f;

    private static readonly Vector3 Soup = new(0.75f, 1.55f, -0.4f);
    private static readonly Color Kelp = Color.Hex(0x7CCB4A);

    public CookingFilm()
    {
        Sea.Water();
        Ground(Tiles.Planks, 2, 2, new Vector3(0, 0, -1));
        Prop(Camp.Campfire, Soup with { Y = 0 }, scale: 1.25f);
        Prop(static mesh => Boxes.Barrel(mesh), new Vector3(2.7f, 0, 1.6f));
        Prop(static mesh => Boxes.Crate(mesh), new Vector3(-2.7f, 0, 1.5f), 20);
        Prop(Crops.Pineapple, new Vector3(-1.9f, 0.1f, -1.5f));
        Prop(Crops.Watermelon, new Vector3(-1.1f, 0.1f, -1.9f), 30);
        Prop(Leisure.Lamp, new Vector3(3.3f, 0, 2.6f));
        Prop(Leisure.Lamp, new Vector3(-3.3f, 0, 2.6f));
        Prop(static mesh => Leisure.Bunting(mesh, new Vector3(-3.3f, 2.1f, 2.6f), new Vector3(3.3f, 2.1f, 2.6f), 11), Vector3.Zero);
        var kettle = Prop(Kettle, Soup with { Y = 0.45f });
        Animate(time =>
            Resize(kettle, 1 + (0.03f * MathF.Sin(time * 18)) + (0.12f * MathF.Sin(MathF.PI * Progress(time, Done - 0.3f, 0.5f))))
        );
        Animal("Cook", new Vector3(-1.25f, 0, 0.3f), 150, AnimalStates.Deposit, Done);
        Action<MeshBuilder>[] ingredients = [Crops.Carrot, Catches.Fish, Crops.Eggplant, Catches.Lobster];
        for (var i = 0; i < ingredients.Length; i++)
            Toss(ingredients[i], (i * 0.7f) - 0.2f);
        for (var i = 0; i < 6; i++)
            Steam(i);
        Burst(Soup, Done, count: 14, speed: 4.6f, static (mesh, _) => Goods.Coin(mesh));
        Look(static _ => new Vector3(0, 1.35f, 0), static _ => new Vector3(0.3f, 3.8f, -7));
    }

    private static void Kettle(MeshBuilder mesh)
    {
        mesh.Emission = 0.4f;
        mesh.Lathe([new(0.4f, 0), new(0.85f, 0.2f), new(1, 0.6f), new(0.86f, 1.05f)], Palette.Red, 14);
        mesh.Ring(new Vector3(0, 1.08f, 0), 0.87f, 0.1f, static _ => Palette.Cream);
        mesh.Disc(new Vector3(0, 1.08f, 0), 0.84f, Kelp, 14);
        foreach (var side in new[] { -1, 1 })
            mesh.Ring(new Vector3(side * 1.05f, 0.8f, 0), radius: 0.2f, thickness: 0.06f, static _ => Palette.Gold, parts: 8);
    }

    private void Toss(Action<MeshBuilder> ingredient, float start)
    {
        const float Flight = 0.9f;
        var item = Prop(ingredient, Vector3.Zero);
        Animate(time =>
        {
            var progress = Progress(time, start, Flight);
            item.LocalPosition = Arc(new Vector3(-0.9f, 1, -0.4f), Soup with { Y = 1.2f }, 1.9f, progress);
            item.LocalAngles = new Vector3(0, 80, 0) + (new Vector3(300, 0, 0) * progress);
            Resize(item, progress >= 1 ? 0 : 1.15f * Pop(time, start, 0.2f));
        });
        Burst(Soup, start + Flight - 0.05f, count: 8, speed: 2.6f, static (mesh, _) => mesh.Ball(Vector3.Zero, 0.11f, Kelp), length: 0.7f);
    }

    private void Steam(int index)
    {
        var puff = Prop(static mesh => mesh.Ball(Vector3.Zero, 0.2f, Palette.White), Soup);
        Animate(time =>
        {
            var age = ((time * 0.6f) + (index / 6f)) % 1;
            puff.LocalPosition = Soup + new Vector3((0.45f * MathF.Sin(index * 2.4f)) + (0.4f * age), 1.6f * age, 0.3f);
            Resize(puff, MathF.Sin(age * MathF.PI));
        });
    }
}
