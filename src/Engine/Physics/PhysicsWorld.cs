namespace Driftrow.Engine.Physics;

/// <summary>Holds all enabled colliders and handles their contacts, collisions and ray casts.</summary>
internal sealed partial class PhysicsWorld : IHostService
{
    private readonly SpatialHash grid = new();
    private readonly Stack<int> free = new();
    private readonly List<Collider> stale = [];
    private Collider?[] colliders = new Collider?[64];
    private CollisionShape[] shapes = new CollisionShape[64];
    private SpatialHash.Range[] ranges = new SpatialHash.Range[64];
    private int used;
    private uint shownCount;

    public void Add(Collider collider)
    {
        if (!free.TryPop(out var slot))
            slot = used++;
        if (slot == colliders.Length)
            Grow();
        colliders[slot] = collider;
        collider.Slot = slot;
        collider.Shown = ++shownCount;
        collider.IsStale = false;
        shapes[slot] = collider.Measure(collider.Transform.LocalToWorld);
        ranges[slot] = SpatialHash.RangeOf(shapes[slot]);
        grid.Add(slot, ranges[slot]);
        BeginWatch(collider);
    }

    public void Remove(Collider collider)
    {
        var slot = collider.Slot;
        if (slot < 0)
            return;
        EndWatch(collider);
        grid.Remove(slot, ranges[slot]);
        colliders[slot] = null;
        collider.Slot = -1;
        free.Push(slot);
    }

    /// <summary>Marks a collider as moved or resized; its shape is recomputed before the next query.</summary>
    public void NoteMove(Collider collider)
    {
        collider.IsStale = true;
        stale.Add(collider);
    }

    private void Refresh()
    {
        if (stale.Count == 0)
            return;
        foreach (var collider in stale)
        {
            if (collider.Slot >= 0 && collider.IsStale)
                Remeasure(collider);
        }

        stale.Clear();
    }

    private void Remeasure(Collider collider)
    {
        var slot = collider.Slot;
        collider.IsStale = false;
        ref var shape = ref shapes[slot];
        var before = shape.Middle;
        shape = collider.Measure(collider.Transform.LocalToWorld);
        if (shape.Middle != before)
            NoteMoving(collider);
        var range = SpatialHash.RangeOf(shape);
        if (range == ranges[slot])
            return;
        grid.Remove(slot, ranges[slot]);
        grid.Add(slot, range);
        ranges[slot] = range;
    }

    private void Grow()
    {
        var size = colliders.Length * 2;
        Array.Resize(ref colliders, size);
        Array.Resize(ref shapes, size);
        Array.Resize(ref ranges, size);
    }
}
