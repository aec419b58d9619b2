/*
 * Builds prop meshes by adding primitives and shared models to the MeshBuilder that the caller
 * passes in. Larger props nest smaller ones: Springboard calls DivingGear, and RodRack calls
 * Buckets. The transform from mesh.At holds for the length of a using scope, so a nested prop is
 * written around its own origin. The two height constants give the top surface of the platforms,
 * and supports and planks are derived from them.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.MiniGames;

/// <summary>The meshes of the props on the tiles and the float of fishing and diving. The open water is towards +z.</summary>
public static class SeaGameProps
{
    internal const float BoardHeight = 0.5f;
    internal const float StandHeight = 1.15f;

    public static void Springboard(MeshBuilder mesh)
    {
        // Both supports stand towards the rear, so the board overhangs the water: the front
        // support ends at z = 1.47, the last stripe at 3.065.
        foreach (var z in new[] { -0.3f, 1.3f })
            mesh.Box(new Vector3(0, 0, z), new Vector3(1.35f, BoardHeight - 0.12f, 0.34f), Palette.Beam);
        for (var stripe = 0; stripe < 6; stripe++)
        {
            // The planks start at 0.38, where the supports end, and are 0.12 thick, so their top
            // is BoardHeight. A depth of 0.63 at a step of 0.62 makes neighbours overlap by 0.01
            // and leaves no gap.
            mesh.Box(
                new Vector3(0, BoardHeight - 0.12f, -0.35f + (stripe * 0.62f)),
                new Vector3(1.15f, 0.12f, 0.63f),
                stripe % 2 == 0 ? Palette.White : Palette.Coral,
                0.02f
            );
        }

        using (mesh.At(-1.3f, 0, 1, 20))
            Leisure.LifeRing(mesh);
        using (mesh.At(-1.3f, 0, -1.2f, 10))
            DivingGear(mesh);
        using (mesh.At(1.35f, 0, -1.3f))
            Leisure.Lamp(mesh);
    }

    /// <summary>A platform on posts, with a pennant.</summary>
    public static void AnglerStand(MeshBuilder mesh)
    {
        foreach (var (x, z) in new[] { (-0.7f, -0.7f), (0.7f, -0.7f), (-0.7f, 0.7f), (0.7f, 0.7f) })
        {
            // The posts end at 1.05, slightly above the planks' underside at 1.01, so that no gap
            // shows between them.
            mesh.Frustum(new Vector3(x, 0, z), bottomRadius: 0.12f, topRadius: 0.1f, StandHeight - 0.1f, Palette.Post, sides: 6);
        }

        for (var plank = -1; plank <= 1; plank++)
        {
            mesh.Box(
                new Vector3(0, StandHeight - 0.14f, plank * 0.6f),
                new Vector3(1.8f, 0.14f, 0.57f),
                plank == 0 ? Palette.White : Palette.Aqua,
                0.03f
            );
        }

        using (mesh.At(new Vector3(0, 0.5f, 0.98f), new Vector3(90, 0, 0), new Vector3(0.7f)))
            Leisure.LifeRing(mesh);
        using (mesh.At(1.45f, 0, -0.9f, 12))
            Boxes.Crate(mesh, 0.7f);
    }

    public static void Buckets(MeshBuilder mesh)
    {
        Bucket(mesh, Palette.Coral);
        using (mesh.At(new Vector3(-0.02f, 0.62f, 0), new Vector3(0, 20, 70), new Vector3(1.1f)))
            Catches.Fish(mesh);
        using (mesh.At(new Vector3(-0.62f, 0, 0.22f), scale: new Vector3(0.75f)))
            Bucket(mesh, Palette.Yellow);
    }

    /// <summary>A barrel of rods with buckets beside it.</summary>
    public static void RodRack(MeshBuilder mesh)
    {
        Boxes.Barrel(mesh, Palette.Coral);
        for (var rod = 0; rod < 3; rod++)
        {
            // Declared inside the loop, the scope ends with each pass, so the transforms do not
            // add up. The yaws are 40, 95 and 150 degrees and the height scales 0.5, 0.56 and
            // 0.62, which keeps the rods from looking alike.
            using var leaning = mesh.At(
                new Vector3((rod - 1) * 0.17f, 0.9f, 0),
                new Vector3(6, 40 + (rod * 55), 0),
                new Vector3(0.8f, 0.5f + (rod * 0.06f), 0.6f)
            );
            SeaGameToolModels.Rod(mesh);
        }

        using (mesh.At(new Vector3(0.05f, 0, -0.75f), new Vector3(0, 160, 0), new Vector3(0.8f)))
            Buckets(mesh);
    }

    /// <summary>A crate with mask and snorkel on it, a spear behind it and flippers in front of it.</summary>
    public static void DivingGear(MeshBuilder mesh)
    {
        Boxes.Crate(mesh, 0.8f, Boxes.PaleWood);
        using (mesh.At(new Vector3(0, 1.02f, -0.08f), new Vector3(28, 0, 0)))
        {
            mesh.Box(new Vector3(0, -0.2f, 0), new Vector3(0.74f, 0.42f, 0.2f), Palette.Yellow, 0.09f);
            foreach (var side in new[] { -1, 1 })
                mesh.Box(new Vector3(side * 0.165f, -0.12f, -0.06f), new Vector3(0.28f, 0.27f, 0.12f), Color.Hex(0x8FE6F5), 0.05f);
            mesh.Tube(
                [new(0.1f, -0.26f, -0.12f), new(0.38f, -0.24f, -0.05f), new(0.47f, 0, 0), new(0.47f, 0.5f, 0.05f)],
                static _ => 0.055f,
                Palette.Coral
            );
        }

        // The spear mesh points along z; the pitch of -84 degrees stands it almost upright.
        using (mesh.At(new Vector3(-0.42f, 0.5f, 0.3f), new Vector3(-84, -70, 0), new Vector3(0.9f)))
            SeaGameToolModels.Spear(mesh);
        foreach (var side in new[] { -1, 1 })
        {
            // The pitch lays the frustum flat, pointing away from the crate. The z scale acts
            // before the turn and thins the 0.24 radius to 0.072.
            using var flat = mesh.At(new Vector3(side * 0.2f, 0.05f, -0.55f), new Vector3(-90, side * -14, 0), new Vector3(1, 1, 0.3f));
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.12f, topRadius: 0.24f, height: 0.55f, Palette.Blue, sides: 6);
        }
    }

    private static void Bucket(MeshBuilder mesh, Color color)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 0.26f, topRadius: 0.35f, height: 0.5f, color, sides: 10, Color.Hex(0x5FC8E0));
        // Height and radius repeat the bucket's rim, and the 10 parts match its 10 sides; change
        // them together.
        mesh.Ring(new Vector3(0, 0.5f, 0), radius: 0.35f, thickness: 0.045f, static _ => Palette.White, parts: 10, sides: 4);
    }
}
