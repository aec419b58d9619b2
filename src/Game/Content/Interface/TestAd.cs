using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>Stands for an ad that covers the screen. It can be left at any time, and tells what that costs.</summary>
public sealed class TestAd : UIBaseScreen
{
    /// <summary>
    /// Higher than the banner's 250 and the sign-in dialog's 190, so the ad sorts above both.
    /// </summary>
    private const int AboveScreens = 300;
    private const float Widest = 960;

    private static readonly BoxLook Sea = new() { Top = Color.Hex(0x8FE3EE), Bottom = Color.Hex(0x2C93B4) };

    private bool isRewarded;
    private Label seconds = null!;
    private Label notice = null!;
    private ProgressBar progress = null!;
    private Button goOn = null!;
    private Button offer = null!;

    /// <summary>
    /// Raised after the offer button's caption has changed.
    /// </summary>
    public event Action? Clicked;

    /// <summary>
    /// Raised by the cross and by the green button alike, so a listener has to know from its own
    /// countdown whether the ad was watched to the end.
    /// </summary>
    public event Action? Closed;

    /// <summary>Makes the screen, hidden.</summary>
    /// <param name="isRewarded">Whether watching it to the end earns something.</param>
    public static TestAd Build(bool isRewarded)
    {
        // The local functions capture this variable before it is set; they are run only by
        // buttons, after Build has filled it.
        TestAd? ad = null;
        void Click() => ad!.Answer();
        void Close() => ad!.Closed?.Invoke();

        var window = Column(
            Row(
                Space(),
                Row(Text("", Style.Number).Out(out var seconds)).WithLook(Style.Pill).Padded((40, 4)).With(p => p.MinWidth = 130).Aligned(Justify.Center),
                IconButton("cross", Close, Style.Coral).Named("Close")).Spaced(Style.Gap),
            Space(),
            Offer(Click, out var offer),
            Space(),
            Text("", Style.Subtitle, TextAlign.Center).Out(out var notice),
            Stack(
                Make<ProgressBar>().At(Anchors.Center).Wide(640).Out(out var progress),
                TextButton(isRewarded ? "Claim reward" : "Continue", Style.Green, Close, isRewarded ? "gift" : null)
                    .At(Anchors.Center).Wide(640).Hidden().Out(out var goOn)).High(Style.ButtonHeight + 20))
            .Filling().Padded(48).Spaced(Style.Gap).Aligned(Justify.Start, Align.Stretch);
        ad = ScreenFrame.Of<TestAd>("Test Ad", window, backdrop: Backdrop.None);
        ad.Get<Canvas>()!.AsSystemView(AboveScreens);
        // The sea covers the whole panel and catches the pointer, so presses beside the buttons do
        // not reach what lies behind.
        ad.panel.Get<UiElement>()!.WithLook(Sea).CatchingPointer();
        (ad.isRewarded, ad.seconds, ad.notice, ad.progress, ad.goOn, ad.offer) = (isRewarded, seconds, notice, progress, goOn, offer);
        return ad;
    }

    /// <param name="secondsLeft">Until the ad has been watched.</param>
    /// <param name="length">Its length in seconds.</param>
    public void Count(double secondsLeft, double length)
    {
        // Works out the whole display from the two numbers, so it can be called at any rate. With
        // 7.2 of 30 seconds left, the label shows 8 and the bar stands at 0.76. The length must
        // not be zero, as the bar's value is divided by it.
        var isWatched = secondsLeft <= 0;
        seconds.Text = $"{Math.Ceiling(secondsLeft)}";
        // Hides the pill around the number, not just the label, so no empty pill remains.
        seconds.ParentElement!.Object.SetActive(!isWatched);
        progress.Value = (float)(1 - (secondsLeft / length));
        progress.Object.SetActive(!isWatched);
        // The green button lies in the same place as the bar, so exactly one of them is visible.
        goOn.Object.SetActive(isWatched);
        // A reward is not to be lost by a key.
        backButton = isWatched ? goOn : null;
        notice.Text = (isRewarded, isWatched) switch
        {
            (true, false) => "Watch to the end for your reward",
            (true, true) => "You earned your reward!",
            (false, false) => "Your raft waits for you",
            (false, true) => "Thanks for watching!",
        };
    }

    private static UiElement Offer(Action clicked, out Button button) => Ribboned(
        "Test ad",
        Seascape.Of(480),
        Text("Your ad could sail here", Style.Number, TextAlign.Center),
        Text("On a phone, other games and shops show theirs here.", Style.Body, TextAlign.Center),
        TextButton("Take a look", Style.Yellow, clicked).Wide(520).WithMargin((0, 16, 0, 0)).With(b => b.AlignSelf = Align.Center).Out(out button))
        .With(c => (c.MaxWidth, c.AlignSelf) = (Widest, Align.Center));

    /// <summary>
    /// The new caption stays for the life of this screen, as nothing sets it back.
    /// </summary>
    private void Answer()
    {
        offer.Caption = "Ship ahoy!";
        Clicked?.Invoke();
    }
}
