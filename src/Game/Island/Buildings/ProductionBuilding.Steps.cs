/*
 * Fills a producer unit by unit, lets characters empty it hit by hit, and pauses it before the
 * next fill. OnCreated registers it and builds its trigger, and OnStarted opens production.
 * OnFrame then adds units until the producer is full, switches the state to HARVESTING and enables
 * the trigger, whose animation hits call DoHarvest. The hit that takes the last unit leads to
 * BeginCooldown, whose timer calls BeginProduction to start the cycle again. OnFrame works only
 * while state is PRODUCING and allowProduction is true, so code that changes either one must keep
 * both in step.
 */
using Code.ZPSDKControllers;

/// <summary>The production and harvest steps, which pens and fields override.</summary>
public partial class ProductionBuilding
{
    private const float IconHeight = 2;

    /// <summary>The game time at which the last unit was produced.</summary>
    private double lastProduce;

    public virtual void Begin(BaseCharacter user)
    {
        // The user's animation begins right after this.
        if (isHarvestBoosted)
            this.After(0, () => ShowGoldenTool(user));
    }

    public virtual bool AllowBegin(BaseCharacter user) => user.CanHarvest(resourceType) && hasProduct;

    public virtual void SetupTargetPoints() => harvestPoints.Add(defaultHarvestPoint ?? Transform);

    public virtual float GetHarvestSpeed(BaseCharacter user) => user.GetHarvestSpeed(resourceType);

    /// <summary>Applies one harvest hit by a character.</summary>
    public virtual void DoHarvest(BaseCharacter user)
    {
        // A player with a full inventory is turned away before stock or events change. Other
        // characters are not checked here.
        if (user == Player.instance && user.inventory is { isFull: true })
            return;
        if (hasProduct)
        {
            // True only for the first hit on a full producer, so the event fires once per harvest
            // and not once per hit.
            if (currentProduction == maxProduction)
                onBeginHarvest.Invoke();
            // The cap keeps stock from going below zero: a roll of 3 with 2 units left takes 2.
            var amount = Math.Min(Chance.Between(minHarvestYield, maxHarvestYield), currentProduction);
            currentProduction -= amount;
            lastHarvest = Clock.Time;
            FXManager.MakeHarvestParticle(user.Transform.Position);
            if (user == Player.instance)
                SoundManager.PlaySound(SoundManager.SoundEventType.CHOP_TREE);
            user.LookAt(Transform.Position);
            // Called after the stock is reduced, because the model update inside it reads the new
            // fill level.
            OnHarvest(amount);
            if (hasProduct)
                return;
        }

        BeginCooldown();
    }

    public virtual void UpdateModelProduction() => productionAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    public virtual void UpdateModelHarvest() => harvestAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    public virtual void BeginProduction()
    {
        allowProduction = true;
        // A tidal wave may have filled the producer during its cooldown.
        ShowPrompt(state == State.HARVESTING);
        onBeginProduction.Invoke();
        UpdateModelProduction();
    }

    public virtual void OnProduce()
    {
        onProduce.Invoke();
        UpdateModelProduction();
    }

    public virtual void OnProductionComplete() => onProductionComplete.Invoke();

    /// <summary>Gives a harvested amount to the active user.</summary>
    public virtual void OnHarvest(int amount)
    {
        // The boost doubles only what the user receives. A hit of 2 credits 4 but still takes 2
        // from stock.
        var credited = isHarvestBoosted ? amount * 2 : amount;
        // Without a live active user nothing is credited, yet the event and the model update below
        // still run.
        if (action.activeUser.OrNull() is { } user)
        {
            FXManager.MakeResource(resourceType, credited, Transform.Position, user.Transform.Position, IconHeight);
            user.inventory?.AddResource(resourceType, credited);
            if (user is Player)
                HapticUtil.Haptic(HapticKind.LightImpact);
        }

        KyrraSDK.KyrraSDK.OnDidCustomScoreAction();
        onHarvest.Invoke();
        UpdateModelHarvest();
    }

    /// <summary>
    /// Runs from BeginCooldown, so it marks the start of the pause, not its end.
    /// </summary>
    public virtual void OnHarvestComplete()
    {
        ShowPrompt(false);
        KyrraSDK.KyrraSDK.OnDidRewardedAction();
        onHarvestComplete.Invoke();
    }

