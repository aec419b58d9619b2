using Code.ZPSDKControllers;

// The arrow buttons that teleport the player to the previous or next sale hut.
public sealed partial class UISaleShopScreen
{
    private static readonly Vector3 cameraOffset = new(0, 4.04f, -8.06f);
    private static readonly Vector3 cameraLookOffset = new(0, -1.18f, 0);

    public SceneObject UIShopSwapButtons = null!;
    public Label leftShop = null!;
    public Label rightShop = null!;
    public Label currentShopTitle = null!;

    /// <summary>The owned sale huts of the raft, in the order in which they can be bought.</summary>
    public static List<SaleBuilding> shopViewOrder =>
        [
            .. BaseWorldSegment
                .objects.Where(static tile => tile.isOwned)
                .OrderBy(static tile => tile.unlockID)
                .Select(static tile => tile.building)
                .OfType<SaleBuilding>(),
        ];

    public void NextShop() => Swap(1);

    public void PreviousShop() => Swap(-1);

    private void ShowSwapping(SaleBuilding shop)
    {
        currentShopTitle.Text = shop.DisplayName + " Market";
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

    /// <summary>The next hut in a direction, wrapping around.</summary>
    private SaleBuilding Neighbour(int direction)
    {
        var shops = shopViewOrder;
        return shops[(shops.IndexOf(currentShop!) + direction + shops.Count) % shops.Count];
    }

    private void Swap(int direction)
    {
        var next = Neighbour(direction);
        Show(next);
        if (Player.instance is { } player)
            player.Teleport(next.playerWarpPos.Position with { Y = player.GroundPosition.Y });
    }
}
