/*
 * Builds garden pieces, from a fountain to a small grove, with the ground at y 0. Round parts are
 * Lathe profiles of radius and height, and parts in a circle are one shape drawn under a turning
 * At. Methods that set sway or emission themselves clear it before they return. Grove has no
 * shapes of its own and places those of Palms and Plants.
 */
using Driftrow.Content.Models.Nature;

namespace Driftrow.Content.Models.Props;

/// <summary>Fountains, arches and clipped trees.</summary>
public static class Gardens
{
    private static readonly Color marble = Color.Hex(0xF3EBDD);
    private static readonly Color water = Color.Hex(0x4DB9CC);

    public static void Fountain(MeshBuilder mesh)
    {
        // The profile climbs the outside, crosses the rim at 0.38 and descends inside to 0.2,
        // below the water at 0.27, so the basin looks hollow.
        mesh.Lathe(
            [new(1.2f, 0), new(1.25f, 0.36f), new(1.02f, 0.38f), new(1, 0.2f)],
            (_, side) => marble.Shade(side % 2 == 0 ? 1 : 0.94f),
            12
        );
        mesh.Disc(new Vector3(0, 0.27f, 0), 1.02f, water, 12);
        mesh.Lathe([new(0.24f, 0.2f), new(0.16f, 0.85f), new(0.55f, 1.05f), new(0.57f, 1.14f), new(0.48f, 1.13f)], marble, 10);
        mesh.Disc(new Vector3(0, 1.1f, 0), 0.5f, water, 10);
        mesh.Ball(new Vector3(0, 1.3f, 0), new Vector3(0.12f, 0.3f, 0.12f), Palette.White, 1);
        for (var i = 0; i < 6; i++)
        {
            // Each jet starts in the upper bowl and ends at 0.3, just above the basin's water and
            // well inside its wall.
            using (mesh.At(0, 0, 0, i * 60))
                mesh.Tube([new(0, 1.12f, 0.5f), new(0, 1, 0.68f), new(0, 0.3f, 0.78f)], _ => 0.045f, Palette.White, 4);
        }
    }

    /// <summary>A rose arch that spans a path running along z.</summary>
    public static void RoseArch(MeshBuilder mesh)
    {
        const int Steps = 8;
        foreach (var z in new[] { -0.35f, 0.35f })
        {
            var path = new List<Vector3> { new(-1.25f, 0, z) };
            for (var i = 0; i <= Steps; i++)
            {
                // SinCos returns the sine first. Negating the cosine starts the curve at x -1.25,
                // above the first foot; step 4 of 8 is the top, at 1.35 + 0.95 = 2.3.
                var (up, across) = MathF.SinCos(MathF.PI * i / Steps);
                path.Add(new Vector3(-across * 1.25f, 1.35f + (up * 0.95f), z));
            }

            path.Add(new(1.25f, 0, z));
            mesh.Tube(path, _ => 0.06f, Palette.White, 5);
        }

        // The frame is finished, so the sway affects the leaves and roses alone.
        mesh.Sway = 0.01f;
        // Counts both ends, which gives 13 clumps, 15 degrees apart.
        for (var i = 0; i <= 12; i++)
        {
            var (up, across) = MathF.SinCos(MathF.PI * i / 12);
            // Lies 0.03 outside the frame's curve and between its two hoops at z -0.35 and 0.35,
            // so the leaves bridge them.
            var position = new Vector3(-across * 1.28f, 1.35f + (up * 0.98f), mesh.Between(-0.25f, 0.25f));
            mesh.Ball(position, new Vector3(0.26f, 0.22f, 0.36f), mesh.Vary(Palette.Leaf, 0.08f), 1, 0.1f);
            // The shift up and towards -z brings the rose to the surface of its clump; at the
            // centre, the leaves would hide it.
            mesh.Ball(position + new Vector3(mesh.Between(-0.1f, 0.1f), 0.16f, -0.2f), 0.12f, i % 3 == 0 ? Palette.White : Palette.Pink, 1);
        }

        mesh.Sway = 0;
    }

