using Code.ZPSDKControllers;

/// <summary>A building that produces one resource over time, to be harvested hit by hit. Fields and pens override its steps.</summary>
public class ProductionBuilding : Building
{
    private const float IconHeight = 2;

    private static readonly PerHost<List<ProductionBuilding>> all = new(static () => []);

    public ResourceManager.Type resourceType;
    public CharacterAnimation.Type characterHarvestAnimation;

    /// <summary>The number of units it holds when full.</summary>
    public int maxProduction = 10;

    /// <summary>Seconds of game time from empty to full.</summary>
    public float timeToMaxProduction = 5;

    public int minHarvestYield = 1;
    public int maxHarvestYield = 1;

    /// <summary>Seconds of real time before an emptied producer restarts. Computed at start, except for wood.</summary>
    public float timeToProductionAfterHarvest = 10;

    public Transform? defaultHarvestPoint;
    public bool allowGoldenTools = true;
    public ProductionAnimation? productionAnimation;
    public ProductionAnimation? harvestAnimation;

    /// <summary>The prompt shown while the producer is full.</summary>
    public SceneObject? UIHarvestPrompt;

    public readonly EventList onBeginProduction = new();
    public readonly EventList onProduce = new();
    public readonly EventList onProductionComplete = new();
    public readonly EventList onBeginHarvest = new();
    public readonly EventList onHarvest = new();
    public readonly EventList onHarvestComplete = new();

    /// <summary>The game time at which the last unit was produced.</summary>
    private double lastProduce;

    public enum State
    {
        PRODUCING = 0,
        HARVESTING = 1,
    }

    /// <summary>All registered producers, in order of registration.</summary>
    public static List<ProductionBuilding> objects => all.Value;

    /// <summary>Where characters stand to harvest.</summary>
    public List<Transform> harvestPoints { get; } = [];

    public State state { get; protected set; }

    public ActionTrigger action { get; protected set; } = null!;

    public int currentProduction { get; protected set; }

    /// <summary>False during the cooldown after a harvest.</summary>
    public bool allowProduction { get; protected set; } = true;

    /// <summary>The game time of the last harvest hit.</summary>
    public double lastHarvest { get; private set; }

    public bool hasProduct => currentProduction > 0;

    /// <summary>The fill level, from 0 to 1.</summary>
    public float productionDt => (float)currentProduction / maxProduction;

    public override float unlockCost => ResourceManager.GetData(resourceType)?.unlockValue ?? 0;

    /// <summary>Whether a timed boost doubles the harvest.</summary>
    protected bool isHarvestBoosted =>
        TimedUpgradeManager.Get("harvest_ALL") is { isActive: true }
        || TimedUpgradeManager.Get($"harvest_{resourceType}") is { isActive: true };

    /// <summary>The nearest producer of a resource on an owned tile.</summary>
    /// <param name="target">The position to measure from.</param>
    /// <param name="resource">The resource to look for.</param>
    /// <param name="mustBeHarvestable">Whether the producer must have stock and no character harvesting it.</param>
    /// <param name="ignoreUser">A character to ignore when checking whether the producer is in use.</param>
    public static ProductionBuilding? FindNearest(
        Vector3 target,
        ResourceManager.Type resource,
        bool mustBeHarvestable,
        BaseCharacter? ignoreUser
    )
    {
        var best = default(ProductionBuilding);
        var bestDistance = float.MaxValue;
        foreach (var producer in objects)
        {
            if (producer.resourceType != resource || !producer.Object.IsActive || producer.segment is not { isOwned: true })
                continue;
            if (mustBeHarvestable && (!producer.hasProduct || producer.IsBeingHarvested(ignoreUser)))
                continue;
            var distance = Vector3.DistanceSquared(producer.Transform.Position, target);
            if (distance < bestDistance)
            {
                best = producer;
                bestDistance = distance;
            }
        }

        return best;
    }

    public bool IsBeingHarvested(BaseCharacter? ignoreCharacter = null) =>
        action.activeUser.IsAlive() && action.activeUser != ignoreCharacter;

    public bool IsHarvesting(BaseCharacter character) => action.activeUser == character;

    /// <summary>Checks whether the resource is newly unlocked, if the created tile is this producer's.</summary>
    public void CheckUnlock(BaseWorldSegment segment)
    {
        if (segment == this.segment)
            ResourceManager.GetData(resourceType)?.CheckForUnlock();
    }

    public virtual void SetAllowGoldToolSpawn(bool value) => allowGoldenTools = value;

    public virtual void SetupTargetPoints() => harvestPoints.Add(defaultHarvestPoint ?? Transform);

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

    /// <summary>Fills the producer immediately, regardless of its state.</summary>
    public void ProduceAll()
    {
        action.SetActive(false);
        state = State.PRODUCING;
        currentProduction = Math.Max(currentProduction, maxProduction);
        UpdateModelProduction();
        state = State.HARVESTING;
        OnProductionComplete();
        SetupTargetPoints();
        ShowPrompt(true);
        action.SetActive(true);
    }

    public virtual bool AllowBegin(BaseCharacter user) => user.CanHarvest(resourceType) && hasProduct;

    public virtual void Begin(BaseCharacter user)
    {
        // The user's animation begins right after this.
        if (isHarvestBoosted)
            this.After(0, () => ShowGoldenTool(user));
    }

    public virtual float GetHarvestSpeed(BaseCharacter user) => user.GetHarvestSpeed(resourceType);

    /// <summary>Applies one harvest hit by a character.</summary>
    public virtual void DoHarvest(BaseCharacter user)
    {
        if (user == Player.instance && user.inventory is { isFull: true })
            return;
        if (hasProduct)
        {
            if (currentProduction == maxProduction)
                onBeginHarvest.Invoke();
            var amount = Math.Min(Chance.Between(minHarvestYield, maxHarvestYield), currentProduction);
            currentProduction -= amount;
            lastHarvest = Clock.Time;
            FXManager.MakeHarvestParticle(user.Transform.Position);
            if (user == Player.instance)
                SoundManager.PlaySound(SoundManager.SoundEventType.CHOP_TREE);
            user.LookAt(Transform.Position);
            OnHarvest(amount);
            if (hasProduct)
                return;
        }

        BeginCooldown();
    }

    /// <summary>Gives a harvested amount to the active user.</summary>
    public virtual void OnHarvest(int amount)
    {
        var credited = isHarvestBoosted ? amount * 2 : amount;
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

    public virtual void OnHarvestComplete()
    {
        ShowPrompt(false);
        KyrraSDK.KyrraSDK.OnDidRewardedAction();
        onHarvestComplete.Invoke();
    }

    public virtual void UpdateModelProduction() => productionAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    public virtual void UpdateModelHarvest() => harvestAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    protected override void OnCreated()
    {
        Register(Object.Add<ActionTrigger>().SetupAnimationHit(DoHarvest).SetupAnimationHitSpeed(GetHarvestSpeed));
        AddGoldenTools();
    }

    protected override void OnStarted()
    {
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
        action.SetActive(true);
    }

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
        OnHarvestComplete();
    }

    protected void ShowPrompt(bool on) => UIHarvestPrompt.OrNull()?.SetActive(on);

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
        return (15 + (35 * rank)) * (maxProduction / 15);
    }
}
