/*
 * Builds the parts of a building out of boxes, balls, quads and triangles that go straight into
 * the caller's MeshBuilder. A part lands wherever the builder's current placement puts it, so
 * callers open At scopes first: Door and Window expect a wall face at z = 0, and GableRoof expects
 * the top of the walls at y = 0. GableRoof in turn places Shingles on both sides of its ridge.
 * Slab is given the centre of a box's bottom face, so heights count from the underside.
 */
namespace Driftrow.Content.Models.Huts;

/// <summary>
/// The parts that buildings are assembled from. A building's base is at the origin, and its front faces -z, towards the camera.
/// </summary>
internal static class HutKit
{
    public static void Plinth(MeshBuilder mesh, float width, float depth) =>
        mesh.Slab(Vector3.Zero, new Vector3(width, 0.22f, depth), Color.Hex(0xB9804C), 0.06f);

    /// <summary>Walls of horizontal boards, with a post at each corner.</summary>
    public static void Walls(MeshBuilder mesh, Vector3 size, Color color, Color post)
    {
        const int Boards = 5;
        // The boards share the height equally: walls 1.95 high get boards of 0.39. Odd boards are
        // 0.04 narrower, which sets them back 0.02 on each side.
        var height = size.Y / Boards;
        for (var i = 0; i < Boards; i++)
        {
            var tone = i % 2 == 0 ? color : color.Shade(0.95f);
            mesh.Slab(new Vector3(0, i * height, 0), new Vector3(size.X - (i % 2 * 0.04f), height, size.Z - (i % 2 * 0.04f)), tone, 0.04f);
        }

        foreach (var x in new[] { -0.5f, 0.5f })
        {
            foreach (var z in new[] { -0.5f, 0.5f })
            {
                mesh.Slab(new Vector3(x * size.X, 0, z * size.Z), new Vector3(0.28f, size.Y + 0.05f, 0.28f), post, 0.05f);
            }
        }
    }

    /// <summary>A framed door on a wall whose face lies at z = 0.</summary>
    public static void Door(MeshBuilder mesh, float x, Color color, float width = 0.76f, float height = 1.46f)
    {
        mesh.Slab(new Vector3(x, 0, -0.05f), new Vector3(width + 0.22f, height + 0.13f, 0.14f), Palette.Beam, 0.04f);
        // The leaf's front lies at z = -0.11 - 0.06 = -0.17 and the frame's at -0.05 - 0.07 =
        // -0.12, so the leaf stays visible in front of the frame.
        mesh.Slab(new Vector3(x, 0, -0.11f), new Vector3(width, height, 0.12f), color, 0.04f);
        mesh.Ball(new Vector3(x + (width * 0.32f), height * 0.5f, -0.19f), 0.055f, Palette.Yellow, 1);
    }

    /// <summary>A lit window with a flower box.</summary>
    public static void Window(MeshBuilder mesh, float x, float y)
    {
        mesh.Slab(new Vector3(x, y, -0.05f), new Vector3(0.78f, 0.8f, 0.14f), Palette.Beam, 0.04f);
        // Emission is state of the builder, so it goes back to 0 right after the pane. Otherwise
        // the flower box and later parts would glow too.
        mesh.Emission = 0.25f;
        mesh.Slab(new Vector3(x, y + 0.1f, -0.1f), new Vector3(0.56f, 0.6f, 0.1f), Palette.Glass, 0);
        mesh.Emission = 0;
        mesh.Slab(new Vector3(x, y - 0.1f, -0.2f), new Vector3(0.82f, 0.18f, 0.24f), Color.Hex(0xC67C45), 0.03f);
        for (var i = -1; i <= 1; i++)
            mesh.Ball(new Vector3(x + (i * 0.23f), y + 0.13f, -0.22f), 0.11f, i == 0 ? Palette.Pink : Palette.Yellow, 1);
    }

    /// <summary>A roof of two shingled slopes whose gable faces the front.</summary>
    public static void GableRoof(MeshBuilder mesh, float width, float depth, float rise, Color color, Color gable)
    {
        var half = width / 2;
        // The hypotenuse plus an overhang of 0.34 past the eaves. A width of 3.1 and a rise of 1.3
        // give 2.02 + 0.34 = 2.36, at a pitch of about 40 degrees.
        var slope = MathF.Sqrt((half * half) + (rise * rise)) + 0.34f;
        var pitch = MathF.Atan2(rise, half) * Angles.ToDegrees;
        foreach (var side in new[] { -1, 1 })
        {
            // The outer scope turns -z to one side of the ridge, and the inner one then tilts that
            // direction down. The order matters, because the tilt must be about the turned x axis.
            using (mesh.At(new Vector3(0, rise, 0), new Vector3(0, side * -90, 0)))
            using (mesh.At(Vector3.Zero, new Vector3(-pitch, 0, 0)))
                Shingles(mesh, depth, slope, color);
            var inside = (depth / 2) - 0.28f;
            Vector3 At(float x, float y) => new(x, y, side * inside);
            // The two gables list their corners in opposite order, so that both face outwards.
            if (side < 0)
                mesh.Triangle(At(-half, 0), At(0, rise), At(half, 0), gable);
            else
                mesh.Triangle(At(half, 0), At(0, rise), At(-half, 0), gable);
        }

        mesh.Slab(new Vector3(0, rise - 0.02f, 0), new Vector3(0.32f, 0.2f, depth + 0.16f), Color.Hex(0xFFE3B0), 0.06f);
    }

