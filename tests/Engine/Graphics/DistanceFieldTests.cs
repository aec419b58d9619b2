/*
 * Checks that each cell of a DistanceField holds the distance to the nearest added footprint,
 * negative inside and capped at MaxDistance.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.Graphics;

public sealed class DistanceFieldTests
{
    /// <summary>
    /// Turns a world point into its cell; the point has to lie within the field. With 128 cells
    /// over 32 units around (100, 50), the point (104, 50) gives column (4 + 16) * 4 = 80 and row
    /// 64.
    /// </summary>
    private static float At(DistanceField field, float x, float z)
    {
        var cell = (new Vector2(x, z) - field.Center + new Vector2(field.Size / 2)) * field.CellsPerSide / field.Size;
        return field.Cells[((int)cell.Y * field.CellsPerSide) + (int)cell.X];
    }

    [Fact]
    public void Cells_hold_the_way_to_the_nearest_outline()
    {
        var field = new DistanceField(128);
        field.Reset(new Vector2(100, 50), 32);
        field.Add(new Footprint(new Vector2(100, 50), Vector2.UnitY, new Vector2(2, 4), 0));
        field.Add(new Footprint(new Vector2(111, 50), Vector2.UnitY, new Vector2(1, 1), 1));

        // The box reaches 2 to the side and 4 ahead: 4 - 2 = 2 here, 5 - 4 = 1 below. The second
        // footprint has its corners rounded by 1, so its square corner lies 0.41 outside.
        Assert.Equal(2, At(field, 104, 50), 0.2f);
        Assert.Equal(1, At(field, 100, 55), 0.2f);
        Assert.Equal(MathF.Sqrt(2) - 1, At(field, 112, 51), 0.2f);
        Assert.True(At(field, 100, 50) < -1);
        Assert.Equal(DistanceField.MaxDistance, At(field, 86, 36), 0.01f);
    }

    [Fact]
    public void A_turned_outline_turns_with_its_object()
    {
        var field = new DistanceField(128);
        field.Reset(Vector2.Zero, 32);
        field.Add(new Footprint(Vector2.Zero, Vector2.Normalize(Vector2.One), new Vector2(1, 5), 0));
        // Both points are 4.24 from the middle. Along the turned box that is within its 5, across
        // it 4.24 - 1 = 3.24 outside.
        Assert.True(At(field, 3, 3) < 0);
        Assert.Equal(MathF.Sqrt(18) - 1, At(field, 3, -3), 0.2f);
    }
}
