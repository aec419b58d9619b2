using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>A placeholder for an ad network's banner.</summary>
public sealed class TestBanner : Component
{
    private static readonly TextLook CaptionLook = Style.Body with { Size = 19 };
    private static readonly BoxLook BackgroundLook = Style.Pill with { Radius = 14, BorderWidth = 3, ShadowBlur = 5, ShadowOffset = 0 };
    private static readonly BoxLook AdLabelLook = Style.Badge with { Radius = 8, BorderWidth = 0, ShadowBlur = 0, ShadowOffset = 0 };
    private static readonly string[] Slogans = ["Fair winds, captain!", "Room for your ad", "More rafts ahead"];

    private Label slogan = null!;

    public event Action? Clicked;

    /// <summary>Builds the banner, initially hidden.</summary>
    public static TestBanner Build()
    {
        TestBanner? banner = null;
        var strip = Button(
            ButtonLook.Bare,
            () => banner!.OnClick(),
            Text("Test ad", CaptionLook with { Color = Color.White }).With(t => t.Wraps = false).WithLook(AdLabelLook).Padded((8, 2)),
            Text("", CaptionLook).With(t => t.Wraps = false).Out(out var slogan)
        );
        strip.Named("Banner").WithLook(BackgroundLook).Padded((10, 2)).Spaced(12);
        return banner = BannerFrame.Build("Test Banner", strip).Object.Add<TestBanner>(b => b.slogan = slogan);
    }

    /// <param name="isShown">Whether the banner is visible.</param>
    /// <param name="number">The ad's sequence number, which selects the text.</param>
    public void Present(bool isShown, int number)
    {
        slogan.Text = Slogans[number % Slogans.Length];
        Object.SetActive(isShown);
    }

    private void OnClick()
    {
        slogan.Text = "Ship ahoy!";
        Clicked?.Invoke();
    }
}
