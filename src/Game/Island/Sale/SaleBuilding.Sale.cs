public sealed partial class SaleBuilding
{
    private const float CoinHeight = 2;

    /// <summary>What the boost adds once more at the counter, beside its part in the value.</summary>
    private const float IncomeBoost = 1.5f;

    /// <summary>The player has paid for goods; hears for how much.</summary>
    public readonly EventList<double> onSold = new();

    public bool AllowUse(BaseCharacter user) =>
        user is Player { inventory: { } carried } && acceptedResources.Exists(resource => carried.GetResource(resource) > 0);

    /// <summary>Sells everything that the hut accepts. The money comes when the goods have arrived.</summary>
    public void Begin(BaseCharacter user)
    {
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL_WOOD);
        if (user.inventory is not { } carried)
            return;
        var goods = carried.contents.FindAll(item => item.amount > 0 && acceptedResources.Contains(item.resource));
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

    /// <summary>Reckoned in single precision, as prices have always been.</summary>
    private static double Price(Inventory.Item item)
    {
        var boost = TimedUpgradeManager.Get("income") is { isActive: true } ? IncomeBoost : 1;
        return (ResourceManager.GetData(item.resource)?.value ?? 0) * item.amount * boost;
    }

    private void Pay(Action addMoney, double total, BaseCharacter user)
    {
        addMoney();
        if (!this.IsAlive() || !user.IsAlive())
            return;
        FXManager.MakeAmountCoin(total, Transform.Position, user.Transform, CoinHeight, withExplosion: true);
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL);
        onSold.Invoke(total);
    }
}
