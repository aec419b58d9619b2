/*
 * Generates the rocks, plants, sea surface, backdrop and light of the underwater scene. Reef calls
 * the public recipes, stacks the sections at steps of SectionHeight and repeats a few variants
 * that differ by seed. Section assembles columns of boulders, ledges and specks, and Ledge adds
 * weed and two kinds of coral. Placements last until they are disposed, but emission and sway stay
 * set on the builder, so a method that changes them sets them back to 0 before other shapes
 * follow.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames;

/// <summary>
/// The meshes of the underwater scenery, with the float at the origin. The camera looks along +z; fish swim at z = -5 and 5.
/// </summary>
internal static class ReefModels
{
    /// <summary>
    /// Reef uses this as the distance between sections, and the shapes in a section are spread over
    /// it, so changing it here keeps the stack closed.
    /// </summary>
    public const float SectionHeight = 18;

    /// <summary>
    /// Shared by the sea and the light shafts, so that the shafts start at the surface.
    /// </summary>
    private const float SurfaceHeight = -0.7f;

    private static readonly Color[] rocks = [Color.Hex(0x6F86B0), Color.Hex(0x7C8FB5), Color.Hex(0x6A7BAA), Color.Hex(0x8794B8)];
    private static readonly Color[] corals = [Palette.Coral, Palette.Pink, Palette.Yellow, Palette.Purple, Palette.Orange];
    private static readonly Color[] weeds = [Color.Hex(0x3FBF7F), Color.Hex(0x6FD468), Color.Hex(0x2FA88A)];
    private static readonly Color sand = Color.Hex(0xA9B7B4);
    private static readonly Color moss = Color.Hex(0x7FC9A0);

    /// <summary>The position and radius of each column of boulders, mirrored in x.</summary>
    private static readonly (float X, float Z, float Radius)[] columns =
    [
        (9.6f, 0, 3.2f),
        (14.5f, -3, 4),
        (12.5f, 7, 3.6f),
        (21, 3, 5),
        (4.5f, 14, 4.6f),
    ];

    /// <summary>One section of the canyon, from height 0 downwards. Sections are stacked.</summary>
    public static void Section(MeshBuilder mesh)
    {
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var (x, z, radius) in columns)
                Column(mesh, side * x, z, radius);
            for (var ledge = 0; ledge < 2; ledge++)
            {
                // Staggers the two sides: before the random shift the right ledges lie at -2.25
                // and -11.25 and the left ones at -6.75 and -15.75, so one follows every 4.5 units
                // of a dive.
                var height = -((ledge + (side > 0 ? 0.25f : 0.75f)) * SectionHeight / 2) + mesh.Between(-1, 1);
                using (mesh.At(side * mesh.Between(6.4f, 7.2f), height, mesh.Between(0, 2), mesh.Between(-30, 30)))
                    Ledge(mesh);
            }

            // In front of the outer boulders, which would otherwise cut off its plants.
            using (mesh.At(side * mesh.Between(10.5f, 12.5f), mesh.Between(-15, -3), -7, mesh.Between(-30, 30)))
                Ledge(mesh);
        }

        // A larger ledge near the middle, placed behind the fish at z = 5 so that it cannot hide
        // them.
        using (mesh.At(new Vector3(mesh.Between(-4, 4), mesh.Between(-14, -6), 10.5f), scale: new Vector3(1.3f)))
            Ledge(mesh);
        Specks(mesh);
    }

    /// <summary>A flat rock with weed and corals on it.</summary>
    public static void Ledge(MeshBuilder mesh)
    {
        // Picked once per ledge, because the paint function below runs for many directions and
        // must return the same rock colour each time.
        var rock = mesh.Pick(rocks);
        mesh.Ball(
            new Vector3(0, -0.85f, 0),
            new Vector3(2.4f, 1.05f, 1.9f),
            rock,
            detail: 2,
            roughness: 0.1f,
            direction => direction.Y > 0.5f ? mesh.Vary(sand) : rock
        );
        // The weed stands at positive z and the corals at negative z, so for a camera looking
        // along +z the tall weed does not cover the corals.
        for (var i = 0; i < 3; i++)
            Weed(mesh, new Vector3(mesh.Between(-1.6f, 1.6f), -0.2f, mesh.Between(0.3f, 1)));
        // Set after the rock and weed, so that only the corals glow slightly.
        mesh.Emission = 0.1f;
        using (mesh.At(mesh.Between(-1.3f, -0.6f), -0.1f, -0.4f, mesh.Between(-25, 25)))
            BranchCoral(mesh, mesh.Pick(corals));
        using (mesh.At(mesh.Between(0.6f, 1.2f), -0.15f, -0.5f, mesh.Between(0, 360)))
            TubeCoral(mesh, mesh.Pick(corals));
        mesh.Emission = 0;
    }

    /// <summary>The sea from below: bright facets that drift, and the float's dark bottom with its barrels.</summary>
    public static void Surface(MeshBuilder mesh)
    {
        const int Columns = 36,
            Rows = 18;
        const float Cell = 2.4f;
        // The points are computed first and shared by neighbouring facets, so the jittered sheet
        // has no cracks. A shift of at most 0.3 cells leaves neighbours at least 0.4 cells, or
        // 0.96 units, apart, so facets never fold over.
        var points = new Vector3[Columns + 1, Rows + 1];
        for (var x = 0; x <= Columns; x++)
        {
            for (var z = 0; z <= Rows; z++)
            {
                points[x, z] = new Vector3(
                    (x - (Columns / 2) + mesh.Between(-0.3f, 0.3f)) * Cell,
                    SurfaceHeight + mesh.Between(-0.2f, 0.05f),
                    ((z + mesh.Between(-0.3f, 0.3f)) * Cell) - 20
                );
            }
        }

        mesh.Emission = 0.75f;
        mesh.Sway = 0.3f;
        // Lies below even the lowest point of the sea, -1.7 against -0.9, so that the whole sheet
        // sways.
        mesh.SwayFrom = SurfaceHeight - 1;
        // The power favours the darker colour: a random 0.5 becomes about 0.18, so only a few
        // facets are bright.
        Color Facet() => Color.Lerp(Color.Hex(0x5CD6EA), Color.Hex(0xDFFCFF), MathF.Pow(mesh.Between(0, 1), 2.5f));
        for (var x = 0; x < Columns; x++)
        {
            for (var z = 0; z < Rows; z++)
            {
                // Both triangles share the diagonal and run round in the same direction, so they
                // face the same side.
                mesh.Triangle(points[x, z], points[x + 1, z], points[x + 1, z + 1], Facet());
                mesh.Triangle(points[x, z], points[x + 1, z + 1], points[x, z + 1], Facet());
            }
        }

        // The float's bottom must neither glow nor drift with the sea.
        mesh.Emission = 0;
        mesh.Sway = 0;
        // Five planks of width 0.84 at steps of 0.88 leave gaps of 0.04.
        for (var plank = -2; plank <= 2; plank++)
            mesh.Box(new Vector3(plank * 0.88f, -1.3f, 0), new Vector3(0.84f, 0.6f, 4.4f), mesh.Vary(Palette.Post, 0.08f), 0.2f);
    }

    /// <summary>A distant wall that looks like open water through the haze. It fills even a very wide window.</summary>
    public static void Backdrop(MeshBuilder mesh) =>
        mesh.Quad(new(-180, -300, 21), new(-180, 0, 21), new(180, 0, 21), new(180, -300, 21), Color.Hex(0x4F7FB0));

    /// <summary>Slanted bands of sunlight that fade to their sides and with the depth.</summary>
    public static void LightShafts(MeshBuilder mesh)
    {
        const int Steps = 8;
        foreach (var x in new[] { -12f, -6.5f, -3.2f, -0.6f, 2.6f, 8 })
        {
            var width = mesh.Between(0.35f, 0.8f);
            var length = mesh.Between(22, 36);
            var z = mesh.Between(-3, 3);
            // Gives the left or right edge at a step. The shaft slants by 0.22 of its length and
            // widens to 1.96 times its starting width at step 8. Neighbouring quads ask for the
            // same points, so they join exactly.
            Vector3 Edge(int step, int side) =>
                new(
                    x + (side * width * (1 + (step * 0.12f))) + (0.22f * length * step / Steps),
                    SurfaceHeight - (length * step / Steps),
                    z
                );
            for (var step = 0; step < Steps; step++)
            {
                // The opacity falls in eight steps from 0.17 to about 0.02. It needs the
                // transparent material that Reef assigns.
                mesh.Quad(
                    Edge(step + 1, -1),
                    Edge(step, -1),
                    Edge(step, 1),
                    Edge(step + 1, 1),
                    Color.Hex(0xE6FFFA, 0.17f * (1 - (step / (float)Steps)))
                );
            }
        }
    }

    private static void Column(MeshBuilder mesh, float x, float z, float radius)
    {
        // Rounds up so that boulders are at most 1.7 radii apart, less than the roughly 2.16 radii
        // that the smallest is high. For radius 3.2, 18 / 5.44 = 3.3 gives 4 boulders, 4.5 units
        // apart.
        var count = (int)MathF.Ceiling(SectionHeight / (radius * 1.7f));
        for (var i = 0; i < count; i++)
        {
            // The spacing carries on across sections: with 4 boulders the last is at -16.2 and the
            // first of the next section at -20.7, again 4.5 lower.
            var place = new Vector3(x + mesh.Between(-0.9f, 0.9f), -(i + 0.6f) * SectionHeight / count, z + mesh.Between(-0.8f, 0.8f));
            var rock = mesh.Pick(rocks);
            mesh.Ball(
                place,
                new Vector3(1, 1.2f, 1) * radius * mesh.Between(0.9f, 1.1f),
                rock,
                detail: 2,
                roughness: 0.12f,
                direction => direction.Y > 0.62f && z < 10 ? mesh.Vary(moss, 0.06f) : rock
            );
        }
    }

    private static void Weed(MeshBuilder mesh, Vector3 root)
    {
        var height = mesh.Between(2.2f, 4.2f);
        var phase = mesh.Between(0, 6);
        // Flattens the tube into a ribbon.
        using var place = mesh.At(root, scale: new Vector3(1, 1, 0.35f));
        mesh.Sway = 0.07f;
        // Read after the placement is set, so it is the height of the root within the whole mesh.
        // This keeps the foot still while the tip sways.
        mesh.SwayFrom = mesh.HeightOf(Vector3.Zero);
        var path = Enumerable.Range(0, 6).Select(i => new Vector3(0.22f * MathF.Sin(phase + (i * 1.9f)), height * i / 5, 0)).ToList();
        // The radius starts at about 0.14, swells to 0.3 some two fifths of the way up and ends at
        // 0, which closes the tip in a point.
        mesh.Tube(path, static t => 0.3f * MathF.Sin((0.15f + (0.85f * t)) * MathF.PI), mesh.Pick(weeds), 4);
        mesh.Sway = 0;
    }

    private static void BranchCoral(MeshBuilder mesh, Color color)
    {
        // The middle branch is tallest at about 1.7 and the outer ones reach about 1.14, which
        // gives a fan.
        for (var branch = -2; branch <= 2; branch++)
        {
            var top = new Vector3(
                branch * 0.42f,
                1.7f - (0.28f * Math.Abs(branch)) + mesh.Between(-0.15f, 0.15f),
                mesh.Between(-0.25f, 0.25f)
            );
            mesh.Tube([Vector3.Zero, new(top.X * 0.85f, top.Y * 0.5f, top.Z), top], static t => 0.16f - (0.05f * t), color, 4);
            // The bottom radius equals the tube's end radius, 0.16 - 0.05 = 0.11, so the pale tip
            // continues the branch without a step.
            mesh.Frustum(top, bottomRadius: 0.11f, topRadius: 0, height: 0.16f, color.Shade(1.2f), sides: 4);
        }
    }

    private static void TubeCoral(MeshBuilder mesh, Color color)
    {
        for (var tube = 0; tube < 3; tube++)
        {
            // Three tubes lean apart at 120 degree intervals, with heights of 0.6, 0.9 and 1.2.
            using var leaning = mesh.At(Vector3.Zero, new Vector3(16, tube * 120, 0));
            mesh.Frustum(
                new Vector3(0, 0, 0.2f),
                bottomRadius: 0.16f,
                topRadius: 0.28f,
                0.6f + (tube * 0.3f),
                color,
                sides: 6,
                color.Shade(0.55f)
            );
        }
    }

    /// <summary>Drifting specks at all distances, which show how fast the camera moves.</summary>
    private static void Specks(MeshBuilder mesh)
    {
        mesh.Emission = 0.6f;
        for (var i = 0; i < 60; i++)
        {
            // The height range covers the full section, so the specks continue evenly from one
            // section to the next.
            using var place = mesh.At(mesh.Between(-9, 9), mesh.Between(-SectionHeight, 0), mesh.Between(-9, 4));
            mesh.Lathe([new(0, -0.05f), new(0.045f, 0), new(0, 0.05f)], Color.Hex(0xCFF6FF), 3);
        }

        mesh.Emission = 0;
    }
}
