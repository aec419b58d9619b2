/*
 * Lays out a field as a grid of crop positions and draws the soil, the ridges and four corner
 * posts to match. PositionOf is the one source of the grid, and Draw reads it too.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.World;

/// <summary>The soil mesh and the crop positions of a field.</summary>
internal static class FieldGround
{
    public const int Columns = 4;
    public const int Rows = 3;

    /// <summary>
    /// PositionOf centres the grid on the origin: crop 5 is in column 1 and row 1, so it stands at
    /// x = (1 - 1.5) * 0.72 = -0.36 and z = 0.
    /// </summary>
    private const float ColumnSpacing = 0.72f;
    private const float RowSpacing = 0.85f;

    /// <summary>The local position of a crop. Crops are numbered row by row from the near left.</summary>
    public static Vector3 PositionOf(int crop) =>
        new(((crop % Columns) - ((Columns - 1) / 2f)) * ColumnSpacing, 0, ((crop / Columns) - ((Rows - 1) / 2f)) * RowSpacing);

    public static void Draw(MeshBuilder mesh)
    {
        mesh.Slab(new Vector3(0, 0, 0), new Vector3(3.2f, 0.05f, 2.8f), Palette.Soil.Shade(0.9f), 0.03f);
        for (var row = 0; row < Rows; row++)
        {
            // The first crop of a row gives the z of its whole ridge, so the ridges follow a
            // change of RowSpacing.
            var z = PositionOf(row * Columns).Z;
            for (var i = 0; i < 6; i++)
                mesh.Ball(new Vector3((i - 2.5f) * 0.51f, 0.03f, z), new Vector3(0.36f, 0.11f, 0.26f), mesh.Vary(Palette.Soil, 0.05f), 1);
        }

        foreach (var (x, z) in new[] { (-1.6f, -1.4f), (1.6f, -1.4f), (-1.6f, 1.4f), (1.6f, 1.4f) })
            mesh.Frustum(
                new Vector3(x, 0, z),
                bottomRadius: 0.08f,
                topRadius: 0.07f,
                height: 0.45f,
                Palette.Post,
                sides: 6,
                Palette.CutWood
            );
    }
}
