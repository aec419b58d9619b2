/// <summary>Opens the boost shop when the player enters the zone.</summary>
public sealed class TriggerBoostMenu : PlayerZone
{
    protected override void OnPlayerEnter()
    {
        if (UIBoostShopScreen.instance is { isVisible: false } shop)
            shop.Show();
    }

    protected override void OnPlayerLeave() => UIBoostShopScreen.instance?.OnClickClose();
}
