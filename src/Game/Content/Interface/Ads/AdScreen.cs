using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The frame of a full-screen ad. It can be closed at any time; a notice says whether closing forfeits a reward.</summary>
public sealed class AdScreen : UIBaseScreen
{
    public const int Order = 300;

    private static readonly BoxLook adLabelLook = new() { Fill = Style.Shade(0.72f), Radius = 24 };

    private bool isRewarded;
    private Label seconds = null!;
    private Label notice = null!;
    private ProgressBar progress = null!;
    private Button continueButton = null!;

    public event Action? Closed;

    /// <summary>Builds the screen, initially hidden. It has no countdown until <see cref="UpdateCountdown"/> is called.</summary>
    /// <param name="name">The name of the scene object.</param>
    /// <param name="content">The ad itself; centred, and clipped where it would cover the controls.</param>
    /// <param name="background">The look of the backdrop that covers the game.</param>
    /// <param name="isRewarded">Whether watching the ad to the end earns a reward.</param>
    public static AdScreen Build(string name, UiElement content, BoxLook background, bool isRewarded)
    {
        AdScreen? ad = null;
        void Close() => ad!.Closed?.Invoke();

        var window = Column(
                Row(
                        AdMark(),
                        Space(),
                        Row(Text("", Style.Number).Out(out var seconds))
                            .WithLook(Style.Pill)
                            .Padded((40, 4))
                            .With(p => p.MinWidth = 130)
                            .Aligned(Justify.Center)
                            .Hidden(),
                        IconButton("cross", Close, Style.Coral).Named("Close")
                    )
                    .Spaced(Style.Gap),
                Stack(content.At(Anchors.Center)).High(0).Growing().With(area => area.Clips = true),
                Column(
                        Text("", Style.Subtitle, TextAlign.Center).Out(out var notice),
                        Stack(
                                Make<ProgressBar>().At(Anchors.Center).Wide(640).Out(out var progress),
                                TextButton(isRewarded ? "Claim reward" : "Continue", Style.Green, Close, isRewarded ? "gift" : null)
                                    .At(Anchors.Center)
                                    .Wide(640)
                                    .Hidden()
                                    .Out(out var continueButton)
                            )
                            .High(Style.ButtonHeight + 20)
                    )
                    .Spaced(Style.SmallGap)
                    .Hidden()
            )
            .Filling()
            .Padded((36, 48))
            .Spaced(Style.SmallGap)
            .Aligned(Justify.Start, Align.Stretch);
        ad = ScreenFrame.Of<AdScreen>(name, window, backdrop: Backdrop.None);
        ad.Get<Canvas>()!.AsSystemView(Order);
        ad.panel.Get<UiElement>()!.WithLook(background).CatchingPointer();
        ad.isRewarded = isRewarded;
        ad.seconds = seconds;
        ad.notice = notice;
        ad.progress = progress;
        ad.continueButton = continueButton;
        return ad;
    }

    /// <summary>Builds the "Ad" label that distinguishes an ad from the game.</summary>
    public static UiElement AdMark() =>
        Row(Text("Ad", Style.Heading with { Size = 48, Color = Color.White }).With(t => t.Wraps = false))
            .Named("Ad Mark")
            .WithLook(adLabelLook)
            .Padded((20, 4));

    /// <param name="secondsLeft">Seconds until the ad counts as watched.</param>
    /// <param name="length">The ad's length in seconds.</param>
    public void UpdateCountdown(double secondsLeft, double length)
    {
        var isWatched = secondsLeft <= 0;
        seconds.Text = $"{Math.Ceiling(secondsLeft)}";
        seconds.ParentElement!.Object.SetActive(!isWatched);
        notice.ParentElement!.Object.SetActive(true);
        progress.Value = (float)(1 - (secondsLeft / length));
        progress.Object.SetActive(!isWatched);
        continueButton.Object.SetActive(isWatched);
        // The back key is disabled until the end, so that a key press cannot forfeit the reward.
        backButton = isWatched ? continueButton : null;
        notice.Text = (isRewarded, isWatched) switch
        {
            (true, false) => "Watch to the end for your reward",
            (true, true) => "You earned your reward!",
            (false, false) => "Your raft is waiting",
            (false, true) => "Thanks for watching!",
        };
    }

    protected override void OnFrame()
    {
        // The canvas keeps the content clear of a banner, but the ad covers the whole window.
        var inset = Get<Canvas>()!.Padding;
        var page = panel.Get<UiElement>()!;
        page.Margin = -inset;
        page.Padding = inset;
    }
}
