/*
 * Builds a reef and moves a diver through it from left to right until ArrivalTime, when coins
 * burst from the chest and the diver cheers. DiverPosition is the shared path: the lantern leads
 * it, the bubbles trail it and the camera follows it. Fish swim the other way on tracks of their
 * own. Plants stand in front of and behind the path, leaving it clear.
 */
namespace Driftrow.PromoMaker.Films;

/// <summary>A diver follows a lantern through a reef, past a school of fish, to a treasure.</summary>
internal sealed class DivingFilm : Film
{
    private const float ArrivalTime = 3.4f;

    private static readonly Vector3 chestPosition = new(1.3f, 0, -0.4f);

    public DivingFilm()
    {
        Camera.Daylight = Daylight.UnderWater with { HazeDistance = new Vector2(7, 26) };
        // Lays 10 columns by 8 rows. The integer division i / 10 gives the row, and i % 10 the
        // column.
        for (var i = 0; i < 80; i++)
            AddProp(Tiles.Sand, Tiles.Pitch * new Vector3((i % 10) - 6, 0, (i / 10) - 1.5f));
        // Spreads plants from x = -13 to 5.75. Every fourth one stands in front of the diver at z
        // = -2.6, the rest behind at 1.5 or more.
        for (var i = 0; i < 26; i++)
            AddPlant(i, new Vector3((i * 0.75f) - 13, 0, i % 4 == 0 ? -2.6f : Chance.Range(1.5f, 6)));
        AddProp(Seaside.Treasure, chestPosition, 15, 1.3f);
        AddProp(Seaside.Anchor, new Vector3(-4.5f, 0, 1.2f), -20, 1.2f);
        AddProp(Catches.Starfish, new Vector3(-0.6f, 0.05f, -1.8f));
        var diver = AddAnimal("Diver", Vector3.Zero, 0, AnimalStates.Swim, ArrivalTime);
        var lantern = AddProp(Lantern, Vector3.Zero);
        lantern.Object.Get<MeshRenderer>()!.Material = new Material { IsUnlit = true };
        Animate(time =>
        {
            // Goes from 0 to 1 in the last 0.6 s of the swim. It levels the diver, turns it
            // towards the camera and raises the lantern by 0.9.
            var arrived = SmoothStep(time, ArrivalTime - 0.6f, 0.6f);
            diver.LocalPosition = DiverPosition(time);
            diver.LocalAngles = new Vector3(35 * (1 - arrived), 115 + (45 * arrived), 0);
            lantern.LocalPosition = DiverPosition(time) + new Vector3(1.7f, 1.2f + (0.9f * arrived) + (0.12f * MathF.Sin(time * 4)), -0.4f);
        });
        for (var i = 0; i < 9; i++)
            AddFish(i);
        for (var i = 0; i < 8; i++)
            AddBubble(i);
        AddBurst(chestPosition + Vector3.UnitY, ArrivalTime, count: 14, speed: 4.4f, static (mesh, _) => Goods.Coin(mesh));
        AnimateCamera(static time => new Vector3(DiverPosition(time).X + 1, 1.5f, 0), static _ => new Vector3(0, 2.2f, -7.8f));
    }

    /// <summary>
    /// The quarter sine starts fast and slows to a halt at ArrivalTime. Progress clamps, so times
    /// before 0 give the start point, which AddBubble relies on.
    /// </summary>
    private static Vector3 DiverPosition(float time) =>
        Vector3.Lerp(
            new Vector3(-9, 1.7f, -0.5f),
            new Vector3(-1.1f, 0.2f, -0.3f),
            MathF.Sin(Progress(time, 0, ArrivalTime) * MathF.PI / 2)
        );

    private static void Lantern(MeshBuilder mesh)
    {
        mesh.Ball(Vector3.Zero, new Vector3(0.32f, 0.36f, 0.32f), Palette.Glass);
        mesh.Frustum(new Vector3(0, 0.28f, 0), bottomRadius: 0.27f, topRadius: 0.06f, height: 0.2f, Palette.Coral);
        mesh.Frustum(new Vector3(0, -0.42f, 0), bottomRadius: 0.22f, topRadius: 0.2f, height: 0.12f, Palette.Coral);
    }

    private static void AddPlant(int index, Vector3 position) =>
        AddProp(
            mesh =>
            {
                // Kelp grows only behind the path. Plants in front have an index divisible by 4,
                // so they are pink coral.
                var isKelp = index % 3 == 1 && position.Z > 0;
                Plants.Rock(mesh, 0.45f);
                mesh.Sway = isKelp ? 0.12f : 0;
                for (var branch = -2; branch <= 2; branch++)
                {
                    // The middle branch is the tallest, 3 for kelp and 1.5 for coral, and the
                    // outer two are 0.5 shorter.
                    var tip = new Vector3(branch * 0.32f, (isKelp ? 3 : 1.5f) - (Math.Abs(branch) * 0.25f), mesh.Between(-0.3f, 0.3f));
                    var color = isKelp ? Palette.Leaf : new[] { Palette.Pink, Palette.Orange, Palette.Purple, Palette.Coral }[index % 4];
                    // The middle point has 80% of the sideways reach but 45% of the height, so the
                    // branch bends upwards.
                    mesh.Tube([Vector3.Zero, tip * new Vector3(0.8f, 0.45f, 1), tip], static _ => 0.11f, color);
                    mesh.Ball(tip, 0.15f, color.Shade(1.1f), 1);
                }
            },
            position,
            scale: position.Z < 0 ? 0.45f : 1
        );

    private void AddFish(int index)
    {
        var fish = AddProp(index % 3 == 0 ? Catches.BigFish : Catches.Fish, Vector3.Zero, -90);
        var start = new Vector3((index * 1.5f) - 5, 2.3f + (index % 3 * 0.5f), 1 + (index % 2));
        Animate(time =>
        {
            // Drifts against the diver's direction at 1.3 units a second. The index shifts the
            // phase, so the fish don't bob in unison.
            fish.LocalPosition = start + new Vector3(-1.3f * time, 0.15f * MathF.Sin((time * 3) + index), 0);
            fish.LocalAngles = new Vector3(0, 180 + (12 * MathF.Sin((time * 9) + index)), 0);
        });
    }

    private void AddBubble(int index)
    {
        var bubble = AddProp(static mesh => mesh.Ball(Vector3.Zero, 0.1f, Palette.White), Vector3.Zero);
        Animate(time =>
        {
            var age = ((time * 0.6f) + (index / 8f)) % 1;
            // Starts at the diver and falls behind as it ages: at age 1 it is where the diver was
            // a second ago, 2.2 higher.
            bubble.LocalPosition = DiverPosition(time - age) + new Vector3(0.6f + (0.2f * MathF.Sin(index * 5)), 1.7f + (2.2f * age), 0);
            // Gives sizes of 0.6, 0.9 or 1.2, times a half sine that hides the restart of the
            // cycle.
            SetScale(bubble, (0.6f + (index % 3 * 0.3f)) * MathF.Sin(age * MathF.PI));
        });
    }
}
