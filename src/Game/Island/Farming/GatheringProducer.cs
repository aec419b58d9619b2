/// <summary>A producer that is harvested by walking through it; characters move more slowly inside.</summary>
public abstract class GatheringProducer : ProductionBuilding
{
    private const float GatheringSpeedFactor = 0.75f;

    /// <summary>The factor from which subclasses compute the pickup distance.</summary>
    public float harvestRadius = 0.5f;

    public override void Begin(BaseCharacter user)
    {
        user.speedModifier = GatheringSpeedFactor;
        base.Begin(user);
    }

    public void End(BaseCharacter user) => user.speedModifier = 1;

    protected override void OnCreated() => Register(Object.Add<ActionTrigger>().SetupBeginEnd(null, End));

    protected override void OnFrame()
    {
        base.OnFrame();
        if (state == State.HARVESTING && action.activeUser.OrNull() is { } user && !(user is Player && user.inventory is { isFull: true }))
            Gather(user);
    }

    /// <summary>Collects the items within a character's reach.</summary>
    protected abstract void Gather(BaseCharacter user);

    /// <summary>Moves one unit from the producer to the character and plays the pickup effects.</summary>
    protected void CollectItem(BaseCharacter user, Transform item, float animationSpeed)
    {
        currentProduction--;
        harvestPoints.Remove(item);
        user.inventory?.AddResource(resourceType, 1);
        user.animation.OrNull()?.ForcePlayHitAnimation(characterHarvestAnimation, animationSpeed, overrideCurrentForce: false);
        FXManager.MakeHarvestParticle(item.Position);
        if (user is Player)
            SoundManager.PlaySound(SoundManager.SoundEventType.HARVEST);
        if (!hasProduct)
            BeginCooldown();
    }
}
