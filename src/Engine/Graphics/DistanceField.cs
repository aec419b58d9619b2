using System.Numerics;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// A square grid over the sea that holds each cell's distance to the nearest floating object. Rows are in order of rising z.
/// </summary>
public sealed class DistanceField
{
    /// <summary>The largest stored distance; objects further away don't affect the water.</summary>
    public const float Reach = 8;

    /// <summary>The radius of the blur in <see cref="Soften"/>, in cells.</summary>
    private const int Spread = 2;

    private readonly float[] cells;
    private readonly float[] passed;

    /// <param name="cellsPerSide">A multiple of 16.</param>
    public DistanceField(int cellsPerSide)
    {
        if (cellsPerSide % 16 != 0)
            throw new ArgumentOutOfRangeException(nameof(cellsPerSide));
        CellsPerSide = cellsPerSide;
        cells = new float[cellsPerSide * cellsPerSide];
        passed = new float[cells.Length];
        Clear();
    }

    public int CellsPerSide { get; }

    public Vector2 Center { get; private set; }

    public float Size { get; private set; } = 1;

    public ReadOnlySpan<float> Cells => cells;

    private float CellSize => Size / CellsPerSide;

    public void Clear() => Array.Fill(cells, Reach);

    /// <summary>Clears the field and sets the square of the sea that it covers.</summary>
    public void Cover(Vector2 center, float size)
    {
        Center = center;
        Size = size;
        Clear();
    }

    public void CopyFrom(DistanceField other)
    {
        Center = other.Center;
        Size = other.Size;
        other.cells.CopyTo(cells, 0);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(in Footprint item)
    {
        var reach = item.HalfSize.Length() + Reach;
        var (fromX, toX) = CellsWithin(item.Center.X - Center.X, reach);
        var (fromY, toY) = CellsWithin(item.Center.Y - Center.Y, reach);
        var corner = Center - new Vector2(Size / 2);
        // PERF: a large raft has hundreds of footprints, so this uses SIMD. AggressiveOptimization skips tiered compilation, which would
        // slow down loading the first raft.
        var run = Vector<float>.Count;
        for (var y = fromY; y < toY; y++)
        {
            var z = new Vector<float>(corner.Y + ((y + 0.5f) * CellSize));
            for (var x = fromX / run * run; x < toX; x += run)
            {
                var places = (Vector<float>.Indices + new Vector<float>(x + 0.5f)) * CellSize;
                var known = cells.AsSpan((y * CellsPerSide) + x, run);
                Vector.Min(new Vector<float>(known), item.DistanceTo(places + new Vector<float>(corner.X), z)).CopyTo(known);
            }
        }
    }

    /// <summary>Blurs the field, which rounds the corners between footprints and leaves straight edges unchanged.</summary>
    public void Soften()
    {
        Average(cells, passed, step: 1);
        Average(passed, cells, step: CellsPerSide);
    }

    /// <summary>Applies a box blur along one axis; the cells at both ends of the array are copied unchanged.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Average(float[] from, float[] to, int step)
    {
        from.CopyTo(to, 0);
        var share = new Vector<float>(1f / ((2 * Spread) + 1));
        for (var i = Spread * step; i + (Spread * step) + Vector<float>.Count <= from.Length; i += Vector<float>.Count)
        {
            var sum = Vector<float>.Zero;
            for (var away = -Spread; away <= Spread; away++)
                sum += new Vector<float>(from, i + (away * step));
            (sum * share).CopyTo(to, i);
        }
    }

    private (int From, int To) CellsWithin(float middle, float reach)
    {
        int Index(float place) => Math.Clamp((int)MathF.Ceiling(((place / Size) + 0.5f) * CellsPerSide), 0, CellsPerSide);
        return (Index(middle - reach), Index(middle + reach));
    }
}
