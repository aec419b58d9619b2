/*
 * Builds beach and harbour props out of primitive shapes, placed relative to the frame that the
 * caller has set on the mesh. Parts are meant to overlap slightly, so moving one usually means
 * moving its neighbours. The frames opened with At hold for their using scope, while emission
 * stays until it is set back. Treasure and Shells also draw positions from the mesh's Between, and
 * the other props have fixed shapes.
 */
namespace Driftrow.Content.Models.Props;

/// <summary>Beach and harbour props.</summary>
public static class Seaside
{
    /// <summary>
    /// Factors for x that mirror a part to the left and right.
    /// </summary>
    private static readonly float[] sides = [-1, 1];

    /// <summary>A rowing boat pulled ashore.</summary>
    public static void Boat(MeshBuilder mesh, Color? color = null)
    {
        var paint = color ?? Palette.Teal;
        const int Ribs = 6;
        // Returns a point on the hull, with rib running from end to end and height from 0 at the
        // bottom to 1 at the rim. The bottom has 45% of the rim's width, and both ends rise by
        // 0.22. Rim(3, 1, 1) is amidships at (0.72, 0.55, 0), and Rim(0, 1, 1) is at (0.144, 0.77,
        // -1.5).
        Vector3 Rim(int rib, float side, float height)
        {
            var along = ((rib / (float)Ribs) * 2) - 1;
            // The factor 0.96 leaves a fifth of the full width at the ends, so the hull closes to
            // a narrow edge 0.288 wide at the rim, not to a point.
            var width = 0.72f * MathF.Sqrt(Math.Max(0, 1 - (along * along * 0.96f)));
            return new Vector3(side * width * (0.45f + (0.55f * height)), (height * 0.55f) + (along * along * 0.22f), along * 1.5f);
        }

        // Each pass reads ribs i and i + 1, so neighbouring strips share their corners and leave
        // no gap. The last pass reaches rib 6, where along is 1.
        for (var i = 0; i < Ribs; i++)
        {
            foreach (var side in sides)
            {
                mesh.Cloth(Rim(i, side, 0), Rim(i + 1, side, 0), Rim(i + 1, side, 0.7f), Rim(i, side, 0.7f), paint);
                mesh.Cloth(Rim(i, side, 0.7f), Rim(i + 1, side, 0.7f), Rim(i + 1, side, 1), Rim(i, side, 1), Palette.White);
            }

            // The floor joins the two sides. For a given rib, Rim is linear in height, so points
            // at 0.15 lie on the straight line that the planking follows from 0 to 0.7.
            mesh.Cloth(Rim(i, -1, 0.15f), Rim(i, 1, 0.15f), Rim(i + 1, 1, 0.15f), Rim(i + 1, -1, 0.15f), Palette.Post);
        }

        foreach (var z in new[] { -0.45f, 0.5f })
            mesh.Slab(new Vector3(0, 0.34f, z), new Vector3(1.15f, 0.08f, 0.3f), Palette.CutWood, 0.02f);
        mesh.Tube([new Vector3(-0.5f, 0.45f, -0.9f), new Vector3(0.45f, 0.62f, 0.9f)], _ => 0.04f, Palette.CutWood, 4);
    }

    public static void Surfboards(MeshBuilder mesh)
    {
        mesh.Tube([new Vector3(-1.2f, 1.05f, 0.2f), new Vector3(1.2f, 1.05f, 0.2f)], _ => 0.06f, Palette.Post, 5);
        foreach (var side in sides)
            mesh.Frustum(new Vector3(side * 1.1f, 0, 0.2f), bottomRadius: 0.09f, topRadius: 0.07f, height: 1.2f, Palette.Post, sides: 6);
        var colors = new[] { Palette.Coral, Palette.Yellow, Palette.Aqua };
        for (var i = 0; i < 3; i++)
        {
            // The boards stand 0.7 apart and lean 12 degrees towards the bar. At the bar's height
            // of 1.05 that moves them about 0.22 in z, from -0.12 to 0.1, where they just touch
            // it. The outer two also tilt 3 degrees sideways.
            using (mesh.At(new Vector3((i - 1) * 0.7f, 0, -0.12f), new Vector3(12, 0, (i - 1) * 3)))
            {
                mesh.Ball(new Vector3(0, 0.95f, 0), new Vector3(0.27f, 0.95f, 0.05f), Palette.White, 2);
                // The coloured inlay is moved 0.01 to the front and is barely thicker than the
                // board. It therefore stands out by 0.012 in front, while at the back it stays
                // inside the white.
                mesh.Ball(new Vector3(0, 0.95f, -0.01f), new Vector3(0.15f, 0.86f, 0.052f), colors[i], 2);
            }
        }
    }

