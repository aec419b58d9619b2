/// <summary>All timed boosts, each for a video.</summary>
public sealed class UIBoostShopScreen : UIBaseScreen
{
    public UiElement box = null!;
    public ListRows<UIBoostShopItem> items = null!;

    public static UIBoostShopScreen? instance => SceneSingle<UIBoostShopScreen>.Current;

    public void TestShow() => Show();

    public void AddItem(TimedUpgrade upgrade) { } // TODO

    public void OnClickClose()
    {
        EnableButtons(false);
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIBoostShopScreen>.Current = this;
    }
}
