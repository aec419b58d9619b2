/// <summary>Employs animal helpers and stores what they bring.</summary>
public sealed partial class WarehouseBuilding : Building
{
    /// <summary>Hours away that fill a collection.</summary>
    public const float offlineHoursToFullCapacity = 4;

    private static readonly PerHost<List<WarehouseBuilding>> all = new(static () => []);

    public List<Collection> collections = [];
    public Template helperTemplate = null!;
    public Transform spawnPoint = null!;
    public Transform collectionPoint = null!;
    public UIInventoryDisplay? inventoryDisplay;
    public SimpleOfflineEarnings offlineEarnings = null!;
    public ActionTrigger collectAction = null!;
    public Inventory inventory = null!;
    public SceneObject affordablePrompt = null!;
    public SceneObject npcAffordablePrompt = null!;
    public MeshRenderer hutMesh = null!;
    public Material transparentMaterial = null!;
    public readonly EventList onHelperDeposit = new();
    public readonly EventList onPlayerCollect = new();
    public bool isHelperOnboardingComplete;

    public static List<WarehouseBuilding> objects => all.Value;

    public int totalInventoryCount => inventory.totalItems;

    public void RefreshWorldUI() { } // TODO

    public void OnOfflineEarnings(double hours) { } // TODO

    public bool AllowUseCollect(BaseCharacter user) => user is Player;

    public void BeginCollect(BaseCharacter user) => onPlayerCollect.Invoke();

    public bool IsOurHelper(Helper helper) => collections.Exists(collection => collection.spawnedHelpers.Contains(helper));

    public void ResetWarehouseProgress() { } // TODO
}
