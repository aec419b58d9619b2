using Code.ZPSDKControllers;

// The arrows that lead to the next sale hut without walking there.
public sealed partial class UISaleShopScreen
{
    private static readonly Vector3 cameraPlace = new(0, 4.04f, -8.06f);
    private static readonly Vector3 cameraAim = new(0, -1.18f, 0);

    /// <summary>All sale huts, in the order of the arrows.</summary>
    public List<SaleBuilding> shopViewOrder = [];

    public SceneObject UIShopSwapButtons = null!;
    public Label leftShop = null!;
    public Label rightShop = null!;
    public Label currentShopTitle = null!;

    public void NextShop() => Swap(1);

    public void PreviousShop() => Swap(-1);

    private static bool IsOwned(SaleBuilding shop) => shop.segment is { isOwned: true, Object.IsActive: true };

    private void ShowSwapping(SaleBuilding shop)
    {
        currentShopTitle.Text = shop.DisplayName + " Market";
        UIShopSwapButtons.SetActive(false);
        if (!RemoteParameters.useShopSwapping) return;
        BorrowedCamera.Take(this, shop.Transform, cameraPlace, cameraAim);
        if (shopViewOrder.Count(IsOwned) < 2) return;
        UIShopSwapButtons.SetActive(true);
        (leftShop.Text, rightShop.Text) = (Neighbour(-1)?.DisplayName ?? "", Neighbour(1)?.DisplayName ?? "");
    }

    /// <summary>The next owned hut in a direction, round and round.</summary>
    private SaleBuilding? Neighbour(int direction)
    {
        var (count, place) = (shopViewOrder.Count, shopViewOrder.IndexOf(currentShop!));
        for (var step = 1; step < count; step++)
        {
            var shop = shopViewOrder[(((place + (direction * step)) % count) + count) % count];
            if (IsOwned(shop)) return shop;
        }

        return null;
    }

    private void Swap(int direction)
    {
        if (Neighbour(direction) is not { } next) return;
        Show(next);
        if (Player.instance is { } player) player.Teleport(next.playerWarpPos.Position with { Y = player.Transform.Position.Y });
    }
}
