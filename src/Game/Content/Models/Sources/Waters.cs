/*
 * Draws the sources that lie in water, as recipes for SourceCatalog. Fish, BigFish and Octopus
 * share Pool, Plastic and Tin share FloatRing, and Crab and Lobster share Trap, so a change to one
 * of those helpers alters several sources. Starfish builds on Rim and Surface directly to lay out
 * three animals without a buoy, and Pearl has its own shell on sand. The catch is drawn by
 * ItemCatalog at heights that match the water, deck or shell beneath it.
 */
using Driftrow.Content.Models.Items;
using static ResourceManager.Type;

namespace Driftrow.Content.Models.Sources;

/// <summary>Meshes of the water sources: pools, traps and rings of floats.</summary>
public static class Waters
{
    private static readonly Color water = Color.Hex(0x33A9BF);

    public static void Fish(MeshBuilder mesh) => Pool(mesh, FISH, Palette.Blue);

    public static void BigFish(MeshBuilder mesh)
    {
        Pool(mesh, BIGFISH, Palette.Red);
        foreach (var x in new[] { -1.25f, 1.25f })
            mesh.Frustum(new Vector3(x, 0, 1.15f), bottomRadius: 0.09f, topRadius: 0.07f, height: 2.1f, Palette.Post, sides: 6);
        mesh.Tube([new Vector3(-1.4f, 1.95f, 1.15f), new Vector3(1.4f, 1.95f, 1.15f)], _ => 0.06f, Palette.Beam, 5);
        foreach (var x in new[] { -0.55f, 0.5f })
        {
            // The quarter turn makes the fish hang from the beam, whose centre is at 1.95.
            using (mesh.At(new Vector3(x, 1.9f, 1.15f), new Vector3(0, 0, -90), new Vector3(0.75f)))
                ItemCatalog.Draw(mesh, BIGFISH);
        }
    }

    public static void Octopus(MeshBuilder mesh)
    {
        Pool(mesh, OCTOPUS, Palette.Purple);
        using (mesh.At(new Vector3(1.2f, 0.2f, 1), new Vector3(0, 0, -65)))
            Jar(mesh);
    }

    public static void Starfish(MeshBuilder mesh)
    {
        Rim(mesh, Palette.StoneLight);
        Surface(mesh);
        foreach (var (x, z, yaw) in new[] { (0.4f, 0.3f, 10f), (-0.45f, 0.1f, 50), (0.05f, -0.55f, 80) })
        {
            // The height of 0.08 is just above the ripples, the highest layer of Surface at 0.07.
            using (mesh.At(x, 0.08f, z, yaw))
                ItemCatalog.Draw(mesh, STARFISH);
        }
    }

