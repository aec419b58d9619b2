using Code.ZPSDKControllers;

/// <summary>Starts, counts down and ends the timed boosts.</summary>
public sealed partial class TimedUpgradeManager : Component
{
    private const float SpeedBonus = 0.5f;
    private const double MaxHarvestBoostSeconds = 300;

    /// <summary>The boosts defined by the scene, plus a harvest boost for each resource that is added on creation.</summary>
    public List<TimedUpgrade> upgrades = [];

    private double lastTick;

    public static TimedUpgradeManager? instance => SceneSingleton<TimedUpgradeManager>.Find();

    public static TimedUpgrade? Get(string id)
    {
        if (instance is not { } manager)
            return null;
        foreach (var boost in manager.upgrades)
        {
            if (boost.id == id)
                return boost;
        }

        return null;
    }

    /// <summary>Starts a boost, or extends a running one.</summary>
    public TimedUpgrade? Add(string id, double seconds, bool permanent)
    {
        if (Get(id) is not { } boost)
            return null;
        var isNew = !boost.isActive;
        boost.StartOrExtend(seconds, permanent);
        if (isNew)
            AddUIItem(boost);
        boost.onValueChanged.Invoke();
        Save();
        return boost;
    }

    /// <summary>Ends the boosts whose time is up.</summary>
    public void ClearExpired()
    {
        foreach (var boost in upgrades)
        {
            if (!boost.isActive || boost.isPermament || boost.remainingTime > 0)
                continue;
            boost.isActive = false;
            boost.onExpire.Invoke();
            RemoveUIItem(boost);
        }

        Save();
    }

    protected override void OnCreated()
    {
        SceneSingleton<TimedUpgradeManager>.Current = this;
        AddHarvestBoosts();
        if (Get("speed") is { } speed)
        {
            speed.onBegin.Add(static () => Player.instance?.activeSpeedBoosts.Add(SpeedBonus));
            speed.onExpire.Add(static () => Player.instance?.activeSpeedBoosts.Remove(SpeedBonus));
        }

        if (Get("income") is { } income)
        {
            income.onBegin.Add(static () => ShowIncomeEffect(true));
            income.onExpire.Add(static () => ShowIncomeEffect(false));
        }

        doubleIncomeButton.OrNull()?.SetActive(!RemoteParameters.useInWorldDoubleBar);
        goldenToolButton.OrNull()?.SetActive(RemoteParameters.useUniversalGoldenHarvest);
        Load();
        ClearExpired();
        RebuildUI();
    }

    /// <summary>Reapplies the boosts restored from the save, after all other components have started.</summary>
    protected override void OnStarted()
    {
        var running = upgrades.FindAll(static boost => boost.isActive);
        this.After(0, () => running.ForEach(static boost => boost.onBegin.Invoke()));
    }

    protected override void OnFrame()
    {
        if (Clock.Time - lastTick <= 1)
            return;
        lastTick = Clock.Time;
        if (!GameManager.isMinigameActive)
            upgrades.ForEach(static boost => boost.remainingTime--);
        ClearExpired();
        foreach (var boost in upgrades)
        {
            if (boost.isActive)
                boost.onValueChanged.Invoke();
        }

        RefreshUIOffers();
    }

    private static void ShowIncomeEffect(bool on) => Player.instance?.doubleIncomePFX.OrNull()?.SetActive(on);

    private void AddHarvestBoosts()
    {
        var harvestOfAll = Get("harvest_ALL");
        foreach (var type in Enum.GetValues<ResourceManager.Type>())
        {
            var resource = ResourceManager.GetData(type);
            upgrades.Add(
                new TimedUpgrade
                {
                    id = $"harvest_{type}",
                    affectDescription = $"x2 {resource?.name} Harvest",
                    maxSeconds = MaxHarvestBoostSeconds,
                    icon = resource?.icon,
                    Broader = harvestOfAll,
                }
            );
        }
    }
}
