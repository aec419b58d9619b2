/// <summary>Offers an income boost for a rewarded video; it can be accepted repeatedly.</summary>
public sealed class UIMoraleBoost : UICloseUpScreen
{
    private const string Placement = "RV_MoraleBoost";
    private const string BoostId = "income";

    private static readonly Vector3 cameraOffset = new(0, 5, -7);

    public Button doItButton = null!;

    /// <summary>Shows the boost's remaining time in four steps.</summary>
    public ProgressBar timeSlider = null!;

    public Label timeToAddText = null!;
    public Action? acceptCallback;
    public Action? finishedCallback;

    public static UIMoraleBoost? instance => SceneSingleton<UIMoraleBoost>.Current;

    protected override Button AcceptButton => doItButton;

    /// <summary>
    /// Both conditions must hold: an available video alone is not enough while the running boost
    /// makes another one pointless.
    /// </summary>
    protected override bool CanAccept => IsOffered && SDKManager.Ads.IsRewardedVideoAvailable(Placement);

    /// <summary>
    /// Only a boost that exists and is not worth a video fails this pattern. When Get returns null
    /// there is no boost yet, and the offer stands.
    /// </summary>
    private static bool IsOffered => TimedUpgradeManager.Get(BoostId) is not { IsWorthAVideo: false };

    /// <summary>
    /// A missing or inactive boost counts as 0 seconds, and a negative remaining time is raised to
    /// 0.
    /// </summary>
    private static double SecondsLeft =>
        TimedUpgradeManager.Get(BoostId) is { isActive: true } boost ? Math.Max(0, boost.remainingTime) : 0;

    /// <summary>
    /// The longer the boost already runs, the more a video adds: 2 minutes without an active boost,
    /// 3 with 90 seconds left, 5 from 120 seconds on.
    /// </summary>
    private static int MinutesOffered =>
        TimedUpgradeManager.Get(BoostId) is not { isActive: true } ? 2
        : SecondsLeft < 120 ? 3
        : 5;

    public void Show(Transform lookAt, Action? acceptCallback, Action? finishedCallback)
    {
        base.Show();
        this.acceptCallback = acceptCallback;
        this.finishedCallback = finishedCallback;
        LookAt(lookAt, cameraOffset);
        BeginOffer();
    }

    public void OnClickDoIt()
    {
        if (TryAnswer())
            SDKManager.Ads.ShowRewardedVideo(Placement, OnVideoFinished);
    }

    public void OnClickNo() => Hide();

    protected override void OnDeclined() => Callback.RunOnce(ref finishedCallback);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIMoraleBoost>.Current = this;
    }

    private void OnVideoFinished(bool watched)
    {
        if (watched)
        {
            // The minutes are worked out before Add changes the remaining time, and from the state
            // when the video ends, not at the click. With 90 seconds left this adds 3 * 60 = 180
            // seconds.
            TimedUpgradeManager.instance?.Add(BoostId, MinutesOffered * 60, permanent: false);
            // Invoked directly and kept, since the offer can be accepted again; finishedCallback
            // goes through RunOnce instead.
            acceptCallback?.Invoke();
        }

        // Reached after an aborted video too, which adds nothing but still renews the offer.
        RepeatOffer();
    }

    protected override void RefreshOffer()
    {
        timeSlider.Value = SecondsLeft switch
        {
            <= 0 => 0,
            <= 120 => 0.2f,
            <= 300 => 0.5f,
            _ => 1,
        };
        timeToAddText.Text = IsOffered ? $"+{MinutesOffered} Min" : "";
    }
}
