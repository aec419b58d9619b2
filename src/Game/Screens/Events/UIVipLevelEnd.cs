/// <summary>Shows and pays the reward for a trip to the bonus island.</summary>
public sealed class UIVipLevelEnd : UIOfferScreen
{
    private const string Placement = "RV_VIPIsland";
    private const float TimeUntilReturn = 2;

    private static readonly PerHost<float> earned = new();

    public Label reward = null!;
    public VIPIslandManager islandManager = null!;
    public Button GetX3Button = null!;

    public static UIVipLevelEnd? instance => SceneSingleton<UIVipLevelEnd>.Current;

    /// <summary>The base reward; set it before showing the screen.</summary>
    public static float rewardAmount
    {
        get => earned.Value;
        set => earned.Value = value;
    }

    protected override Button AcceptButton => GetX3Button;

    protected override bool CanAccept => rewardAmount > 0 && SDKManager.Ads.IsRewardedVideoAvailable(Placement);

    public override void Show()
    {
        base.Show();
        reward.Text = Currency.Format(rewardAmount);
        BeginOffer();
    }

    public void OnClickGetX3()
    {
        if (TryAnswer())
            ShowVideo(Placement, () => Pay(3));
    }

    public void OnClickNoThanks() => Hide();

    // Closing the screen in any way pays the base reward and ends the trip, so that the player can't be stranded.
    protected override void OnDeclined() => Pay(1);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIVipLevelEnd>.Current = this;
    }

    private void Pay(int times)
    {
        Currencies.money.Add(rewardAmount * times);
        islandManager.After(TimeUntilReturn, islandManager.EndVIPLevel);
        if (isShowing)
            Hide();
    }
}
