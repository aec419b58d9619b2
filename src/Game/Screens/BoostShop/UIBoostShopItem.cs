/// <summary>One boost of the shop.</summary>
public sealed class UIBoostShopItem : Component
{
    public Image icon = null!;
    public Label title = null!;
    public Label description = null!;
    public Label buttonText = null!;
    public TimedUpgrade upgrade = null!;

    public void Init(TimedUpgrade upgrade)
    {
        this.upgrade = upgrade;
        Refresh();
    }

    public void Refresh() { } // TODO

    public void OnClick() { } // TODO
}