    /// <summary>A tree clipped into balls, in a pot.</summary>
    public static void Topiary(MeshBuilder mesh)
    {
        mesh.Lathe([new(0.3f, 0), new(0.42f, 0.42f), new(0.46f, 0.5f)], Palette.Coral, 8);
        mesh.Disc(new Vector3(0, 0.46f, 0), 0.42f, Palette.Soil, 8);
        // Starts below the soil at 0.46 and ends inside the top ball, whose underside is at about
        // 1.96, so neither end shows.
        mesh.Tube([new Vector3(0, 0.4f, 0), new Vector3(0, 2, 0)], _ => 0.06f, Palette.Bark, 5);
        mesh.Sway = 0.01f;
        mesh.Ball(new Vector3(0, 0.95f, 0), radius: 0.46f, Palette.LeafDark, detail: 2, roughness: 0.06f);
        mesh.Ball(new Vector3(0, 1.68f, 0), radius: 0.34f, Palette.Leaf, detail: 2, roughness: 0.06f);
        mesh.Ball(new Vector3(0, 2.18f, 0), radius: 0.22f, Palette.LeafLight, detail: 2, roughness: 0.06f);
        mesh.Sway = 0;
    }

    /// <summary>A round roof on six pillars.</summary>
    public static void Gazebo(MeshBuilder mesh)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 1.7f, topRadius: 1.65f, height: 0.1f, marble, sides: 12);
        for (var i = 0; i < 6; i++)
        {
            using (mesh.At(0, 0, 0, (i * 60) + 30))
                mesh.Lathe([new(0.09f, 0.1f), new(0.07f, 2.1f)], marble, 6);
            using (mesh.At(0, 0, 0, (i * 60) + 30))
                mesh.Tube([new Vector3(0, 0.1f, 1.45f), new Vector3(0, 2.1f, 1.45f)], _ => 0.09f, marble, 6);
        }

        // The eaves start at 2.05, below the pillars' top of 2.1, so the roof meets them. The
        // number of sides must stay even for the two colours to alternate all the way round.
        mesh.Lathe(
            [new(1.85f, 2.05f), new(1.8f, 2.2f), new(1.1f, 2.85f), new(0, 3.25f)],
            (ring, side) => side % 2 == 0 ? Palette.Pink : Palette.White,
            12
        );
        mesh.Ball(new Vector3(0, 3.35f, 0), 0.14f, Palette.Gold, 1);
    }

    /// <summary>A golden statue of a sailor on a stone base.</summary>
    public static void Statue(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(1.5f, 0.28f, 1.5f), Palette.Stone, 0.05f);
        mesh.Slab(new Vector3(0, 0.28f, 0), new Vector3(1.05f, 0.75f, 1.05f), Palette.StoneLight, 0.05f);
        // Set after the base, so the gold glows and the stone does not.
        mesh.Emission = 0.25f;
        mesh.Ball(new Vector3(0, 1.5f, 0), new Vector3(0.42f, 0.5f, 0.38f), Palette.Gold, 3);
        mesh.Ball(new Vector3(0, 2.18f, 0), 0.4f, Palette.Gold, 3);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.Ball(new Vector3(side * 0.3f, 2.5f, 0), 0.13f, Palette.Gold, 1);
            mesh.Ball(new Vector3(side * 0.18f, 1.08f, -0.1f), new Vector3(0.16f, 0.1f, 0.22f), Palette.Gold, 1);
        }

        // One arm is raised to 2.35 and the other hangs by the body, so they are drawn apart from
        // the mirrored parts in the loop.
        mesh.Tube([new Vector3(0.35f, 1.65f, 0), new Vector3(0.75f, 2.35f, -0.1f)], _ => 0.11f, Palette.Gold, 6);
        mesh.Ball(new Vector3(-0.42f, 1.45f, 0), new Vector3(0.12f, 0.26f, 0.13f), Palette.Gold, 1);
        mesh.Emission = 0;
    }

    /// <summary>
    /// Uses Tree instead of Palm to leave out the sand mounds. Different heights and turns keep the
    /// two palms from looking alike.
    /// </summary>
    public static void Grove(MeshBuilder mesh)
    {
        using (mesh.At(-1.2f, 0, 0.9f, 40))
            Palms.Tree(mesh, 3.6f);
        using (mesh.At(1.3f, 0, 1.3f, 160))
            Palms.Tree(mesh, 2.7f);
        using (mesh.At(-1.5f, 0, 1.5f))
            Plants.Bush(mesh, 0.7f);
    }
}
