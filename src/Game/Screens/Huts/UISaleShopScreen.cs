/// <summary>The menu that lists a sale hut's price upgrades.</summary>
public sealed partial class UISaleShopScreen : UIHutScreen
{
    public ListRows<UISaleShopUpgrade> items = null!;

    public static UISaleShopScreen? instance => SceneSingleton<UISaleShopScreen>.Current;

    public SaleBuilding? currentShop => building as SaleBuilding;

    /// <summary>Whether opening the screen freezes the player and disables closing.</summary>
    public bool lockPlayer { get; private set; }

    protected override IEnumerable<SceneObject> Hands => items.Shown.Select(static row => row.Helper);

    public void Show(SaleBuilding building)
    {
        var goods = building.acceptedResources.Select(ResourceManager.GetData).OfType<ResourceManager.Data>().ToList();
        Open(building, goods.Count);
        if (lockPlayer)
            Player.instance?.SetFrozen(true);
        items.Clear();
        foreach (var resource in goods)
            items
                .Add(row =>
                {
                    row.building = building;
                    row.resource = resource;
                })
                .Init(resource.upgrade);
        ShowHelp();
        ShowSwapping(building);
    }

    public override void OnClickClose()
    {
        if (!lockPlayer)
            base.OnClickClose();
    }

    /// <summary>Sets <see cref="lockPlayer"/>. Clearing it releases the player immediately.</summary>
    public void LockPlayerOnEnter(bool isLocked)
    {
        if (lockPlayer && !isLocked)
            Player.instance?.SetFrozen(false);
        lockPlayer = isLocked;
    }

    protected override void OnClosing() => BorrowedCamera.GiveBack(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UISaleShopScreen>.Current = this;
    }
}
