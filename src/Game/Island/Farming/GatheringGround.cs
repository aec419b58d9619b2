/// <summary>A producer that is harvested by walking about in it, which is slower than walking elsewhere.</summary>
public abstract class GatheringGround : ProductionBuilding
{
    private const float WadingSpeed = 0.75f;

    /// <summary>How far a character reaches, as a factor.</summary>
    public float harvestRadius = 0.5f;

    public override void Begin(BaseCharacter user)
    {
        user.speedModifier = WadingSpeed;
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

    /// <summary>Lets a character take what lies within its reach.</summary>
    protected abstract void Gather(BaseCharacter user);

    /// <summary>Books one unit that the character took from the ground.</summary>
    protected void Take(BaseCharacter user, Transform item, float strokeSpeed)
    {
        currentProduction--;
        harvestPoints.Remove(item);
        user.inventory?.AddResource(resourceType, 1);
        user.animation.OrNull()?.ForcePlayHitAnimation(characterHarvestAnimation, strokeSpeed, overrideCurrentForce: false);
        FXManager.MakeHarvestParticle(item.Position);
        if (user is Player)
            SoundManager.PlaySound(SoundManager.SoundEventType.HARVEST);
        if (!hasProduct)
            Rest();
    }
}
