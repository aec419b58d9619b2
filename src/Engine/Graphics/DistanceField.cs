using System.Numerics;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// A square grid over the sea that holds each cell's distance to the nearest floating object. Rows are in order of rising z.
/// </summary>
public sealed class DistanceField
{
    /// <summary>The largest stored distance; objects further away don't affect the water.</summary>
    public const float MaxDistance = 8;

    /// <summary>The radius of the blur in <see cref="Blur"/>, in cells.</summary>
    private const int BlurRadius = 2;

    private readonly float[] cells;
    private readonly float[] blurBuffer;

    /// <param name="cellsPerSide">A multiple of 16.</param>
    public DistanceField(int cellsPerSide)
    {
        if (cellsPerSide % 16 != 0)
            throw new ArgumentOutOfRangeException(nameof(cellsPerSide));
        CellsPerSide = cellsPerSide;
        cells = new float[cellsPerSide * cellsPerSide];
        blurBuffer = new float[cells.Length];
        Clear();
    }

    public int CellsPerSide { get; }

    public Vector2 Center { get; private set; }

    public float Size { get; private set; } = 1;

    public ReadOnlySpan<float> Cells => cells;

    private float CellSize => Size / CellsPerSide;

    public void Clear() => Array.Fill(cells, MaxDistance);

    /// <summary>Clears the field and sets the square of the sea that it covers.</summary>
    public void Reset(Vector2 center, float size)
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
        var radius = item.HalfSize.Length() + MaxDistance;
        var (fromX, toX) = CellsWithin(item.Center.X - Center.X, radius);
        var (fromY, toY) = CellsWithin(item.Center.Y - Center.Y, radius);
        var corner = Center - new Vector2(Size / 2);
        // PERF: a large raft has hundreds of footprints, so this uses SIMD. AggressiveOptimization skips tiered compilation, which would
        // slow down loading the first raft.
        var lanes = Vector<float>.Count;
        for (var y = fromY; y < toY; y++)
        {
            var z = new Vector<float>(corner.Y + ((y + 0.5f) * CellSize));
            for (var x = fromX / lanes * lanes; x < toX; x += lanes)
            {
                var cellCenters = (Vector<float>.Indices + new Vector<float>(x + 0.5f)) * CellSize;
                var current = cells.AsSpan((y * CellsPerSide) + x, lanes);
                Vector.Min(new Vector<float>(current), item.DistanceTo(cellCenters + new Vector<float>(corner.X), z)).CopyTo(current);
            }
        }
    }

    /// <summary>Blurs the field, which rounds the corners between footprints and leaves straight edges unchanged.</summary>
    public void Blur()
    {
        Average(cells, blurBuffer, step: 1);
        Average(blurBuffer, cells, step: CellsPerSide);
    }

    /// <summary>Applies a box blur along one axis; the cells at both ends of the array are copied unchanged.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Average(float[] from, float[] to, int step)
    {
        from.CopyTo(to, 0);
        var weight = new Vector<float>(1f / ((2 * BlurRadius) + 1));
        for (var i = BlurRadius * step; i + (BlurRadius * step) + Vector<float>.Count <= from.Length; i += Vector<float>.Count)
        {
            var sum = Vector<float>.Zero;
            for (var offset = -BlurRadius; offset <= BlurRadius; offset++)
                sum += new Vector<float>(from, i + (offset * step));
            (sum * weight).CopyTo(to, i);
        }
    }

    private (int From, int To) CellsWithin(float middle, float radius)
    {
        int Index(float position) => Math.Clamp((int)MathF.Ceiling(((position / Size) + 0.5f) * CellsPerSide), 0, CellsPerSide);
        return (Index(middle - radius), Index(middle + radius));
    }
}
