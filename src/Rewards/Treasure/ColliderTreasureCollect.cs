/*
 * Enlarges the fitted collider by half before the base setup, then collects the chest on contact
 * unless the canCollect predicate refuses the touching object.
 */
namespace KyrraSDK;

/// <summary>A chest that is collected by walking into it.</summary>
public sealed class ColliderTreasureCollect : BaseTreasureCollect
{
    private const float TriggerScale = 1.5f;

    public override void OnSpawned()
    {
        Get<BoxCollider>()!.Size *= TriggerScale;
        base.OnSpawned();
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (TreasureSettings.instance?.canCollect?.Invoke(contact.Object) ?? true)
            OnCollect();
    }
}