    /// <summary>Rows of shingles that overlap, from the ridge at the origin down towards -z.</summary>
    public static void Shingles(MeshBuilder mesh, float width, float length, Color color)
    {
        const int Rows = 5;
        const float Lift = 0.1f;
        // Columns are about 0.62 wide, and there are at least three. A width of 3.4 gives 5.48, so
        // 5 columns of 0.68.
        var columns = Math.Max(3, (int)MathF.Round(width / 0.62f));
        var across = width / columns;
        var down = length / Rows;
        for (var row = 0; row < Rows; row++)
        {
            var (top, bottom) = (-row * down, -(row + 1) * down);
            for (var column = 0; column < columns; column++)
            {
                var (left, right) = ((column * across) - (width / 2), ((column + 1) * across) - (width / 2));
                var tone = mesh.Vary((row + column) % 2 == 0 ? color : color.Shade(1.13f), 0.02f);
                // A shingle rises from y = 0 to Lift at its lower edge. The second quad closes
                // that step down to -0.04, just below the start of the next row, so no gap shows.
                mesh.Quad(new(left, 0, top), new(right, 0, top), new(right, Lift, bottom), new(left, Lift, bottom), tone);
                mesh.Quad(
                    new(left, Lift, bottom),
                    new(right, Lift, bottom),
                    new(right, -0.04f, bottom),
                    new(left, -0.04f, bottom),
                    tone.Shade(0.82f)
                );
            }
        }

        foreach (var side in new[] { -1, 1 })
        {
            var edge = side * width / 2;
            Vector3 a = new(edge, 0.1f, 0),
                b = new(edge, 0.1f, -length),
                c = new(edge, -0.06f, -length),
                d = new(edge, -0.06f, 0);
            if (side > 0)
                mesh.Quad(a, d, c, b, color.Shade(0.86f));
            else
                mesh.Quad(a, b, c, d, color.Shade(0.86f));
        }

        mesh.Quad(
            new(-width / 2, -0.05f, -length),
            new(width / 2, -0.05f, -length),
            new(width / 2, -0.05f, 0),
            new(-width / 2, -0.05f, 0),
            color.Shade(0.6f)
        );
    }

    /// <summary>Striped cloth that slopes from the origin towards -z and ends in scallops. Stripes without a colour are left out.</summary>
    public static void Awning(MeshBuilder mesh, float width, float depth, float drop, Color? odd, Color? even, int stripes)
    {
        var across = width / stripes;
        for (var i = 0; i < stripes; i++)
        {
            // A skipped stripe keeps its place, so two calls with opposite nulls interlock. Index
            // 0 takes odd: of 9 stripes, odd gets five and even gets four.
            if ((i % 2 == 0 ? odd : even) is not { } tone)
                continue;
            var (left, right) = ((i * across) - (width / 2), ((i + 1) * across) - (width / 2));
            Vector3 a = new(left, -drop, -depth),
                b = new(right, -drop, -depth);
            mesh.Cloth(new(left, 0, 0), new(right, 0, 0), b, a, tone);
            var hang = new Vector3(0, -0.16f, -0.02f);
            var tip = new Vector3((left + right) / 2, -drop - 0.28f, -depth - 0.02f);
            mesh.Cloth(a, b, b + hang, a + hang, tone.Shade(0.95f));
            mesh.Triangle(a + hang, b + hang, tip, tone.Shade(0.95f));
        }
    }

    /// <summary>Draws a round sign board and moves the builder's origin onto it, for drawing an emblem.</summary>
    public static MeshBuilder.Placement Sign(MeshBuilder mesh, Vector3 at, float radius, Color color)
    {
        // After this turn the builder's y points out of the board towards -z, and its z points up.
        // The board's face lies at y = -0.06 + 0.1 = 0.04, so an emblem must reach above that. The
        // caller must dispose the placement, or later parts land in the sign's frame.
        var placement = mesh.At(at, new Vector3(-90, 0, 0));
        mesh.Frustum(new Vector3(0, -0.06f, 0), radius, radius, 0.1f, Palette.Beam, 14, color);
        return placement;
    }
}
