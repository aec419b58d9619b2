using System.Numerics;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Units from each cell of a square of the sea to the nearest thing that floats, the row of the lowest z first.
/// </summary>
public sealed class DistanceField
{
    /// <summary>Further away the water doesn't care.</summary>
    public const float Reach = 8;

    /// <summary>Cells to each side that <see cref="Soften"/> takes the average of.</summary>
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

    /// <summary>Moves the empty field over another part of the sea.</summary>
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
        // PERF: a large raft has hundreds of outlines, so several cells are measured at once, and the
        // first raft must not wait until the method has proved to be busy.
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

    /// <summary>Rounds the corners between outlines; along straight ones nothing changes.</summary>
    public void Soften()
    {
        Average(cells, passed, step: 1);
        Average(passed, cells, step: CellsPerSide);
    }

    /// <summary>Each cell becomes the average of its neighbours along one direction; the outermost stay as they are.</summary>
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