    public virtual void SetAllowGoldToolSpawn(bool value) => allowGoldenTools = value;

    protected override void OnCreated()
    {
        Register(Object.Add<ActionTrigger>().SetupAnimationHit(DoHarvest).SetupAnimationHitSpeed(GetHarvestSpeed));
        AddGoldenTools();
    }

    protected override void OnStarted()
    {
        // Wood keeps its configured cooldown, while other resources have theirs overwritten here.
        if (resourceType != ResourceManager.Type.WOOD)
            timeToProductionAfterHarvest = GetCooldownTime();
        SetupTargetPoints();
        BeginProduction();
        WorldManager.onTidalWave.Add(ProduceAll);
    }

    protected override void OnFrame()
    {
        if (state != State.PRODUCING || !allowProduction || currentProduction >= maxProduction)
            return;
        // With the defaults, 5 seconds over 10 units gives one unit per 0.5 seconds. At most one
        // unit is added per frame, and the wait restarts from the current time, so slow frames
        // lengthen the fill.
        if (Clock.Time - lastProduce <= timeToMaxProduction / maxProduction)
            return;
        lastProduce = Clock.Time;
        currentProduction++;
        OnProduce();
        if (currentProduction < maxProduction)
            return;
        state = State.HARVESTING;
        ShowPrompt(true);
        OnProductionComplete();
        // OnFrame enables the trigger only at full stock. It then stays enabled through partial
        // harvests until BeginCooldown.
        action.SetActive(true);
    }

    /// <summary>
    /// Undoes the subscriptions and the registration, so that events and FindNearest no longer
    /// reach a destroyed producer.
    /// </summary>
    protected override void OnDestroyed()
    {
        BaseWorldSegment.onSegmentCreated.Remove(CheckUnlock);
        WorldManager.onTidalWave.Remove(ProduceAll);
        objects.Remove(this);
    }

    /// <summary>Registers the producer and sets up its trigger, which stays disabled until there is something to harvest.</summary>
    protected void Register(ActionTrigger trigger)
    {
        objects.Add(this);
        BaseWorldSegment.onSegmentCreated.Add(CheckUnlock);
        action = trigger
            .Setup(CharacterActions.Action.HARVEST, characterHarvestAnimation)
            .SetupAllowBegin(AllowBegin)
            .SetupBeginEnd(Begin, null);
        action.SetActive(false);
        // The prompt is normally hidden at this point, so inactive children are searched as well.
        var icon = UIHarvestPrompt?.GetInChildren<UIInventoryDisplayItem>(includeInactive: true)?.icon;
        if (icon != null)
            icon.Sprite = ResourceManager.GetData(resourceType)?.icon;
    }

    protected void AddGoldenTools()
    {
        if (allowGoldenTools && !RemoteParameters.useUniversalGoldenHarvest)
            Object.Add<GoldenToolSpawner>(s => s.building = this);
    }

    /// <summary>Disables harvesting of the emptied producer and restarts production after a cooldown.</summary>
    protected void BeginCooldown()
    {
        action.SetActive(false);
        ShowPrompt(false);
        state = State.PRODUCING;
        allowProduction = false;
        this.After(timeToProductionAfterHarvest, BeginProduction);
        // Comes last, so that listeners see the producer already in its cooldown state.
        OnHarvestComplete();
    }

    protected void ShowPrompt(bool on) => UIHarvestPrompt.OrNull()?.SetActive(on);

    /// <summary>
    /// Does nothing if the animation is gone or its current data has no golden right-hand tool.
    /// </summary>
    private static void ShowGoldenTool(BaseCharacter user)
    {
        if (user.animation.OrNull() is { currentAnimData.rightHandEquipGolden: { } tool } animation)
            animation.OverrideEquippedObject(tool);
    }

    /// <summary>
    /// The cooldown after a harvest, which grows with the resource tier. It is 0 for producers that hold fewer than 15 units.
    /// </summary>
    private float GetCooldownTime()
    {
        var rank = Math.Clamp(ResourceManager.GetData(resourceType)?.tierDt ?? 0, 0, 1);
        // The integer division counts whole blocks of 15 units: 44 units give 2, so rank 0 waits
        // 30 seconds and rank 1 waits 100.
        return (15 + (35 * rank)) * (maxProduction / 15);
    }
}
