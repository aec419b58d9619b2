using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Contact detection in each physics step. One of the two colliders must be a trigger, and one must be moving: it has a body, or was moved
/// since it was enabled. Static colliders therefore never report each other.
/// </summary>
internal sealed partial class PhysicsWorld
{
    /// <summary>Units per second. Faster movement counts as a teleport and touches nothing along its path.</summary>
    private const float Fastest = 30;

    private const float Thinnest = 0.05f;

    private readonly List<Collider> moving = [];
    private readonly Dictionary<(uint, uint), ContactPair> pairs = [];
    private readonly List<ContactPair> ended = [];
    private readonly List<(ContactPair Pair, bool IsNew)> present = [];
    private int step;

    public void OnPhysics()
    {
        Refresh();
        step++;
        foreach (var collider in moving)
        {
            if (TakesPart(collider))
                FindContacts(collider);
        }

        foreach (var collider in moving)
            collider.LastMiddle = shapes[collider.Slot].Middle;
        foreach (var (key, pair) in pairs)
        {
            if (pair.Step == step)
                continue;
            ended.Add(pair);
            pairs.Remove(key);
        }

        Deliver();
    }

    /// <summary>Makes a component the body of its object. The colliders on and below it count as moving even at rest.</summary>
    public void BeginBody(Component body)
    {
        body.Object.Body = body;
        foreach (var collider in body.GetAllInChildren<Collider>())
        {
            if (collider.Slot >= 0)
                NoteMoving(collider);
        }
    }

    public void EndBody(Component body)
    {
        if (body.Object.Body == body)
            body.Object.Body = null;
    }

    private static bool TakesPart(Collider collider) => collider.MayStep(Host.Current.Clock.Frame);

    private void BeginWatch(Collider collider)
    {
        collider.MovingPlace = -1;
        if (collider.BodyObject != null)
            NoteMoving(collider);
    }

    private void NoteMoving(Collider collider)
    {
        if (collider.MovingPlace >= 0)
            return;
        collider.MovingPlace = moving.Count;
        collider.LastMiddle = shapes[collider.Slot].Middle;
        moving.Add(collider);
    }

    private void EndWatch(Collider collider)
    {
        var place = collider.MovingPlace;
        if (place < 0)
            return;
        moving[place] = moving[^1];
        moving[place].MovingPlace = place;
        moving.RemoveAt(moving.Count - 1);
        collider.MovingPlace = -1;
    }

    private void FindContacts(Collider collider)
    {
        ref readonly var shape = ref shapes[collider.Slot];
        var way = Way(collider);
        var body = collider.BodyObject;
        foreach (var slot in grid.Near(SpatialHash.RangeOf(shape.Along(way))))
        {
            var other = colliders[slot]!;
            if (other == collider || !(collider.IsTrigger || other.IsTrigger))
                continue;
            // A pair of moving colliders is tested only once, by the one with the lower index.
            var otherMoves = other.MovingPlace >= 0;
            if (otherMoves && other.MovingPlace < collider.MovingPlace)
                continue;
            var isTouching = shape.Overlaps(shapes[slot]);
            if (!isTouching && !MetOnTheWay(shape, shapes[slot], otherMoves ? way - Way(other) : way))
                continue;
            if (!Layers.Collide(collider.Object.Layer, other.Object.Layer))
                continue;
            if (!TakesPart(other) || !MayMeet(collider, body, other))
                continue;
            // The swept test only begins a contact; an existing one continues only while the shapes overlap.
            if (isTouching || !pairs.ContainsKey(KeyOf(collider, other)))
                Note(collider, other);
        }
    }

    /// <summary>False for colliders of the same body, and for two triggers that both have no body.</summary>
    private static bool MayMeet(Collider collider, SceneObject? body, Collider other)
    {
        var otherBody = other.BodyObject;
        return body == null && otherBody == null ? !collider.IsTrigger || !other.IsTrigger : body != otherBody;
    }

    /// <summary>A collider's displacement since the last step; zero for a teleport.</summary>
    private Vector3 Way(Collider collider)
    {
        var way = shapes[collider.Slot].Middle - collider.LastMiddle;
        var longest = Fastest * Host.Current.Clock.FixedDelta;
        return way.LengthSquared() > longest * longest ? default : way;
    }

    private static bool MetOnTheWay(in CollisionShape shape, in CollisionShape other, Vector3 way)
    {
        var looks = (int)(way.Length() / MathF.Max(shape.Thickness, Thinnest));
        for (var i = 1; i <= looks; i++)
        {
            if (shape.MovedBy(way * -((float)i / (looks + 1))).Overlaps(other))
                return true;
        }

        return false;
    }

    private static (uint, uint) KeyOf(Collider one, Collider other) =>
        one.Shown < other.Shown ? (one.Shown, other.Shown) : (other.Shown, one.Shown);

    private void Note(Collider one, Collider other)
    {
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(pairs, KeyOf(one, other), out var isKnown);
        if (!isKnown)
            pair = new ContactPair(one, other, one.BodyObject, other.BodyObject);
        pair.Step = step;
        present.Add((pair, !isKnown));
    }
}
