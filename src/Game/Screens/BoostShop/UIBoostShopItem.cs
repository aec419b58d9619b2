/// <summary>A row of the boost shop.</summary>
public sealed class UIBoostShopItem : Component
{
    private const string Placement = "RV_BOOST_SHOP_ITEM";
    private const double Seconds = 300;

    public Image icon = null!;
    public Label title = null!;
    public Label description = null!;
    public Label buttonText = null!;
    public UIRVButton button = null!;

    [SetAtRuntime]
    public TimedUpgrade upgrade = null!;

    private bool isOffered;

    private bool IsWorthAVideo => upgrade.IsWorthAVideoFor(Seconds);

    public void Init(TimedUpgrade upgrade)
    {
        this.upgrade = upgrade;
        Refresh();
    }

    public void Refresh()
    {
        icon.Sprite = upgrade.icon;
        // The boosts of single resources have no name of their own.
        title.Text = upgrade.name.Length > 0 ? upgrade.name : upgrade.affectDescription;
        description.Text = upgrade.longDescription;
        buttonText.Text = upgrade.isActive ? "EXTEND" : "ACTIVATE";
        SetOffered(IsWorthAVideo);
    }

    public void OnClick()
    {
        // The shop may be destroyed before the video ends; the boost is still granted.
        var wanted = upgrade;
        SDKManager.Ads.ShowRewardedVideo(
            Placement,
            watched =>
            {
                if (!watched)
                    return;
                TimedUpgradeManager.instance?.Add(wanted.id, Seconds, permanent: false);
                if (this.IsAlive())
                    Refresh();
            }
        );
    }

    /// <summary>Follows the boosts, which run out or are extended while the shop is open.</summary>
    protected override void OnFrame()
    {
        if (isOffered != IsWorthAVideo)
            SetOffered(!isOffered);
    }

    private void SetOffered(bool offered)
    {
        isOffered = offered;
        button.SetStateButton(offered, checkRV: true);
    }
}
