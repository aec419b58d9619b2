/*
 * Grows four mango trees around a windmill, then sends twelve mangoes in arcs to the tub. Grow and
 * Harvest register tracks whose start times are staggered by index, and the timing is tuned so
 * that the last mango lands at HarvestEndTime, when the pig cheers and the confetti starts. A
 * change to the number of mangoes or to their delays must keep that match.
 */
using Driftrow.Content.Models.Sources;
using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>An orchard grows beside a windmill, and its mangoes fly into a farmer's tub.</summary>
internal sealed class FarmingFilm : Film
{
    private const float HarvestEndTime = 3.5f;

    private static readonly Vector3 tubPosition = new(0.9f, 0, -2.2f);

    public FarmingFilm()
    {
        Sea.Water();
        AddGround(Tiles.Grass, 3, 3, new Vector3(0, 0, -2));
        var mill = AddProp(Mill, new Vector3(0, 0, 2.2f));
        // A child of the mill, so the position is relative to it. The negative z puts the sails on
        // the side that faces the camera.
        var sails = AddProp(Sails, new Vector3(0, 2.9f, -1.15f), parent: mill);
        Animate(time => sails.LocalAngles = new Vector3(0, 0, -70 * time));
        AddProp(static mesh => mesh.Lathe([new(0.6f, 0), new(0.85f, 0.6f), new(0.75f, 0.6f), new(0, 0.3f)], Palette.Post, 12), tubPosition);
        AddAnimal("Pig", new Vector3(-1, 0, -2.1f), 160, AnimalStates.Wave, HarvestEndTime);
        Vector3[] trees = [new(-3, 0, -0.6f), new(3.1f, 0, -0.4f), new(-3.1f, 0, 2.6f), new(3.2f, 0, 2.7f)];
        // Growth starts at -0.1, 0.2, 0.5 and 0.8 s and takes 0.6 s, so the last tree is full at
        // 1.4.
        for (var i = 0; i < trees.Length; i++)
            Grow(trees[i], (0.3f * i) - 0.1f);
        // The remainder deals the mangoes out in turn, three to a tree.
        for (var i = 0; i < 12; i++)
            Harvest(i, trees[i % trees.Length]);
        AddConfetti(tubPosition + Vector3.UnitY, HarvestEndTime);
        AnimateCamera(static _ => new Vector3(0, 1.4f, 0), static _ => new Vector3(0.8f, 5.3f, -10.6f));
    }

    private static void Mill(MeshBuilder mesh)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.3f, topRadius: 0.85f, height: 3, Palette.Wall, sides: 10);
        mesh.Frustum(new Vector3(0, 3, 0), bottomRadius: 1.1f, topRadius: 0, height: 1.1f, Palette.Red, sides: 10);
        mesh.Slab(new Vector3(0, 0, -1.15f), new Vector3(0.7f, 1.1f, 0.3f), Palette.Teal);
    }

    private static void Sails(MeshBuilder mesh)
    {
        mesh.Ball(Vector3.Zero, 0.22f, Palette.Beam);
        for (var i = 0; i < 4; i++)
        {
            // Disposed at the end of each pass, before the next blade takes its own angle of 0,
            // 90, 180 or 270.
            using var rotation = mesh.At(Vector3.Zero, new Vector3(0, 0, i * 90));
            mesh.Slab(Vector3.Zero, new Vector3(0.1f, 1.8f, 0.1f), Palette.Beam, 0);
            mesh.Slab(new Vector3(0.3f, 0.45f, 0), new Vector3(0.55f, 1.3f, 0.05f), i % 2 == 0 ? Palette.Orange : Palette.White, 0.02f);
        }
    }

    private void Grow(Vector3 position, float start)
    {
        var tree = AddProp(Trees.Mango, position);
        Animate(time => SetScale(tree, 0.2f + (0.7f * EaseOutBack(time, start, 0.6f))));
    }

    private void Harvest(int index, Vector3 tree)
    {
        var mango = AddProp(Crops.Mango, tree);
        // Runs from 1.1 to 2.75 s. With a flight of 0.75 s the last mango lands at 3.5, which is
        // HarvestEndTime.
        var start = 1.1f + (index * 0.15f);
        // Heaps the mangoes in a spiral: each lies about 137 degrees round from the one before and
        // 0.055 higher, so they don't land in one spot.
        var destination =
            tubPosition + new Vector3(0.42f * MathF.Cos(index * 2.4f), 0.3f + (index * 0.055f), 0.42f * MathF.Sin(index * 2.4f));
        Animate(time =>
        {
            var progress = Progress(time, start, 0.75f);
            mango.LocalPosition = Arc(tree with { Y = 2.2f }, destination, 1.5f, progress);
            mango.LocalAngles = new Vector3(0, index * 50, 360 * progress);
            // Pops up at the tree 0.1 s before it takes off, and is hidden until then.
            SetScale(mango, EaseOutBack(time, start - 0.1f, 0.2f));
        });
    }
}