    public static void Pearl(MeshBuilder mesh)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.2f, topRadius: 1.1f, height: 0.12f, Palette.Sand, sides: 12);
        // The shell's lowest point is 0.28 below its origin, so it ends up at 0.02, sunk into the
        // sand whose top is at 0.12.
        using (mesh.At(0, 0.3f, -0.1f))
            Shell(mesh, 0);
        // The second half is mirrored by Shell and then tilted back here, which opens it like a
        // lid.
        using (mesh.At(new Vector3(0, 0.45f, 0.55f), new Vector3(-62, 0, 0)))
            Shell(mesh, 1);
        using (mesh.At(new Vector3(0, 0.3f, -0.15f), scale: new Vector3(1.3f)))
            ItemCatalog.Draw(mesh, PEARL);
    }

    /// <summary>A ring of floats that collects drifting plastic.</summary>
    public static void Plastic(MeshBuilder mesh) => FloatRing(mesh, PLASTIC, Palette.Aqua);

    public static void Tin(MeshBuilder mesh) => FloatRing(mesh, TIN, Palette.Orange);

    public static void Crab(MeshBuilder mesh) => Trap(mesh, CRAB, Palette.Red);

    public static void Lobster(MeshBuilder mesh) => Trap(mesh, LOBSTER, Palette.Blue);

    private static void Pool(MeshBuilder mesh, ResourceManager.Type fish, Color buoy)
    {
        Rim(mesh, Palette.Rail);
        Surface(mesh);
        using (mesh.At(new Vector3(-0.15f, 0.1f, 0), new Vector3(0, 20, 28)))
            ItemCatalog.Draw(mesh, fish);
        mesh.Ball(new Vector3(0.65f, 0.16f, -0.45f), 0.16f, buoy, 1);
    }

    private static void FloatRing(MeshBuilder mesh, ResourceManager.Type scrap, Color floats)
    {
        Surface(mesh);
        // An even number of parts keeps the two colours alternating where the ring closes.
        mesh.Ring(
            new Vector3(0, 0.12f, 0),
            radius: 1.2f,
            thickness: 0.14f,
            part => part % 2 == 0 ? floats : Palette.White,
            parts: 12,
            sides: 5
        );
        foreach (var (x, z, lean) in new[] { (0.35f, 0.35f, 70f), (-0.45f, 0.15f, -60), (0.05f, -0.5f, 15) })
        {
            // The pose is derived from the position and lean, so that no two pieces lie alike: the
            // first is turned by 28, 70 and 70 degrees, the second by -24, -90 and -60.
            using (mesh.At(new Vector3(x, 0.12f, z), new Vector3(lean * 0.4f, x * 200, lean)))
                ItemCatalog.Draw(mesh, scrap);
        }
    }

    private static void Trap(MeshBuilder mesh, ResourceManager.Type prey, Color flag)
    {
        mesh.Slab(Vector3.Zero, new Vector3(1.9f, 0.14f, 1.4f), Palette.Beam, 0.04f);
        for (var bow = 0; bow < 4; bow++)
        {
            // The bows stand at -0.85, -0.28, 0.29 and 0.86, within the 1.9 wide deck. Their ends
            // at 0.1 are hidden in the deck, which is 0.14 thick.
            var x = -0.85f + (bow * 0.57f);
            mesh.Tube(
                [new(x, 0.1f, -0.62f), new(x, 0.72f, -0.45f), new(x, 0.95f, 0), new(x, 0.72f, 0.45f), new(x, 0.1f, 0.62f)],
                _ => 0.045f,
                Palette.Post,
                4
            );
        }

        // The ropes follow the top and the two shoulders of the bows, so they have to move when
        // the shape of the bows changes.
        foreach (var (y, z) in new[] { (0.95f, 0f), (0.7f, -0.47f), (0.7f, 0.47f) })
            mesh.Tube([new(-0.9f, y, z), new(0.9f, y, z)], _ => 0.025f, Palette.Rope, 3);
        using (mesh.At(new Vector3(-0.25f, 0.14f, 0), scale: new Vector3(1.2f)))
            ItemCatalog.Draw(mesh, prey);
        mesh.Tube([new(0.85f, 0.9f, 0), new(0.85f, 1.6f, 0)], _ => 0.03f, Palette.Post, 4);
        // The repeated corner makes the flag a triangle.
        mesh.Cloth(new(0.85f, 1.6f, 0), new(1.3f, 1.47f, 0), new(0.85f, 1.32f, 0), new(0.85f, 1.6f, 0), flag);
    }

    /// <summary>A disc of water with a darker edge and a few white ripples.</summary>
    private static void Surface(MeshBuilder mesh)
    {
        // The layers are 0.01 apart, at 0.05, 0.06 and 0.07, because faces in one plane would
        // flicker. The lighter disc is smaller and off centre, so the dark edge varies in width.
        mesh.Disc(new Vector3(0, 0.05f, 0), 1.16f, water.Shade(0.86f), 12);
        mesh.Disc(new Vector3(0.04f, 0.06f, 0.06f), 0.92f, water, 12);
        foreach (var (radius, from) in new[] { (0.98f, 100), (0.72f, 190), (0.98f, 290) })
        {
            for (var i = 0; i < 3; i++)
            {
                // The placement ends with each pass of the loop, so the turns don't add up. The
                // first ripple gets 100, 120 and 140 degrees.
                using var _ = mesh.At(0, 0.07f, 0, from + (i * 20));
                var inner = radius - 0.025f;
                var outer = radius + 0.025f;
                // The width grows with the radius, so at any radius a piece covers about 19 of the
                // 20 degrees between turns and three of them read as one curved line.
                mesh.Quad(
                    new(-0.17f * radius, 0, inner),
                    new(-0.17f * radius, 0, outer),
                    new(0.17f * radius, 0, outer),
                    new(0.17f * radius, 0, inner),
                    Palette.White
                );
            }
        }
    }

    private static void Rim(MeshBuilder mesh, Color color) =>
        mesh.Ring(
            new Vector3(0, 0.06f, 0),
            radius: 1.25f,
            thickness: 0.15f,
            part => color.Shade(part % 2 == 0 ? 1.05f : 0.94f),
            parts: 12,
            sides: 5
        );

    private static void Shell(MeshBuilder mesh, int half)
    {
        // Half 0 is the bowl as drawn, and any other value flips it upside down. The lining below
        // uses the same scale, so it stays on the matching side.
        var scale = new Vector3(1, half == 0 ? 1 : -1, 1);
        using (mesh.At(Vector3.Zero, scale: scale))
            mesh.Lathe(
                [new(0, -0.28f), new(0.55f, -0.2f), new(0.85f, 0.04f)],
                (_, side) => Color.Hex(0xF3B7C8).Shade(side % 2 == 0 ? 1.06f : 0.92f),
                12
            );
        using (mesh.At(Vector3.Zero, scale: scale))
            mesh.Disc(Vector3.Zero, 0.82f, Color.Hex(0xFFE6EE), 12);
    }

    private static void Jar(MeshBuilder mesh)
    {
        mesh.Lathe(
            [new(0.18f, 0), new(0.3f, 0.18f), new(0.3f, 0.4f), new(0.17f, 0.58f), new(0.22f, 0.66f)],
            (ring, _) => ring == 1 ? Palette.Aqua : Color.Hex(0xD98A55),
            8
        );
        // At 0.62 the neck is about 0.195 wide from its axis, so this dark disc meets the wall
        // just below the lip at 0.66 and reads as the opening.
        mesh.Disc(new Vector3(0, 0.62f, 0), 0.2f, Palette.Ink, 8);
    }
}
