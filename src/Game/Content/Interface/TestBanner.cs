using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>
/// Stands for a banner: a strip at the lower edge. While it is there the rest of the interface keeps clear of it.
/// </summary>
public sealed class TestBanner : Component
{
    private const float Width = 320;
    private const float Height = 50;

    /// <summary>Points of a phone's screen from edge to edge; the strip takes the same share of the window.</summary>
    private const float ScreenHeight = 960;
    private const int AboveScreens = 250;

    private static readonly TextLook Words = Style.Body with { Size = 19 };
    private static readonly BoxLook Plate = Style.Pill with { Radius = 14, BorderWidth = 3, ShadowBlur = 5, ShadowDrop = 0 };
    private static readonly BoxLook Mark = Style.Badge with { Radius = 8, BorderWidth = 0, ShadowBlur = 0, ShadowDrop = 0 };
    private static readonly string[] Offers = ["Fair winds, captain!", "Room for your ad", "More rafts ahead"];

    private Canvas canvas = null!;
    private Label offer = null!;

    public event Action? Clicked;

    /// <summary>Makes the strip, hidden.</summary>
    public static TestBanner Build()
    {
        TestBanner? banner = null;
        var canvas = Make<Canvas>("Test Banner");
        canvas.AsSystemView(AboveScreens, modal: false);
        canvas.Object.SetActive(false);
        var strip = Button(
            ButtonLook.Bare,
            () => banner!.Answer(),
            Text("Test ad", Words with { Color = Color.White }).With(t => t.Wraps = false).WithLook(Mark).Padded((8, 2)),
            Text("", Words).With(t => t.Wraps = false).Out(out var offer));
        strip.Named("Banner").WithLook(Plate).Padded((10, 2)).Spaced(12).Sized(Width, Height).With(b => b.MinHeight = 0);
        // Below the room that it takes from all canvases, its own included.
        canvas.Put(strip).At(Anchors.Bottom, 0, -Height);
        return banner = canvas.Object.Add<TestBanner>(b => (b.canvas, b.offer) = (canvas, offer));
    }

    /// <param name="isShown">Whether it is on the screen.</param>
    /// <param name="number">Counts the ads, which take turns.</param>
    public void Present(bool isShown, int number)
    {
        offer.Text = Offers[number % Offers.Length];
        Object.SetActive(isShown);
    }

    protected override void OnEnabled() => Fit();

    protected override void OnFrame() => Fit();

    protected override void OnDisabled() => UiInput.SafeArea = UiInput.SafeArea with { Bottom = 0 };

    private void Answer()
    {
        offer.Text = "Ship ahoy!";
        Clicked?.Invoke();
    }

    private void Fit()
    {
        var window = Host.Current.Platform.Window.Size;
        canvas.FixedScale = Math.Min(window.X / Width, window.Y / ScreenHeight);
        UiInput.SafeArea = UiInput.SafeArea with { Bottom = Height * canvas.FixedScale };
    }
}
