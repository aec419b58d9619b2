using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Physics;

// Finds the contacts in each physics step and reports them. One of the two colliders must be a trigger, and one must be moving: it has a
// body, or was moved since it was enabled. Static colliders therefore never report each other.
internal sealed partial class PhysicsWorld
{
    /// <summary>Units per second. Faster movement counts as a teleport and touches nothing along its path.</summary>
    private const float TeleportSpeed = 30;

    private readonly List<Collider> moving = [];
    private readonly Dictionary<(uint, uint), ContactPair> pairs = [];
    private readonly List<ContactPair> endedContacts = [];
    private readonly List<(ContactPair Pair, bool IsNew)> activeContacts = [];
    private int stepNumber;

    public void OnPhysics()
    {
        Refresh();
        stepNumber++;
        foreach (var collider in moving)
        {
            if (IsActive(collider))
                FindContacts(collider);
        }

        foreach (var collider in moving)
            collider.LastCenter = shapes[collider.Slot].Center;
        foreach (var (key, pair) in pairs)
        {
            if (pair.Step == stepNumber)
                continue;
            endedContacts.Add(pair);
            pairs.Remove(key);
        }

        DispatchContacts();
    }

    /// <summary>Makes a component the body of its object. The colliders on and below it count as moving even at rest.</summary>
    public void BeginBody(Component body)
    {
        body.Object.Body = body;
        foreach (var collider in body.GetAllInChildren<Collider>())
        {
            if (collider.Slot >= 0)
                MarkMoving(collider);
        }
    }

    public void EndBody(Component body)
    {
        if (body.Object.Body == body)
            body.Object.Body = null;
    }

    private void StartTracking(Collider collider)
    {
        collider.MovingIndex = -1;
        if (collider.BodyObject != null)
            MarkMoving(collider);
    }

    private void MarkMoving(Collider collider)
    {
        if (collider.MovingIndex >= 0)
            return;
        collider.MovingIndex = moving.Count;
        collider.LastCenter = shapes[collider.Slot].Center;
        moving.Add(collider);
    }

    private void StopTracking(Collider collider)
    {
        var index = collider.MovingIndex;
        if (index < 0)
            return;
        moving[index] = moving[^1];
        moving[index].MovingIndex = index;
        moving.RemoveAt(moving.Count - 1);
        collider.MovingIndex = -1;
    }

    private void FindContacts(Collider collider)
    {
        ref readonly var shape = ref shapes[collider.Slot];
        var displacement = DisplacementOf(collider);
        var body = collider.BodyObject;
        foreach (var slot in grid.Query(SpatialHash.RangeOf(shape.Swept(displacement))))
        {
            var other = colliders[slot]!;
            if (other == collider || !(collider.IsTrigger || other.IsTrigger))
                continue;
            // A pair of moving colliders is tested only once, by the one with the lower index.
            var otherMoves = other.MovingIndex >= 0;
            if (otherMoves && other.MovingIndex < collider.MovingIndex)
                continue;
            var isTouching = shape.Overlaps(shapes[slot]);
            if (!isTouching && !OverlapsDuringSweep(shape, shapes[slot], otherMoves ? displacement - DisplacementOf(other) : displacement))
                continue;
            if (!Layers.Collide(collider.Object.Layer, other.Object.Layer))
                continue;
            if (!IsActive(other) || !CanTouch(collider, body, other))
                continue;
            // The swept test only begins a contact; an existing one continues only while the shapes overlap.
            if (isTouching || !pairs.ContainsKey(KeyOf(collider, other)))
                RecordContact(collider, other);
        }
    }

    private static bool IsActive(Collider collider) => collider.CanReceiveCallbacks(Host.Current.Clock.Frame);

    /// <summary>False for colliders of the same body, and for two triggers that both have no body.</summary>
    private static bool CanTouch(Collider collider, SceneObject? body, Collider other)
    {
        var otherBody = other.BodyObject;
        return body == null && otherBody == null ? !collider.IsTrigger || !other.IsTrigger : body != otherBody;
    }

