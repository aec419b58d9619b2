namespace Driftrow.Engine.Physics;

/// <summary>
/// A grid of collider slots on the ground plane. Cell coordinates wrap around, so the world is unbounded, at the cost of occasional
/// candidates from distant cells.
/// </summary>
internal sealed class SpatialHash
{
    public const float CellSize = 2;
    private const int CellsPerSide = 64;

    /// <summary>Colliders that cover more cells than this are kept in a separate list.</summary>
    private const int MaxCellsPerEntry = 256;

    private readonly Bucket[] cells = new Bucket[CellsPerSide * CellsPerSide];
    private Bucket oversized;
    private int[] lastSeenInQuery = new int[64];
    private int[] found = new int[64];
    private int queryId;

    public static int CellOf(float position) => (int)MathF.Floor(position / CellSize);

    public static Range RangeOf(in CollisionShape shape) =>
        new(
            CellOf(shape.X - shape.ExtentX),
            CellOf(shape.Z - shape.ExtentZ),
            CellOf(shape.X + shape.ExtentX),
            CellOf(shape.Z + shape.ExtentZ)
        );

    public void Add(int slot, Range range)
    {
        if (range.IsOversized)
        {
            oversized.Add(slot);
            return;
        }

        for (var z = range.FromZ; z <= range.ToZ; z++)
        {
            for (var x = range.FromX; x <= range.ToX; x++)
                cells[Index(x, z)].Add(slot);
        }
    }

    public void Remove(int slot, Range range)
    {
        if (range.IsOversized)
        {
            oversized.Remove(slot);
            return;
        }

        for (var z = range.FromZ; z <= range.ToZ; z++)
        {
            for (var x = range.FromX; x <= range.ToX; x++)
                cells[Index(x, z)].Remove(slot);
        }
    }

    /// <summary>The slots in a range of cells, each once. The result is valid until the next query.</summary>
    public ReadOnlySpan<int> Query(Range range)
    {
        BeginQuery();
        var count = Collect(oversized, 0);
        for (var z = range.FromZ; z <= range.ToZ; z++)
        {
            for (var x = range.FromX; x <= range.ToX; x++)
                count = Collect(cells[Index(x, z)], count);
        }

        return found.AsSpan(0, count);
    }

    /// <summary>Starts a query over several cells, in which each slot is returned once.</summary>
    public void BeginQuery() => queryId++;

    public ReadOnlySpan<int> QueryOversized() => Results(Collect(oversized, 0));

    public ReadOnlySpan<int> QueryCell(int x, int z) => Results(Collect(cells[Index(x, z)], 0));

    private static int Index(int x, int z) => (x & (CellsPerSide - 1)) + ((z & (CellsPerSide - 1)) * CellsPerSide);

    // A separate method, so that the array is read after collecting, which may replace it.
    private ReadOnlySpan<int> Results(int count) => found.AsSpan(0, count);

    private int Collect(in Bucket bucket, int count)
    {
        foreach (var slot in bucket.Items)
        {
            if (slot >= lastSeenInQuery.Length)
                Array.Resize(ref lastSeenInQuery, slot * 2);
            if (lastSeenInQuery[slot] == queryId)
                continue;
            lastSeenInQuery[slot] = queryId;
            if (count == found.Length)
                Array.Resize(ref found, count * 2);
            found[count++] = slot;
        }

        return count;
    }

    /// <summary>Cells from one corner to another, both included.</summary>
    internal readonly record struct Range(int FromX, int FromZ, int ToX, int ToZ)
    {
        public bool IsOversized => (long)(ToX - FromX + 1) * (ToZ - FromZ + 1) > MaxCellsPerEntry;
    }

    private struct Bucket
    {
        private int[]? items;
        private int count;

        public readonly ReadOnlySpan<int> Items => items.AsSpan(0, count);

        public void Add(int slot)
        {
            items ??= new int[8];
            if (count == items.Length)
                Array.Resize(ref items, count * 2);
            items[count++] = slot;
        }

        public void Remove(int slot)
        {
            var index = Items.IndexOf(slot);
            if (index >= 0)
                items![index] = items[--count];
        }
    }
}
