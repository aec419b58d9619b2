/// <summary>Bites a tile until it is driven away, or the tile breaks.</summary>
public sealed class Shark : Component
{
    private const float FullHealth = 100;
    private const float DamagePerHit = 10;

    /// <summary>The reward for killing the shark, as a fraction of <see cref="ResourceManager.highestResourceUnlockValue"/>.</summary>
    private const float RewardFraction = 0.25f;

    private const float CoinHeight = 2;

    /// <summary>The death effect, detached from the shark so that it outlives it.</summary>
    public SceneObject deathParticle = null!;

    /// <summary>Where hit effects appear.</summary>
    public Transform hitPoint = null!;

    public Sprite? locationMarkerIcon;
    public Color locationMarkerColor;

    /// <summary>The tutorial's shark never breaks the tile.</summary>
    public bool isOnboarding;

    public float timeToBreakSegment = 15;

    /// <summary>Seconds that it has been biting.</summary>
    public float timer;

    public Health health = null!;
    public UILocationMarker? marker;

    [SetAtRuntime]
    public ActionTrigger action = null!;

    [SetAtRuntime]
    public BaseWorldSegment target = null!;
    public bool isBeingAttacked;

    private AudioSource? sharkSound;

    public Shark Setup(BaseWorldSegment target)
    {
        this.target = target;
        target.SetActionsUseable(false);
        health.Setup(FullHealth, OnDeath);
        action = Object
            .Add<ActionTrigger>()
            .Setup(CharacterActions.Action.ATTACK, CharacterAnimation.Type.ATTACK_ENEMY)
            .SetupBeginEnd(Begin, End)
            .SetupAnimationHit(TakeDamage);
        marker = UILocationMarkers.AddMarker(Transform, "Shark Attack!", locationMarkerIcon, locationMarkerColor);
        return this;
    }

    public void Begin(BaseCharacter character)
    {
        isBeingAttacked = true;
        character.LookAt(Transform.Position);
    }

    public void End(BaseCharacter character) => isBeingAttacked = false;

    public void TakeDamage(BaseCharacter character)
    {
        health.TakeDamage(DamagePerHit);
        FXManager.MakeHarvestParticle(hitPoint.Position);
        FXManager.MakeDamageNumber(DamagePerHit, hitPoint.Position + Vector3.UnitY);
        HapticUtil.Haptic(HapticKind.MediumImpact);
        SoundManager.PlaySound(SoundManager.SoundEventType.HIT_SHARK);
    }

    /// <summary>Ends the attack, and rewards the player if the shark was killed.</summary>
    public void OnDeath()
    {
        // Detach the effect first, since the shark's children are destroyed with it.
        if (health.isDead)
            deathParticle.Transform.SetParent(null);
        Leave();
        if (!health.isDead)
            return;
        deathParticle.SetActive(true);
        SoundManager.PlaySound(SoundManager.SoundEventType.SHARK_POOF);
        var reward = ResourceManager.highestResourceUnlockValue * RewardFraction;
        Currencies.money.Add(reward);
        if (Player.instance is { } player)
            FXManager.MakeAmountCoin(reward, Transform.Position, player.Transform, CoinHeight, withExplosion: true);
    }

    protected override void OnCreated()
    {
        GetInChildren<Animator>()?.Play("Much/Peck");
        UIHudScreen.instance?.SetSharkAttack(true);
        // End the attack on a prestige: breaking a tile of the old raft would mark it as owned.
        PrestigeManager.onPrestige.Add(Leave);
    }

    protected override void OnFrame()
    {
        // During a mini-game the player could not defend the tile.
        if (isBeingAttacked || GameManager.isMinigameActive)
        {
            if (sharkSound is { IsPlaying: true })
                sharkSound.Pause();
            return;
        }

        sharkSound ??= SoundManager.CreateLoopingSound(SoundManager.SoundEventType.SHARK_BITE);
        if (sharkSound is { IsPlaying: false })
            sharkSound.Play();
        if (isOnboarding)
            return;
        timer += Clock.Delta;
        if (timer < timeToBreakSegment)
            return;
        OnDeath();
        FXManager.MakeWaterSplash(target.Transform.Position);
        target.SetState(BaseWorldSegment.State.BROKEN, notInitialLoad: true);
        target.Save();
    }

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(Leave);

    private void Leave()
    {
        target.SetActionsUseable(true);
        action.SetActive(false);
        Scenes.Destroy(marker?.Object);
        Scenes.Destroy(Object);
        UIHudScreen.instance?.SetSharkAttack(false);
        Scenes.Destroy(sharkSound?.Object);
    }
}
