/*
 * Draws complete buildings by stacking primitives and HutKit parts on a low base, from the ground
 * up. Position is carried by the builder: nested At scopes move its origin to a wall, a roof or a
 * sign, and leaving a scope restores the earlier one, so the nesting decides where a part lands.
 * The private helpers draw details at that origin or at a point passed to them. Emission is also
 * kept in the builder, and is set back to 0 after a glowing part.
 */
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.Models.Huts;

/// <summary>The building meshes. Each has a distinct silhouette, so that it is recognisable from a distance.</summary>
public static class Huts
{
    /// <summary>A market stall under a big striped awning, with a coin on top.</summary>
    public static void Sale(MeshBuilder mesh)
    {
        // Frame draws the white awning stripes and Cloth the red ones between them, so both calls
        // are needed for a closed awning.
        Stall.Frame(mesh);
        Stall.Cloth(mesh, Palette.Red);
        Stall.Coin(mesh);
    }

    /// <summary>A cottage with a smoking chimney, a gear on its gable and a workbench.</summary>
    public static void Craft(MeshBuilder mesh)
    {
        HutKit.Plinth(mesh, 3.5f, 3.3f);
        // The plinth is 0.22 high, so at 0.2 the walls sink slightly into it and no gap shows. The
        // shift in z leaves more floor in front of the door.
        using (mesh.At(0, 0.2f, 0.1f))
        {
            HutKit.Walls(mesh, new Vector3(2.8f, 1.95f, 2.5f), Palette.Wall, Color.Hex(0xA86B3C));
            // Half of the wall depth of 2.5, which puts z = 0 on the front face, as Door and
            // Window need.
            using (mesh.At(0, 0, -1.25f))
            {
                HutKit.Door(mesh, 0.5f, Palette.Teal);
                HutKit.Window(mesh, -0.68f, 0.72f);
            }

            using (mesh.At(0, 1.95f, 0))
                HutKit.GableRoof(mesh, width: 3.1f, depth: 3.4f, rise: 1.3f, Palette.Red, Palette.WallShade);
            // The gable lies at z = -(3.4 / 2 - 0.28) = -1.42, so the sign hangs just in front of
            // it.
            using (HutKit.Sign(mesh, new Vector3(0, 2.45f, -1.5f), 0.34f, Palette.Cream))
                Gear(mesh, 0.24f, Palette.StoneDark);
            // At the chimney's outer edge, x = -1.1, the roof is 1.95 + 1.3 * (1 - 1.1 / 1.55) =
            // 2.33 high. Starting at 2.3 keeps the shaft's foot hidden below the slope.
            mesh.Slab(new Vector3(-0.85f, 2.3f, 0.7f), new Vector3(0.5f, 1.3f, 0.5f), Color.Hex(0xD9D2C5), 0.05f);
            mesh.Slab(new Vector3(-0.85f, 3.55f, 0.7f), new Vector3(0.64f, 0.18f, 0.64f), Color.Hex(0xF5F0E6), 0.05f);
        }
    }

    /// <summary>A long barn under a rounded roof, with wide doors and crates in front.</summary>
    public static void Warehouse(MeshBuilder mesh)
    {
        HutKit.Plinth(mesh, 3.8f, 3.3f);
        using (mesh.At(0, 0.2f, 0.15f))
        {
            HutKit.Walls(mesh, new Vector3(3.3f, 1.6f, 2.5f), Color.Hex(0x7FC6C4), Palette.Cream);
            using (mesh.At(0, 0, -1.25f))
            {
                // The doors are 0.98 wide and centred at 0.52 to either side, which leaves a gap
                // of 0.06 between them.
                foreach (var side in new[] { -1, 1 })
                    BarnDoor(mesh, side * 0.52f);
            }

            using (mesh.At(0, 1.6f, 0))
                VaultedRoof(mesh, width: 3.7f, depth: 3.1f, rise: 1.35f);
        }

        using (mesh.At(1.45f, 0.2f, -1.35f, 12))
            Boxes.Crate(mesh, 0.62f);
        using (mesh.At(-1.5f, 0.2f, -1.35f))
            Boxes.Sack(mesh);
    }