    /// <summary>A collider's displacement since the last step; zero for a teleport.</summary>
    private Vector3 DisplacementOf(Collider collider)
    {
        var displacement = shapes[collider.Slot].Center - collider.LastCenter;
        var longest = TeleportSpeed * Host.Current.Clock.FixedDelta;
        return displacement.LengthSquared() > longest * longest ? default : displacement;
    }

    private static bool OverlapsDuringSweep(in CollisionShape shape, in CollisionShape other, Vector3 displacement)
    {
        var samples = (int)(displacement.Length() / MathF.Max(shape.MinHalfExtent, MinSweepStep));
        for (var i = 1; i <= samples; i++)
        {
            if (shape.MovedBy(displacement * -((float)i / (samples + 1))).Overlaps(other))
                return true;
        }

        return false;
    }

    private void RecordContact(Collider one, Collider other)
    {
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(pairs, KeyOf(one, other), out var isKnown);
        if (!isKnown)
            pair = new ContactPair(one, other, one.BodyObject, other.BodyObject);
        pair.Step = stepNumber;
        activeContacts.Add((pair, !isKnown));
    }

    private static (uint, uint) KeyOf(Collider one, Collider other) =>
        one.ActivationId < other.ActivationId ? (one.ActivationId, other.ActivationId) : (other.ActivationId, one.ActivationId);

    /// <summary>
    /// Notifies both sides: the components on the collider's object, then those on its body's object. Ended contacts come first, then new and
    /// continuing ones.
    /// </summary>
    private void DispatchContacts()
    {
        foreach (var pair in endedContacts)
            NotifyPair(pair, ContactPhase.Leave);
        foreach (var (pair, isNew) in activeContacts)
        {
            // An earlier listener may have disabled one of the colliders.
            if (pair.One.Slot >= 0 && pair.Other.Slot >= 0)
                NotifyPair(pair, isNew ? ContactPhase.Enter : ContactPhase.Stay);
            else if (isNew)
                pairs.Remove(KeyOf(pair.One, pair.Other));
        }

        endedContacts.Clear();
        activeContacts.Clear();
    }

    private static void NotifyPair(in ContactPair pair, ContactPhase phase)
    {
        NotifySide(pair.One, pair.BodyOfOne, new Contact(pair.One, pair.Other), phase);
        NotifySide(pair.Other, pair.BodyOfOther, new Contact(pair.Other, pair.One), phase);
    }

    private static void NotifySide(Collider own, SceneObject? body, in Contact contact, ContactPhase phase)
    {
        NotifyObject(own.Object, contact, phase);
        if (body != null && body != own.Object)
            NotifyObject(body, contact, phase);
    }

    private static void NotifyObject(SceneObject listener, in Contact contact, ContactPhase phase)
    {
        var wanted = phase == ContactPhase.Stay ? CallbackKinds.ContactStay : CallbackKinds.Contacts;
        var components = listener.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if ((component.Callbacks & wanted) != 0 && ShouldNotify(component, phase))
                NotifyComponent(component, contact, phase);
        }
    }

    private static bool ShouldNotify(Component component, ContactPhase phase) =>
        phase == ContactPhase.Leave
            ? component.State.HasReceivedContact && !component.IsDestroyed
            : component.CanReceiveCallbacks(Host.Current.Clock.Frame);

    private static void NotifyComponent(Component component, in Contact contact, ContactPhase phase)
    {
        component.State.HasReceivedContact = true;
        try
        {
            if (phase == ContactPhase.Enter)
                component.OnContactEnter(contact);
            else if (phase == ContactPhase.Stay)
                component.OnContactStay(contact);
            else
                component.OnContactLeave(contact);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, component);
        }
    }

    private enum ContactPhase
    {
        Enter,
        Stay,
        Leave,
    }
}
