/// <summary>The shop that offers each timed boost for a rewarded video.</summary>
public sealed class UIBoostShopScreen : UIListScreen
{
    public ListRows<UIBoostShopItem> items = null!;

    public static UIBoostShopScreen? instance => SceneSingleton<UIBoostShopScreen>.Current;

    protected override float RowHeight => 190;

    public override void Show()
    {
        // Without a TimedUpgradeManager the shop opens with no rows.
        var boosts = TimedUpgradeManager.instance?.upgrades ?? [];
        Open(boosts.Count);
        // Rows from an earlier opening are removed first; otherwise each Show would list the
        // boosts again.
        items.Clear();
        boosts.ForEach(AddItem);
    }

    public void TestShow() => Show();

    public void AddItem(TimedUpgrade upgrade) => items.Add().Init(upgrade);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIBoostShopScreen>.Current = this;
    }
}
