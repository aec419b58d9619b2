/// <summary>A building that produces one resource over time, to be harvested hit by hit.</summary>
public partial class ProductionBuilding : Building
{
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

    /// <summary>Checks whether the resource is newly unlocked, if the created tile is this producer's.</summary>
    public void CheckUnlock(BaseWorldSegment segment)
    {
        if (segment == this.segment)
            ResourceManager.GetData(resourceType)?.CheckForUnlock();
    }
}
