/// <summary>A quest item that the player collects by walking into it.</summary>
public sealed class QuestCollectItem : Component
{
    public QuestHelperCollectItems questHelper = null!;

    /// <summary>Raised when the item's quest is assigned.</summary>
    public readonly EventList onCollectable = new();

    public bool collected;

    public void OnCollect()
    {
        // An item may be in the world before its quest is assigned.
        if (collected || !questHelper.IsAlive())
            return;
        collected = questHelper.OnCollected(Object);
        if (collected)
            FXManager.MakeHarvestParticle(Transform.Position);
    }

    protected override void OnCreated()
    {
        Object.Layer = Layers.Of("World");
        Object.Add<FreeBody>(static body => body.IsKinematic = true);
        Object.Add<CircleCollider>(static zone => zone.IsTrigger = true);
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (contact.Object.GetInParents<Player>() != null)
            OnCollect();
    }
}
