/// <summary>Makes one resource over time, to be harvested hit by hit.</summary>
public partial class ProductionBuilding : Building
{
    private static readonly PerHost<List<ProductionBuilding>> all = new(static () => []);

    public ResourceManager.Type resourceType;
    public CharacterAnimation.Type characterHarvestAnimation;
    public int maxProduction = 10;
    public float timeToMaxProduction = 5;
    public int minHarvestYield = 1;
    public int maxHarvestYield = 1;
    public float timeToProductionAfterHarvest = 10;
    public Transform? defaultHarvestPoint;
    public bool allowGoldenTools = true;
    public ProductionAnimation? productionAnimation;
    public ProductionAnimation? harvestAnimation;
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

    /// <summary>The live producers, in the order they came.</summary>
    public static List<ProductionBuilding> objects => all.Value;

    /// <summary>Where characters stand to harvest.</summary>
    public List<Transform> harvestPoints { get; } = [];

    public State state { get; protected set; }

    public ActionTrigger action { get; protected set; } = null!;

    public int currentProduction { get; protected set; }

    public bool allowProduction { get; protected set; } = true;

    public bool hasProduct => currentProduction > 0;

    /// <summary>How full it is, from 0 to 1.</summary>
    public float productionDt => (float)currentProduction / maxProduction;

    public override float unlockCost => ResourceManager.GetData(resourceType)?.unlockValue ?? 0;

    /// <summary>The nearest producer of a resource on an owned tile.</summary>
    public static ProductionBuilding? FindNearest(
        Vector3 target, ResourceManager.Type resource, bool mustBeHarvestable, BaseCharacter? ignoreUser) => null; // TODO

    public bool IsBeingHarvested(BaseCharacter? ignoreCharacter = null) =>
        action.activeUser.IsAlive() && action.activeUser != ignoreCharacter;

    public bool IsHarvesting(BaseCharacter character) => action.activeUser == character;

    /// <summary>Fills it at once.</summary>
    public void ProduceAll() { } // TODO

    public void CheckUnlock(BaseWorldSegment segment) { } // TODO
}
