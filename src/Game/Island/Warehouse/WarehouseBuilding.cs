/// <summary>A hut that hires animal helpers and stores what they harvest.</summary>
public sealed partial class WarehouseBuilding : StockHut
{
    /// <summary>Hours of offline time needed to fill a collection from empty.</summary>
    public const float offlineHoursToFullCapacity = 4;

    private static readonly PerHost<List<WarehouseBuilding>> all = new(static () => []);

    public List<Collection> collections = [];
    public Template helperTemplate = null!;

    /// <summary>Where a new helper appears.</summary>
    public Transform spawnPoint = null!;

    /// <summary>Where helpers bring their load.</summary>
    public Transform collectionPoint = null!;

    public ActionTrigger collectAction = null!;

    /// <summary>Shown while a new helper can be hired.</summary>
    public SceneObject? npcAffordablePrompt;

    /// <summary>Raised when a helper makes a delivery.</summary>
    public readonly EventList onHelperDeposit = new();

    /// <summary>Raised when the player starts collecting the stock.</summary>
    public readonly EventList onPlayerCollect = new();

    /// <summary>Whether the tutorial's helper has been hired.</summary>
    public bool isHelperOnboardingComplete;

    /// <summary>All existing warehouses.</summary>
    public static List<WarehouseBuilding> objects => all.Value;

    public int totalInventoryCount => inventory.totalItems;

    protected override string StorageKeyPrefix => "warehouse-";

    protected override UIHutScreen? Menu => UIWarehouseScreen.instance;

    public override void RefreshWorldUI()
    {
        var canHire = collections.Exists(static collection => collection.CanHire);
        npcAffordablePrompt.OrNull()?.SetActive(canHire);
        affordablePrompt.OrNull()?.SetActive(canHire || collections.Exists(static collection => collection.CanUpgrade));
    }

    public override void OnOfflineEarnings(double hours)
    {
        foreach (var collection in collections)
        {
            if (collection.isUnlocked)
                collection.ProduceOffline((float)hours);
        }
    }

    public bool IsOurHelper(Helper helper) => collections.Exists(collection => collection.spawnedHelpers.Contains(helper));

    /// <summary>Clears the stock and resets all collections on a prestige.</summary>
    public void ResetWarehouseProgress()
    {
        inventory.Clear();
        collections.ForEach(static collection => collection.ResetCollection());
    }

    protected override void ShowMenu() => UIWarehouseScreen.instance?.Show(this);

    protected override void InitializeGoods() => collections.ForEach(collection => collection.Init(this));

    protected override void OnCreated()
    {
        type = Type.WAREHOUSE;
        objects.Add(this);
        base.OnCreated();
        collectAction = Object.Add<ActionTrigger>().SetupAllowUse(AllowUseCollect).SetupBeginEnd(BeginCollect, null);
        originalMat = hutMesh.OrNull()?.Material;
        PrestigeManager.onPrestige.Add(ResetWarehouseProgress);
    }

    protected override void OnFrame()
    {
        if (Player.instance is not { } player)
            return;
        if (collectAction.activeUser == player && totalInventoryCount > 0)
            HandOut(player);
        collections.ForEach(static collection => collection.ResumeDepositsIfNotFull());
        UpdateTransparency(player.Transform.Position);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        objects.Remove(this);
        PrestigeManager.onPrestige.Remove(ResetWarehouseProgress);
        collections.ForEach(static collection => collection.Unsubscribe());
    }
}
