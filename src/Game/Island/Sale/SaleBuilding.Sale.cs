public sealed partial class SaleBuilding
{
    /// <summary>How many times as much a sale pays with the income boost, which counts in each unit's value and again at the sale.</summary>
    internal const float TotalIncomeBoost = ResourceManager.Data.IncomeBoost * SaleIncomeBoost;

    private const float CoinHeight = 2;
    private const float SaleIncomeBoost = 1.5f;

    /// <summary>Raised with the total after the player has been paid for a sale.</summary>
    public readonly EventList<double> onSold = new();

    public bool AllowUse(BaseCharacter user) => user is Player { inventory: { } carried } && FindGoods(carried).Count > 0;

    /// <summary>Sells all carried goods that the hut accepts. The money is credited when the goods' animation ends.</summary>
    public void Begin(BaseCharacter user)
    {
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL_WOOD);
        if (user.inventory is not { } carried)
            return;
        var goods = FindGoods(carried);
        if (goods.Count == 0)
            return;
        var total = goods.Sum(Price);
        var addMoney = Currencies.money.AddLater(total);
        SDKManager.Ads.ShowInterstitial("I_COLLECT");
        carried.ConsumeResources(
            goods.ConvertAll(static item => new Inventory.Consumption(item)),
            Transform.Position,
            playHaptics: true,
            () => Pay(addMoney, total, user)
        );
    }

    private static bool HasMarket(ResourceManager.Type resource) =>
        UISaleShopScreen.shopViewOrder.Exists(market => market.acceptedResources.Contains(resource));

    /// <summary>
    /// The carried goods that the hut buys. From a full bag it also buys goods that have no market yet: the player could not get rid of
    /// them, nor earn the money for their market.
    /// </summary>
    private List<Inventory.Item> FindGoods(Inventory carried) =>
        carried.contents.FindAll(item =>
            item.amount > 0 && (acceptedResources.Contains(item.resource) || (carried.isFull && !HasMarket(item.resource)))
        );

    /// <summary>The price of a stack. Computed in single precision on purpose, to keep the established prices.</summary>
    private static double Price(Inventory.Item item)
    {
        var boost = TimedUpgradeManager.Get("income") is { isActive: true } ? SaleIncomeBoost : 1;
        return (ResourceManager.GetData(item.resource)?.value ?? 0) * item.amount * boost;
    }

    private void Pay(Action addMoney, double total, BaseCharacter user)
    {
        addMoney();
        // A prestige hides the hut's raft before it ends the sale.
        if (!this.IsAlive() || !Object.IsActive || !user.IsAlive())
            return;
        FXManager.MakeAmountCoin(total, Transform.Position, user.Transform, CoinHeight, withExplosion: true);
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL);
        onSold.Invoke(total);
    }
}
