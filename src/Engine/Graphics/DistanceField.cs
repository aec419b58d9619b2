using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Units from each cell of a square of the sea to the nearest thing that floats, the row of the lowest z first. Where
/// two things lie close together their outlines flow into one.
/// </summary>
public sealed class DistanceField
{
    /// <summary>Further away the water doesn't care.</summary>
    public const float Reach = 8;

    private const float Softness = 1.2f;

    private readonly float[] cells;

    public DistanceField(int cellsPerSide)
    {
        CellsPerSide = cellsPerSide;
        cells = new float[cellsPerSide * cellsPerSide];
        Clear();
    }

    public int CellsPerSide { get; }

    public Vector2 Center { get; private set; }

    public float Size { get; private set; } = 1;

    public ReadOnlySpan<float> Cells => cells;

    private float CellSize => Size / CellsPerSide;

    public void Clear() => Array.Fill(cells, Reach);

    /// <summary>Moves the empty field over another part of the sea.</summary>
    public void Cover(Vector2 center, float size)
    {
        (Center, Size) = (center, size);
        Clear();
    }

    public void Add(in Footprint item)
    {
        var reach = item.HalfSize.Length() + Reach;
        var (fromX, toX) = CellsWithin(item.Center.X - Center.X, reach);
        var (fromY, toY) = CellsWithin(item.Center.Y - Center.Y, reach);
        var corner = Center - new Vector2(Size / 2);
        for (var y = fromY; y < toY; y++)
        {
            for (var x = fromX; x < toX; x++)
            {
                var place = corner + (new Vector2(x + 0.5f, y + 0.5f) * CellSize);
                ref var cell = ref cells[(y * CellsPerSide) + x];
                cell = Join(cell, item.DistanceTo(place));
            }
        }
    }

    private static float Join(float a, float b)
    {
        var apart = MathF.Abs(a - b);
        var nearest = MathF.Min(a, b);
        if (apart > Softness || MathF.Max(a, b) < 0 || MathF.Max(a, b) >= Reach) return nearest;
        var closeness = 1 - (apart / Softness);
        return nearest - (closeness * closeness * Softness / 4);
    }

    private (int From, int To) CellsWithin(float middle, float reach)
    {
        int Index(float place) => Math.Clamp((int)MathF.Ceiling(((place / Size) + 0.5f) * CellsPerSide), 0, CellsPerSide);
        return (Index(middle - reach), Index(middle + reach));
    }
}
