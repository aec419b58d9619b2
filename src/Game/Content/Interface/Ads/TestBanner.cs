/*
 * Shows a clickable strip with an ad label and a changing slogan inside a BannerFrame. Build
 * creates it hidden, Present picks the text and visibility, and a click changes the text and
 * raises Clicked.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>A placeholder for an ad network's banner.</summary>
public sealed class TestBanner : Component
{
    private static readonly TextLook captionLook = Style.Body with { Size = 19 };
    private static readonly BoxLook backgroundLook = Style.Pill with { Radius = 14, BorderWidth = 3, ShadowBlur = 5, ShadowOffset = 0 };
    private static readonly BoxLook adLabelLook = Style.Badge with { Radius = 8, BorderWidth = 0, ShadowBlur = 0, ShadowOffset = 0 };
    private static readonly string[] slogans = ["Fair winds, captain!", "Room for your ad", "More rafts ahead"];

    private Label slogan = null!;

    public event Action? Clicked;

    /// <summary>Builds the banner, initially hidden.</summary>
    public static TestBanner Build()
    {
        TestBanner? banner = null;
        var strip = Button(
            ButtonLook.Bare,
            () => banner!.OnClick(),
            Text("Test ad", captionLook with { Color = Color.White }).With(t => t.Wraps = false).WithLook(adLabelLook).Padded((8, 2)),
            Text("", captionLook).With(t => t.Wraps = false).Out(out var slogan)
        );
        strip.Named("Banner").WithLook(backgroundLook).Padded((10, 2)).Spaced(12);
        // The component joins the frame's own object, so activating it in Present also enables the
        // BannerFrame, which then reserves the strip.
        return banner = BannerFrame.Build("Test Banner", strip).Object.Add<TestBanner>(b => b.slogan = slogan);
    }

    /// <param name="isShown">Whether the banner is visible.</param>
    /// <param name="number">The ad's sequence number, which selects the text.</param>
    public void Present(bool isShown, int number)
    {
        // The remainder cycles through the three slogans: number 4 gives index 1, "Room for your
        // ad". The number must not be negative, as the remainder would be too and the lookup would
        // throw. This also replaces the text left by a click.
        slogan.Text = slogans[number % slogans.Length];
        Object.SetActive(isShown);
    }

    private void OnClick()
    {
        slogan.Text = "Ship ahoy!";
        Clicked?.Invoke();
    }
}
