/*
 * Builds a mast with two yards and a sail stretched between them. Sail walks a grid of columns and
 * rows, and PointAt turns each grid corner into a position, so neighbouring patches share their
 * corners. The yard heights in Sail and the sail's top and bottom in PointAt have to match.
 */
namespace Driftrow.Content.Models.Raft;

public static class Sails
{
    private const int Columns = 10;
    private const int Rows = 4;

    /// <summary>A mast with a striped, billowing sail.</summary>
    public static void Sail(MeshBuilder mesh, Color? stripe = null)
    {
        mesh.Slab(Vector3.Zero, new Vector3(0.7f, 0.3f, 0.7f), Palette.Beam, 0.08f);
        mesh.Lathe([new(0.2f, 0.2f), new(0.14f, 6.6f)], Palette.Post);
        mesh.Ball(new Vector3(0, 6.6f, 0), 0.2f, Palette.Yellow, 1);
        Yard(mesh, 5.85f, 2.6f);
        Yard(mesh, 1.55f, 2.35f);
        for (var column = 0; column < Columns; column++)
        {
            for (var row = 0; row < Rows; row++)
            {
                // Stripes are two columns wide, which gives five of them, with cream on both outer
                // edges.
                var color = column / 2 % 2 == 0 ? Palette.Cream : stripe ?? Palette.Coral;
                mesh.Cloth(PointAt(column, row), PointAt(column + 1, row), PointAt(column + 1, row + 1), PointAt(column, row + 1), color);
            }
        }
    }

    private static void Yard(MeshBuilder mesh, float height, float reach) =>
        mesh.Tube([new Vector3(-reach, height, -0.14f), new Vector3(reach, height, -0.14f)], _ => 0.09f, Palette.Post, 6);

    /// <summary>A vertex of the sail, with column and row counted from the upper left as seen by the camera.</summary>
    private static Vector3 PointAt(int column, int row)
    {
        var across = column / (float)Columns;
        var down = row / (float)Rows;
        var width = 2.45f - (0.3f * down);
        // The belly is zero along both yards and deepest in the centre, 0.85. The side edges still
        // bulge by 0.2975 at half height.
        var belly = 0.85f * MathF.Sin(MathF.PI * down) * (0.35f + (0.65f * MathF.Sin(MathF.PI * across)));
        // The height runs from 5.85 to 5.85 - 4.3 = 1.55, the heights of the yards.
        return new Vector3(((across * 2) - 1) * width, 5.85f - (4.3f * down), -0.16f - belly);
    }
}
