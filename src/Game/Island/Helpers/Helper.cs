/// <summary>A hired animal that harvests one resource for a warehouse.</summary>
public sealed partial class Helper : BaseCharacter
{
    private static readonly PerHost<List<Helper>> all = new(static () => []);

    public WalkAgent agent = null!;
    public WarehouseBuilding home = null!;
    public WarehouseBuilding.Collection collection = null!;

    /// <summary>Shown while the warehouse has no room for its load.</summary>
    public SceneObject fullUIPrompt = null!;

    public Job? currentJob;
    public float harvestSpeed = 0.8f;
    public bool debug = true;

    public static List<Helper> helpers => all.Value;

    public override float GetHarvestSpeed(ResourceManager.Type resource) => harvestSpeed;

    public override bool CanHarvest(ResourceManager.Type resource) => collection.resource == resource;

    public void SetJob(Job job) => currentJob = job;
}