    /// <summary>A round tent in candy stripes with a flag, and a mirror beside the entrance.</summary>
    public static void Skins(MeshBuilder mesh)
    {
        const int Panels = 12;
        static Color Stripe(int ring, int side) => (side % 2 == 0 ? Palette.Pink : Palette.White).Shade(ring == 0 ? 0.97f : 1);
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.8f, topRadius: 1.75f, height: 0.2f, Color.Hex(0xB9804C), sides: 14);
        // The turn of 15 degrees is half of one panel, since 12 panels take 30 degrees each.
        using (mesh.At(0, 0.2f, 0, 15))
        {
            mesh.Lathe([new(1.5f, 0), new(1.42f, 1.5f)], Stripe, Panels);
            // The roof overhangs the wall, with a radius of 1.8 against about 1.42. Adding 1 to
            // the side swaps its colours, so that pink lies above white.
            mesh.Lathe(
                [new(1.8f, 1.32f), new(1.72f, 1.55f), new(0.75f, 2.35f), new(0.1f, 3.4f)],
                (ring, side) => Stripe(ring, side + 1),
                Panels
            );
            // Closes the underside of the eaves. The profile runs from the inside out, which makes
            // the surface face down.
            mesh.Lathe([new(0.3f, 1.5f), new(1.78f, 1.34f)], Palette.Pink.Shade(0.55f), Panels);
        }

        mesh.Slab(new Vector3(0, 0.2f, -1.36f), new Vector3(0.95f, 1.3f, 0.3f), Palette.Purple.Shade(0.6f), 0.03f);
        foreach (var side in new[] { -1, 1 })
        {
            Vector3 top = new(side * 0.05f, 1.52f, -1.56f),
                near = new(side * 0.62f, 0.2f, -1.5f),
                far = new(side * 0.72f, 1.3f, -1.42f);
            // The curtains mirror each other, which would reverse the winding, so the last two
            // corners swap with the side.
            mesh.Triangle(top, side > 0 ? far : near, side > 0 ? near : far, Palette.Yellow);
        }

