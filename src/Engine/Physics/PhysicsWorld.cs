/*
 * Keeps each collider in a numbered slot that indexes the parallel arrays of colliders, shapes and
 * cell ranges, and that also stands for it in the grid. Moves are only noted in a list at first;
 * queries call Refresh, which recomputes the shapes and moves slots between cells. A freed slot is
 * reused, and its old shape stays behind, so a loop over all slots must check for a null collider.
 */
namespace Driftrow.Engine.Physics;

/// <summary>Holds all enabled colliders and handles their contacts, collisions and ray casts.</summary>
internal sealed partial class PhysicsWorld : IHostService
{
    /// <summary>The shortest distance between two positions at which a moving shape is tested.</summary>
    private const float MinSweepStep = 0.05f;

    private readonly SpatialHash grid = new();
    private readonly Stack<int> freeSlots = new();
    private readonly List<Collider> stale = [];
    private Collider?[] colliders = new Collider?[64];
    private CollisionShape[] shapes = new CollisionShape[64];
    private SpatialHash.Range[] ranges = new SpatialHash.Range[64];
    private int slotCount;
    private uint lastActivationId;

    public void Add(Collider collider)
    {
        if (!freeSlots.TryPop(out var slot))
            slot = slotCount++;
        if (slot == colliders.Length)
            Grow();
        colliders[slot] = collider;
        collider.Slot = slot;
        collider.ActivationId = ++lastActivationId;
        // An entry left in the stale list from before is now ignored by Refresh, as the shape is
        // computed afresh below.
        collider.IsStale = false;
        shapes[slot] = collider.ComputeShape(collider.Transform.LocalToWorld);
        ranges[slot] = SpatialHash.RangeOf(shapes[slot]);
        grid.Add(slot, ranges[slot]);
        StartTracking(collider);
    }

    public void Remove(Collider collider)
    {
        // A negative slot means the collider isn't registered, so a second removal does nothing.
        var slot = collider.Slot;
        if (slot < 0)
            return;
        StopTracking(collider);
        grid.Remove(slot, ranges[slot]);
        colliders[slot] = null;
        collider.Slot = -1;
        freeSlots.Push(slot);
    }

    /// <summary>Marks a collider as moved or resized; its shape is recomputed before the next query.</summary>
    public void MarkStale(Collider collider)
    {
        collider.IsStale = true;
        stale.Add(collider);
    }

    private void Refresh()
    {
        if (stale.Count == 0)
            return;
        // A collider marked several times is in the list several times, but the first update
        // clears its flag and the rest are skipped. Nothing called from this loop may mark a
        // collider stale, because adding to a list during its enumeration throws.
        foreach (var collider in stale)
        {
            if (collider.Slot >= 0 && collider.IsStale)
                UpdateShape(collider);
        }

        stale.Clear();
    }

    private void UpdateShape(Collider collider)
    {
        var slot = collider.Slot;
        collider.IsStale = false;
        ref var shape = ref shapes[slot];
        // Copied first, since the shape is a reference into the array and is overwritten next. A
        // change of size alone doesn't count as moving.
        var before = shape.Center;
        shape = collider.ComputeShape(collider.Transform.LocalToWorld);
        if (shape.Center != before)
            MarkMoving(collider);
        var range = SpatialHash.RangeOf(shape);
        if (range == ranges[slot])
            return;
        // The slot has to leave the cells of the stored range before that range is replaced, or it
        // would remain in cells it no longer covers.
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
