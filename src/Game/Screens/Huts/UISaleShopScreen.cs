/*
 * Lists the resources that a sale hut accepts, one upgrade row for each. Show is the entry point:
 * it opens the screen, rebuilds the rows, then prepares the swap controls and a borrowed camera if
 * RemoteParameters.useShopSwapping is on. The arrow handlers find a neighbour in shopViewOrder
 * relative to the current building, call Show again for it and then move the player there.
 * LockPlayerOnEnter must be called before Show for the freeze to take effect on opening.
 */
using Code.ZPSDKControllers;

/// <summary>
/// The menu that lists a sale hut's price upgrades. Its arrow buttons teleport the player to the previous or next hut.
/// </summary>
public sealed class UISaleShopScreen : UIHutScreen
{
    private static readonly Vector3 cameraOffset = new(0, 4.04f, -8.06f);
    private static readonly Vector3 cameraLookOffset = new(0, -1.18f, 0);

    public ListRows<UISaleShopUpgrade> items = null!;
    public SceneObject UIShopSwapButtons = null!;
    public Label leftShop = null!;
    public Label rightShop = null!;
    public Label currentShopTitle = null!;

    public static UISaleShopScreen? instance => SceneSingleton<UISaleShopScreen>.Current;

    /// <summary>The owned sale huts of the raft, in the order in which they can be bought.</summary>
    public static List<SaleBuilding> shopViewOrder =>
        [
            .. BaseWorldSegment
                .objects.Where(static tile => tile.isOwned)
                .OrderBy(static tile => tile.unlockID)
                .Select(static tile => tile.building)
                .OfType<SaleBuilding>(),
        ];

    public SaleBuilding? currentShop => building as SaleBuilding;

    /// <summary>Whether opening the screen freezes the player and disables closing.</summary>
    public bool lockPlayer { get; private set; }

    protected override IEnumerable<SceneObject> Hands => items.Shown.Select(static row => row.Helper);

    public void Show(SaleBuilding building)
    {
        // Resources without data are dropped here, so the count given to Open equals the number of
        // rows added below.
        var goods = building.acceptedResources.Select(ResourceManager.GetData).OfType<ResourceManager.Data>().ToList();
        Open(building, goods.Count);
        if (lockPlayer)
            Player.instance?.SetFrozen(true);
        items.Clear();
        foreach (var resource in goods)
            items
                .Add(row =>
                {
                    // Both fields must be set before Init, because Init calls Refresh, which reads
                    // the resource.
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
        // Only a change from locked to unlocked releases the player; locking freezes nothing until
        // the next Show.
        if (lockPlayer && !isLocked)
            Player.instance?.SetFrozen(false);
        lockPlayer = isLocked;
    }

    public void NextShop() => Swap(1);

    public void PreviousShop() => Swap(-1);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UISaleShopScreen>.Current = this;
    }

    protected override void OnClosing() => BorrowedCamera.GiveBack(this);

    private void ShowSwapping(SaleBuilding shop)
    {
        currentShopTitle.Text = shop.DisplayName + " Market";
        // Hidden first, so that both early returns below leave no arrows from an earlier hut.
        UIShopSwapButtons.SetActive(false);
        if (!RemoteParameters.useShopSwapping)
            return;
        BorrowedCamera.Take(this, shop.Transform, cameraOffset, cameraLookOffset);
        if (shopViewOrder.Count < 2)
            return;
        UIShopSwapButtons.SetActive(true);
        leftShop.Text = Neighbour(-1).DisplayName;
        rightShop.Text = Neighbour(1).DisplayName;
    }

    private void Swap(int direction)
    {
        var next = Neighbour(direction);
        Show(next);
        // Keeps the player's own ground height and takes only X and Z from the hut's warp
        // position.
        if (Player.instance is { } player)
            player.Teleport(next.playerWarpPos.Position with { Y = player.GroundPosition.Y });
    }

    /// <summary>The next hut in a direction, wrapping around.</summary>
    private SaleBuilding Neighbour(int direction)
    {
        var shops = shopViewOrder;
        // Adding Count keeps the index from going negative: with 3 huts, going back from index 0
        // gives (0 - 1 + 3) % 3 = 2. The list must not be empty, since the modulo would divide by
        // zero.
        return shops[(shops.IndexOf(currentShop!) + direction + shops.Count) % shops.Count];
    }
}