    public static void Sandcastle(MeshBuilder mesh)
    {
        var sand = Palette.Sand.Shade(0.93f);
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.1f, topRadius: 0.95f, height: 0.2f, sand, sides: 10);
        // Four corner towers and a taller one in the centre. They start at 0.15, sunk 0.05 into
        // the base, which is 0.2 high.
        foreach (
            var (x, z, height) in new[] { (-0.5f, -0.4f, 0.6f), (0.5f, -0.4f, 0.6f), (0.5f, 0.45f, 0.6f), (-0.5f, 0.45f, 0.6f), (0, 0, 1f) }
        )
        {
            mesh.Frustum(new Vector3(x, 0.15f, z), bottomRadius: 0.25f, topRadius: 0.19f, height, sand.Shade(1.06f), sides: 8);
            // The roof is wider than the tower's top, 0.23 against 0.19, so it overhangs.
            mesh.Frustum(new Vector3(x, 0.15f + height, z), bottomRadius: 0.23f, topRadius: 0, height: 0.24f, sand, sides: 8);
        }

        // The central roof ends at 0.15 + 1 + 0.24 = 1.39, so a pole that starts at 1.3 is rooted
        // in its tip.
        mesh.Tube([new Vector3(0, 1.3f, 0), new Vector3(0, 1.75f, 0)], _ => 0.025f, Palette.Post, 4);
        // The fourth corner repeats the first, which turns the four-cornered cloth into a
        // triangular flag.
        mesh.Cloth(new(0.02f, 1.75f, 0), new(0.4f, 1.64f, 0), new(0.02f, 1.5f, 0), new(0.02f, 1.75f, 0), Palette.Coral);
        using (mesh.At(1.15f, 0, -0.6f, 20))
            mesh.Lathe([new(0.16f, 0), new(0.22f, 0.34f)], Palette.Blue, 8);
    }

    public static void Anchor(MeshBuilder mesh)
    {
        using var _ = mesh.At(new Vector3(0, 0.12f, 0), new Vector3(-18, 0, 0));
        var iron = Color.Hex(0x6D8792);
        mesh.Tube([new Vector3(0, 0.1f, 0), new Vector3(0, 1.75f, 0)], _ => 0.11f, iron, 6);
        mesh.Tube([new Vector3(-0.5f, 1.4f, 0), new Vector3(0.5f, 1.4f, 0)], _ => 0.08f, iron, 6);
        mesh.Tube(
            [new(-0.85f, 0.6f, 0), new(-0.5f, 0.18f, 0), new(0, 0.05f, 0), new(0.5f, 0.18f, 0), new(0.85f, 0.6f, 0)],
            _ => 0.11f,
            iron.Shade(1.08f),
            6
        );
        // The ring is turned upright. Its lower edge at 1.9 - 0.17 = 1.73 meets the shank, which
        // ends at 1.75.
        using (mesh.At(new Vector3(0, 1.9f, 0), new Vector3(90, 0, 0)))
            mesh.Ring(Vector3.Zero, radius: 0.17f, thickness: 0.05f, _ => iron, parts: 8, sides: 4);
    }

    /// <summary>A telescope on a tripod.</summary>
    public static void Telescope(MeshBuilder mesh)
    {
        for (var leg = 0; leg < 3; leg++)
        {
            // The legs stand at 60, 180 and 300 degrees and meet at a height of 1.1, just below
            // the tube's pivot at 1.2.
            using (mesh.At(0, 0, 0, (leg * 120) + 60))
                mesh.Tube([new Vector3(0, 0, 0.5f), new Vector3(0, 1.1f, 0)], _ => 0.045f, Palette.Post, 5);
        }

        using (mesh.At(new Vector3(0, 1.2f, 0), new Vector3(72, 30, 0)))
        {
            // The heights -0.1 and 0.35 occur twice with different radii, which makes flat steps
            // where the tube widens. Counted from 0, these steps are the odd bands, so they take
            // the darker colour and the tube sections the gold.
            mesh.Lathe(
                [new(0.09f, -0.6f), new(0.09f, -0.1f), new(0.13f, -0.1f), new(0.13f, 0.35f), new(0.17f, 0.35f), new(0.18f, 0.8f)],
                (ring, _) => ring % 2 == 0 ? Palette.Gold : Palette.Beam,
                10
            );
            mesh.Disc(new Vector3(0, 0.79f, 0), 0.16f, Palette.Aqua, 10);
        }
    }

    /// <summary>An open chest full of coins.</summary>
    public static void Treasure(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(1.3f, 0.6f, 0.8f), Palette.Beam, 0.05f);
        foreach (var x in new[] { -0.5f, 0, 0.5f })
            mesh.Slab(new Vector3(x, -0.005f, 0), new Vector3(0.12f, 0.62f, 0.84f), Palette.Gold, 0.02f);
        using (mesh.At(new Vector3(0, 0.6f, 0.4f), new Vector3(-70, 0, 0)))
            mesh.Slab(new Vector3(0, 0, -0.42f), new Vector3(1.34f, 0.24f, 0.84f), Palette.Beam.Shade(1.1f), 0.08f);
        // The glow covers the heap and the loose coins, and it is reset before the gems are added.
        mesh.Emission = 0.25f;
        mesh.Ball(new Vector3(0, 0.56f, 0), new Vector3(0.58f, 0.2f, 0.32f), Palette.Gold, 2, 0.12f);
        // The loose coins lie in front of the chest, whose front is at z = -0.4. With a radius of
        // 0.1, a coin at the limit of -0.5 only just reaches it.
        for (var i = 0; i < 6; i++)
            mesh.Disc(new Vector3(mesh.Between(-0.9f, 0.9f), 0.05f, mesh.Between(-0.9f, -0.5f)), 0.1f, Palette.Gold, 8);
        mesh.Emission = 0;
        mesh.Ball(new Vector3(0.2f, 0.76f, -0.08f), 0.1f, Palette.Pink, 1);
        mesh.Ball(new Vector3(-0.22f, 0.75f, -0.1f), 0.09f, Palette.Aqua, 1);
    }

    /// <summary>A carved wooden tiki statue.</summary>
    public static void Tiki(MeshBuilder mesh)
    {
        mesh.Lathe(
            [new(0.55f, 0), new(0.5f, 0.5f), new(0.55f, 1), new(0.48f, 1.6f), new(0.6f, 2)],
            (ring, side) => Palette.Bark.Shade((ring + side) % 2 == 0 ? 1 : 0.92f),
            10
        );
        mesh.Disc(new Vector3(0, 1.99f, 0), 0.58f, Palette.CutWood, 10);
        foreach (var side in sides)
        {
            // The face looks towards -z. Pupils and teeth reach a little further out than the
            // eyeballs and the mouth behind them, or they would be hidden.
            mesh.Ball(new Vector3(side * 0.2f, 1.42f, -0.44f), new Vector3(0.15f, 0.17f, 0.08f), Palette.Cream, 1);
            mesh.Ball(new Vector3(side * 0.2f, 1.4f, -0.5f), new Vector3(0.06f, 0.08f, 0.06f), Palette.Ink, 1);
            mesh.Slab(new Vector3(side * 0.22f, 1.62f, -0.46f), new Vector3(0.34f, 0.1f, 0.14f), Palette.Coral, 0.02f);
        }

        mesh.Slab(new Vector3(0, 1.02f, -0.5f), new Vector3(0.2f, 0.3f, 0.16f), Palette.Bark.Shade(1.15f), 0.04f);
        mesh.Slab(new Vector3(0, 0.6f, -0.46f), new Vector3(0.62f, 0.26f, 0.12f), Palette.Ink, 0.03f);
        for (var i = -1; i <= 1; i++)
            mesh.Slab(new Vector3(i * 0.18f, 0.72f, -0.5f), new Vector3(0.14f, 0.14f, 0.1f), Palette.White, 0);
        // The five leaves fan outwards from x = -0.4 to 0.4, tilted from 32 to -32 degrees. The
        // middle one is the longest at 0.62, and the outermost are 0.42.
        for (var i = 0; i < 5; i++)
        {
            using (mesh.At(new Vector3((i - 2) * 0.2f, 1.95f, 0), new Vector3(0, 0, (2 - i) * 16)))
                mesh.Frustum(
                    Vector3.Zero,
                    bottomRadius: 0.1f,
                    topRadius: 0,
                    0.62f - (Math.Abs(i - 2) * 0.1f),
                    i % 2 == 0 ? Palette.Leaf : Palette.Yellow,
                    sides: 4
                );
        }
    }

    public static void Shells(MeshBuilder mesh)
    {
        for (var i = 0; i < 5; i++)
        {
            var position = new Vector3(mesh.Between(-1.5f, 1.5f), 0, mesh.Between(-1.5f, 1.5f));
            using (mesh.At(position, new Vector3(0, mesh.Between(0, 360), 0), new Vector3(0.8f)))
            {
                // Even indices give three starfish and odd ones two shells, all within the frame
                // scaled to 0.8.
                if (i % 2 == 0)
                    Items.Catches.Starfish(mesh);
                else
                    mesh.Lathe(
                        [new(0.02f, 0), new(0.16f, 0.04f), new(0.1f, 0.14f), new(0, 0.22f)],
                        (_, side) => side % 2 == 0 ? Palette.Pink : Palette.Cream,
                        8
                    );
            }
        }
    }
}
