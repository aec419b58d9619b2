using System.Numerics;
using System.Runtime.CompilerServices;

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

    /// <param name="cellsPerSide">A multiple of 16.</param>
    public DistanceField(int cellsPerSide)
    {
        if (cellsPerSide % 16 != 0) throw new ArgumentOutOfRangeException(nameof(cellsPerSide));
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

    public void CopyFrom(DistanceField other)
    {
        (Center, Size) = (other.Center, other.Size);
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
                Join(new Vector<float>(known), item.DistanceTo(places + new Vector<float>(corner.X), z)).CopyTo(known);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<float> Join(Vector<float> a, Vector<float> b)
    {
        var (nearest, furthest) = (Vector.Min(a, b), Vector.Max(a, b));
        var closeness = Vector.Max(Vector<float>.One - ((furthest - nearest) / Softness), Vector<float>.Zero);
        var isPlain = Vector.LessThan(furthest, Vector<float>.Zero) | Vector.GreaterThanOrEqual(furthest, new Vector<float>(Reach));
        return Vector.ConditionalSelect(isPlain, nearest, nearest - (closeness * closeness * (Softness / 4)));
    }

    private (int From, int To) CellsWithin(float middle, float reach)
    {
        int Index(float place) => Math.Clamp((int)MathF.Ceiling(((place / Size) + 0.5f) * CellsPerSide), 0, CellsPerSide);
        return (Index(middle - reach), Index(middle + reach));
    }
}
