/// <summary>Offers a wave that fills every producer.</summary>
public sealed class UITidalWave : UIOfferScreen
{
    private const string Placement = "RV_TidalWave";

    /// <summary>The icon that indicates a rewarded video.</summary>
    public SceneObject? rvIcon;

    public static UITidalWave? instance => SceneSingleton<UITidalWave>.Current;

    public override void Show()
    {
        base.Show();
        // The clock is stopped in this screen's name, so each Resume must pass the same object.
        GameClock.Stop(this);
        // With ads blocked the wave comes without a video, so the icon would mislead.
        rvIcon?.SetActive(!SDKManager.Ads.adsBlocked);
        BeginOffer();
    }

    /// <summary>
    /// The video callback ignores its result, so an aborted video still brings the wave. SendWave
    /// is handed to Hide instead of being called here.
    /// </summary>
    public void OnClickDoIt()
    {
        if (!TryAnswer())
            return;
        // The wave comes with or without a video.
        if (!SDKManager.Ads.adsBlocked && SDKManager.Ads.IsRewardedVideoAvailable(Placement))
            SDKManager.Ads.ShowRewardedVideo(Placement, _ => Hide(SendWave));
        else
            Hide(SendWave);
        // Runs without waiting for the video callback; OnClosing makes the same call again.
        GameClock.Resume(this);
    }

    public void OnClickClose() => Hide();

    protected override void OnClosing()
    {
        // Covers closing without accepting, where OnClickDoIt has not resumed the clock.
        GameClock.Resume(this);
        base.OnClosing();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UITidalWave>.Current = this;
    }

    private static void SendWave() => WorldManager.instance?.DoTidalWave();
}
