/// <summary>Opens the boost shop to whoever steps in.</summary>
public sealed class TriggerBoostMenu : PlayerZone
{
    protected override void OnPlayerEnter()
    {
        if (UIBoostShopScreen.instance is { isVisible: false } shop)
            shop.Show();
    }

    protected override void OnPlayerLeave() => UIBoostShopScreen.instance?.OnClickClose();
}
