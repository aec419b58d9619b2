namespace Driftrow.Engine.Physics;

/// <summary>
/// A grid of collider slots on the ground plane. Cell coordinates wrap around, so the world is unbounded, at the cost of occasional
/// candidates from distant cells.
/// </summary>
internal sealed class SpatialHash
{
    public const float CellSize = 2;
    private const int Side = 64;

    /// <summary>Colliders that cover more cells than this are kept in a separate list.</summary>
    private const int MostCells = 256;

    private readonly Bucket[] cells = new Bucket[Side * Side];
    private Bucket wide;
    private int[] seen = new int[64];
    private int[] found = new int[64];
    private int look;

    public static int CellOf(float position) => (int)MathF.Floor(position / CellSize);

    public static Range RangeOf(in CollisionShape shape) =>
        new(CellOf(shape.X - shape.ReachX), CellOf(shape.Z - shape.ReachZ), CellOf(shape.X + shape.ReachX), CellOf(shape.Z + shape.ReachZ));

    public void Add(int slot, Range range)
    {
        if (range.IsWide)
        {
            wide.Add(slot);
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
        if (range.IsWide)
        {
            wide.Remove(slot);
            return;
        }

        for (var z = range.FromZ; z <= range.ToZ; z++)
        {
            for (var x = range.FromX; x <= range.ToX; x++)
                cells[Index(x, z)].Remove(slot);
        }
    }

    /// <summary>The slots in a range of cells, each once. The result is valid until the next query.</summary>
    public ReadOnlySpan<int> Near(Range range)
    {
        BeginLook();
        var count = Take(wide, 0);
        for (var z = range.FromZ; z <= range.ToZ; z++)
        {
            for (var x = range.FromX; x <= range.ToX; x++)
                count = Take(cells[Index(x, z)], count);
        }

        return found.AsSpan(0, count);
    }

    /// <summary>Starts a query over several cells, in which each slot is returned once.</summary>
    public void BeginLook() => look++;

    public ReadOnlySpan<int> NewInWide() => Found(Take(wide, 0));

    public ReadOnlySpan<int> NewInCell(int x, int z) => Found(Take(cells[Index(x, z)], 0));

    private static int Index(int x, int z) => (x & (Side - 1)) + ((z & (Side - 1)) * Side);

    // A separate method, so that the array is read after collecting, which may replace it.
    private ReadOnlySpan<int> Found(int count) => found.AsSpan(0, count);

    private int Take(in Bucket bucket, int count)
    {
        foreach (var slot in bucket.Items)
        {
            if (slot >= seen.Length)
                Array.Resize(ref seen, slot * 2);
            if (seen[slot] == look)
                continue;
            seen[slot] = look;
            if (count == found.Length)
                Array.Resize(ref found, count * 2);
            found[count++] = slot;
        }

        return count;
    }

    /// <summary>Cells from one corner to another, both included.</summary>
    internal readonly record struct Range(int FromX, int FromZ, int ToX, int ToZ)
    {
        public bool IsWide => (long)(ToX - FromX + 1) * (ToZ - FromZ + 1) > MostCells;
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
            var place = Items.IndexOf(slot);
            if (place >= 0)
                items![place] = items[--count];
        }
    }
}
