/// <summary>Forwards contact events to its tile.</summary>
public sealed class WorldSegmentTrigger : Component
{
    private Collider collider = null!;
    private BaseWorldSegment? segment;

    protected override void OnCreated()
    {
        collider = Get<Collider>()!;
        // Looked up once on creation; if no parent is a tile, contacts are ignored.
        segment = GetInParents<BaseWorldSegment>();
    }

    /// <summary>
    /// The tile gets this object's own collider first and the one that touched it second.
    /// </summary>
    protected override void OnContactEnter(Contact contact) => segment?.OnChildTriggerEnter(collider, (Collider)contact.Other);

    protected override void OnContactLeave(Contact contact) => segment?.OnChildTriggerExit(collider, (Collider)contact.Other);
}