        // The tent's tip is at 0.2 + 3.4 = 3.6 and the flag's pole starts at 3.5 - 0.2 = 3.3, so
        // its foot is hidden in the roof.
        Flag(mesh, new Vector3(0, 3.5f, 0), Palette.Aqua);
        Mirror(mesh, new Vector3(1.35f, 0, -1.55f));
    }

    /// <summary>A lighthouse with a lightning bolt sign.</summary>
    public static void Boosts(MeshBuilder mesh)
    {
        static Color Stripe(int ring, int side) => ring % 2 == 0 ? Palette.White : Palette.Teal;
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.75f, topRadius: 1.65f, height: 0.25f, Palette.Stone, sides: 10, Palette.StoneLight);
        // Five profile points make four rings, which Stripe colours white, teal, white, teal from
        // the bottom up.
        mesh.Lathe([new(1.2f, 0.2f), new(1.08f, 0.95f), new(0.96f, 1.7f), new(0.86f, 2.45f), new(0.8f, 3.1f)], Stripe, 12);
        mesh.Frustum(new Vector3(0, 3.1f, 0), bottomRadius: 1.05f, topRadius: 1.1f, height: 0.16f, Palette.Beam, sides: 12, Palette.Post);
        mesh.Emission = 0.3f;
        mesh.Lathe([new(0.58f, 3.2f), new(0.58f, 3.95f)], Palette.Glass, 8);
        mesh.Emission = 0;
        mesh.Frustum(new Vector3(0, 3.95f, 0), bottomRadius: 0.85f, topRadius: 0.06f, height: 0.65f, Palette.Red, sides: 10);
        mesh.Ball(new Vector3(0, 4.65f, 0), 0.13f, Palette.Yellow, 1);
        // The tower tapers from a radius of 1.2 at the foot. The door frame's front reaches 1.13 +
        // 0.12 = 1.25, so it still stands clear of the wall there.
        using (mesh.At(0, 0.2f, -1.13f))
            HutKit.Door(mesh, x: 0, Palette.Red, width: 0.7f, height: 1.25f);
        using (HutKit.Sign(mesh, new Vector3(0, 2.35f, -1.04f), 0.46f, Palette.Blue))
            Bolt(mesh);
    }

    /// <summary>A round beach bar under a straw roof, with stools and a tall drink on top.</summary>
    public static void SpeedyBar(MeshBuilder mesh)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.75f, topRadius: 1.7f, height: 0.18f, Color.Hex(0xB9804C), sides: 14);
        mesh.Lathe([new(1.05f, 0.15f), new(1.1f, 1)], (_, side) => side % 2 == 0 ? Color.Hex(0xE2C06A) : Color.Hex(0xD4AE58), 16);
        mesh.Frustum(new Vector3(0, 1, 0), bottomRadius: 1.3f, topRadius: 1.3f, height: 0.12f, Palette.Beam, sides: 14, Palette.CutWood);
        for (var i = 0; i < 4; i++)
        {
            using (mesh.At(0, 0, 0, (i * 90) + 45))
                mesh.Lathe([new(0.08f, 0.15f), new(0.07f, 2.35f)], Palette.Post, 5);
            // These posts stand 0.95 from the middle on the diagonals, which keeps the front open.
            // They run from inside the counter top up to the underside of the roof.
            using (mesh.At(0, 0, 0, (i * 90) + 45))
                mesh.Tube([new Vector3(0, 1.1f, 0.95f), new Vector3(0, 2.4f, 0.95f)], _ => 0.07f, Palette.Post, 5);
        }

        Thatch(mesh);
        // Turned by 150 and 210 degrees, a seat at z = 1.5 lands at x = 0.75 on either side and z
        // = -1.3, in front of the counter.
        foreach (var yaw in new[] { 150, 210 })
        {
            using (mesh.At(0, 0.15f, 0, yaw))
            {
                mesh.Frustum(new Vector3(0, 0, 1.5f), bottomRadius: 0.07f, topRadius: 0.07f, height: 0.55f, Palette.Post, sides: 5);
                mesh.Frustum(new Vector3(0, 0.55f, 1.5f), bottomRadius: 0.22f, topRadius: 0.24f, height: 0.1f, Palette.Coral, sides: 8);
            }
        }

        using (mesh.At(0, 3.35f, 0))
            Drink(mesh);
    }

    private static void Thatch(MeshBuilder mesh)
    {
        // Even rings are the short edges of the three straw layers and are drawn dark. Odd rings
        // are the slopes, whose sides alternate in tone. A point added to the profile below would
        // shift this pairing.
        static Color Straw(int ring, int side) =>
            Color
                .Hex(0xEBC766)
                .Shade(
                    ring % 2 == 0 ? 0.84f
                    : side % 2 == 0 ? 1.05f
                    : 0.97f
                );
        mesh.Lathe(
            [new(2, 2.05f), new(1.95f, 2.2f), new(1.35f, 2.6f), new(1.4f, 2.72f), new(0.75f, 3.1f), new(0.78f, 3.2f), new(0, 3.6f)],
            Straw,
            14
        );
        mesh.Lathe([new(0.2f, 2.6f), new(1.98f, 2.08f)], Color.Hex(0x9A7A3C), 14);
    }

    private static void Drink(MeshBuilder mesh)
    {
        mesh.Lathe([new(0.2f, 0), new(0.36f, 0.75f)], Palette.Orange, 8);
        // The glass is about 0.345 wide in radius at this height, so the surface of the drink fits
        // just inside it.
        mesh.Disc(new Vector3(0, 0.68f, 0), 0.33f, Palette.Yellow, 8);
        mesh.Tube([new Vector3(0, 0.3f, 0), new Vector3(0.12f, 1.05f, 0), new Vector3(0.36f, 1.2f, 0)], _ => 0.045f, Palette.Pink, 5);
        using (mesh.At(new Vector3(-0.34f, 0.74f, -0.05f), new Vector3(90, 0, 0)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.22f, topRadius: 0.22f, height: 0.06f, Palette.LeafLight, sides: 8, Palette.Leaf);
    }

    private static void VaultedRoof(MeshBuilder mesh, float width, float depth, float rise)
    {
        const int Steps = 8;
        // A point on a half ellipse that runs from -x over the top to +x. With a width of 3.7 and
        // a rise of 1.35, step 2 is 45 degrees and gives x = -1.31, y = 0.95. The parameter grow
        // enlarges both radii, which gives the outer skin its thickness.
        Vector3 At(int step, float z, float grow = 0)
        {
            var (up, across) = MathF.SinCos(MathF.PI * step / Steps);
            return new Vector3(-across * ((width / 2) + grow), up * (rise + grow), z);
        }

        var half = depth / 2;
        for (var i = 0; i < Steps; i++)
        {
            var tone = i % 2 == 0 ? Color.Hex(0x3E8FA6) : Color.Hex(0x4AA3B8);
            mesh.Quad(At(i, -half, 0.1f), At(i, half, 0.1f), At(i + 1, half, 0.1f), At(i + 1, -half, 0.1f), tone);
            mesh.Quad(At(i, -half), At(i, -half, 0.1f), At(i + 1, -half, 0.1f), At(i + 1, -half), Palette.Cream);
            // The front wall is a fan of triangles, set back 0.25 behind the rim. The back one
            // below sits flush with the edge and reverses its corners to face the other way.
            mesh.Triangle(new Vector3(0, 0, 0.25f - half), At(i, 0.25f - half), At(i + 1, 0.25f - half), Color.Hex(0x7FC6C4).Shade(0.92f));
            mesh.Triangle(new Vector3(0, 0, half), At(i + 1, half), At(i, half), Color.Hex(0x7FC6C4).Shade(0.85f));
        }

        using (HutKit.Sign(mesh, new Vector3(0, rise * 0.45f, 0.2f - half), 0.36f, Palette.Cream))
        {
            mesh.Slab(new Vector3(0, 0.04f, 0), new Vector3(0.34f, 0.07f, 0.34f), Boxes.Wood, 0.02f);
            mesh.Slab(new Vector3(0, 0.1f, 0), new Vector3(0.34f, 0.03f, 0.08f), Boxes.Wood.Shade(0.75f), 0);
        }
    }

    private static void BarnDoor(MeshBuilder mesh, float x)
    {
        mesh.Slab(new Vector3(x, 0, -0.06f), new Vector3(0.98f, 1.4f, 0.14f), Palette.Coral, 0.03f);
        foreach (var y in new[] { 0.06f, 1.18f })
            mesh.Slab(new Vector3(x, y, -0.14f), new Vector3(0.9f, 0.14f, 0.06f), Palette.Cream, 0);
        // The brace pivots at mid-height and leans the opposite way on the other door. At 50
        // degrees its length of 1.3 spans 1.3 * sin 50 = 1.0 in height, about the distance between
        // the two rails.
        using (mesh.At(new Vector3(x, 0.69f, -0.15f), new Vector3(0, 0, x > 0 ? 50 : -50)))
        {
            // Lowering the slab by half its thickness makes it turn about its centre line.
            mesh.Slab(new Vector3(0, -0.06f, 0), new Vector3(1.3f, 0.12f, 0.05f), Palette.Cream, 0);
        }
    }

    private static void Gear(MeshBuilder mesh, float radius, Color color)
    {
        mesh.Frustum(new Vector3(0, 0.03f, 0), radius * 0.78f, radius * 0.78f, 0.06f, color, 10);
        for (var tooth = 0; tooth < 6; tooth++)
        {
            // A tooth reaches from 0.6 to 1.0 times the radius. It starts inside the hub, which
            // ends at 0.78, so the two join without a gap.
            using (mesh.At(0, 0.03f, 0, tooth * 60))
                mesh.Slab(new Vector3(0, 0, radius * 0.8f), new Vector3(radius * 0.36f, 0.06f, radius * 0.4f), color, 0);
        }

        mesh.Disc(new Vector3(0, 0.095f, 0), radius * 0.32f, Palette.Cream, 8);
    }

    private static void Bolt(MeshBuilder mesh)
    {
        // Meant for the placement that Sign returns, where z is up. The points are scaled to 0.34
        // and lie at y = 0.07, above the board's face at 0.04.
        Vector3 At(float x, float z) => new(x * 0.34f, 0.07f, z * 0.34f);
        mesh.Triangle(At(0.3f, 1), At(0.35f, 0.05f), At(-0.55f, -0.15f), Palette.Yellow);
        mesh.Triangle(At(-0.35f, 0), At(0.55f, 0.2f), At(-0.3f, -1), Palette.Yellow);
    }

    private static void Flag(MeshBuilder mesh, Vector3 at, Color color)
    {
        mesh.Tube([at - new Vector3(0, 0.2f, 0), at + new Vector3(0, 0.85f, 0)], _ => 0.04f, Palette.Post, 5);
        Vector3 top = at + new Vector3(0.03f, 0.82f, 0),
            low = at + new Vector3(0.03f, 0.4f, 0),
            tip = at + new Vector3(0.75f, 0.6f, 0.08f);
        // The same triangle in both windings, so that the flag is visible from either side.
        mesh.Triangle(top, tip, low, color);
        mesh.Triangle(low, tip, top, color);
    }

    private static void Mirror(MeshBuilder mesh, Vector3 at)
    {
        using (mesh.At(at, new Vector3(8, -18, 0)))
        {
            mesh.Slab(Vector3.Zero, new Vector3(0.5f, 0.1f, 0.3f), Palette.Beam, 0.03f);
            // The turn makes the round frame face the front, with its own z pointing up. The scale
            // therefore makes it narrower and taller: half-axes of 0.5 * 0.8 = 0.4 and 0.5 * 1.25
            // = 0.625. Its lowest point is at about 0.75 - 0.625 = 0.125, just above the foot.
            using (mesh.At(new Vector3(0, 0.75f, 0), new Vector3(-90, 0, 0), new Vector3(0.8f, 1, 1.25f)))
            {
                mesh.Frustum(new Vector3(0, -0.04f, 0), bottomRadius: 0.5f, topRadius: 0.5f, height: 0.08f, Palette.Gold, sides: 12);
                mesh.Disc(new Vector3(0, 0.045f, 0), 0.42f, Color.Hex(0xCFF3F5), 12);
            }
        }
    }
}
