/// <summary>Offers double harvest for a video.</summary>
public sealed class UIGoldenToolScreen : UICloseUpScreen
{
    private const string Placement = "RV_GoldenTool";

    private static readonly Vector3 cameraOffset = new(0, 6, -5);

    public Label title = null!;
    public Label description = null!;
    public Label time = null!;
    public Button collectButton = null!;
    public Action? onCollect;
    public Action? onCancel;

    public static UIGoldenToolScreen? instance => SceneSingleton<UIGoldenToolScreen>.Current;

    protected override Button AcceptButton => collectButton;

    /// <summary>
    /// The reward callback is run only from the video's own callback, so the offer depends on a
    /// video being available.
    /// </summary>
    protected override bool CanAccept => SDKManager.Ads.IsRewardedVideoAvailable(Placement);

    /// <summary>
    /// The callbacks replace those of an earlier showing and are stored before BeginOffer, so an
    /// answer finds the current ones. The parameters hide the labels of the same names, hence the
    /// explicit "this".
    /// </summary>
    public void Show(Transform cameraTarget, string title, string description, string time, Action? onCollect, Action? onCancel)
    {
        base.Show();
        this.title.Text = title;
        this.description.Text = description;
        this.time.Text = time;
        this.onCollect = onCollect;
        this.onCancel = onCancel;
        LookAt(cameraTarget, cameraOffset);
        BeginOffer();
    }

    public void OnClickGetLoot()
    {
        if (TryAnswer())
            ShowVideo(Placement, Collect);
    }

    public void OnClickNoThanks() => Hide();

    /// <summary>
    /// The field is passed by reference, not as a copy of the delegate, so that RunOnce can clear
    /// it.
    /// </summary>
    protected override void OnDeclined() => Callback.RunOnce(ref onCancel);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIGoldenToolScreen>.Current = this;
    }

    private void Collect()
    {
        // The reward is handed over while the screen is still open; closing comes second.
        Callback.RunOnce(ref onCollect);
        Hide();
    }
}
