using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>A placeholder for an ad network's banner.</summary>
public sealed class TestBanner : Component
{
    private static readonly TextLook Words = Style.Body with { Size = 19 };
    private static readonly BoxLook Plate = Style.Pill with { Radius = 14, BorderWidth = 3, ShadowBlur = 5, ShadowOffset = 0 };
    private static readonly BoxLook Mark = Style.Badge with { Radius = 8, BorderWidth = 0, ShadowBlur = 0, ShadowOffset = 0 };
    private static readonly string[] Offers = ["Fair winds, captain!", "Room for your ad", "More rafts ahead"];

    private Label offer = null!;

    public event Action? Clicked;

    /// <summary>Builds the banner, initially hidden.</summary>
    public static TestBanner Build()
    {
        TestBanner? banner = null;
        var strip = Button(
            ButtonLook.Bare,
            () => banner!.Answer(),
            Text("Test ad", Words with { Color = Color.White }).With(t => t.Wraps = false).WithLook(Mark).Padded((8, 2)),
            Text("", Words).With(t => t.Wraps = false).Out(out var offer)
        );
        strip.Named("Banner").WithLook(Plate).Padded((10, 2)).Spaced(12);
        return banner = BannerFrame.Around("Test Banner", strip).Object.Add<TestBanner>(b => b.offer = offer);
    }

    /// <param name="isShown">Whether the banner is visible.</param>
    /// <param name="number">The ad's sequence number, which selects the text.</param>
    public void Present(bool isShown, int number)
    {
        offer.Text = Offers[number % Offers.Length];
        Object.SetActive(isShown);
    }

    private void Answer()
    {
        offer.Text = "Ship ahoy!";
        Clicked?.Invoke();
    }
}
