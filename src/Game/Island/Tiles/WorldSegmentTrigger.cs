/// <summary>Tells its tile what touches it.</summary>
public sealed class WorldSegmentTrigger : Component
{
    private BaseWorldSegment? segment;

    protected override void OnCreated() => segment = GetInParents<BaseWorldSegment>();

    protected override void OnContactEnter(Contact contact) => segment?.OnChildTriggerEnter((Collider)contact.Own, (Collider)contact.Other);

    protected override void OnContactLeave(Contact contact) => segment?.OnChildTriggerExit((Collider)contact.Own, (Collider)contact.Other);
}
