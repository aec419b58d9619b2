/*
 * Turns one provider's configuration into a login button. Setup stores the configuration, derives
 * a normal and a pressed look from its colour and starts the logo download; OnClick later hands
 * the stored configuration to PlayerAPI. OnFrame switches between the two looks while the button
 * is held.
 */
using KyrraSDK.Auth;
using KyrraSDK.Util;

namespace KyrraSDK.UI;

/// <summary>The button of one login provider, in its colour and with its logo.</summary>
public sealed class UILoginButton : Component
{
    private const float PressedPercentage = 20;

    public Button button = null!;
    public RawImage? logo;
    public Label? displayText;
    public AuthObject? currentConfig;
    public bool isSignup;

    /// <summary>
    /// Null until Setup has run; OnFrame leaves the button's look alone until then.
    /// </summary>
    private (ButtonLook Normal, ButtonLook Pressed)? looks;

    /// <summary>
    /// A percentage of 20 gives the factor 1 - 0.2 = 0.8.
    /// </summary>
    public static Color DarkenColor(Color color, float percentage) => color.Shade(1 - (percentage / 100));

    public static Color LightenColor(Color color, float percentage) => color.Shade(1 + (percentage / 100));

    public void Setup(AuthObject config)
    {
        // Stored before the colour is parsed, because HexToColour names the provider in its error.
        currentConfig = config;
        config.isSignup = isSignup;
        button.SetListener(OnClick);
        var color = HexToColour(config.UIParameters.buttonCol);
        looks = (LookOf(color), LookOf(DarkenColor(color, PressedPercentage)));
        button.ButtonLook = looks.Value.Normal;
        // The download isn't awaited, so the label and colours don't wait for the logo.
        _ = ImageDownloader.DownloadIconImage(config.UIParameters.providerIcon, ShowLogo);
        if (displayText == null)
            return;
        displayText.SetPlainText(config.provider);
        displayText.Color = ColorUtil.GetBestTextContrast(color);
    }

    public void OnClick()
    {
        if (currentConfig != null)
            PlayerAPI.LoginAuth(currentConfig, isSignup);
        else
            EngineLog.Error("tried to login with no config!!");
    }

    /// <summary>Parses an HTML colour; returns white when it is invalid.</summary>
    public Color HexToColour(string hex)
    {
        if (HtmlColor.Parse(hex) is { } color)
            return color;
        EngineLog.Error($"could not parse hex to color {hex} from auth: {currentConfig?.provider}");
        return Color.White;
    }

    protected override void OnFrame()
    {
        if (looks is var (normal, pressed))
            button.ButtonLook = button.IsHeld ? pressed : normal;
    }

    /// <summary>
    /// The lip is 30 percent darker than the face, so the pressed look's lip is darkened twice, by
    /// 20 and then 30 percent.
    /// </summary>
    private static ButtonLook LookOf(Color color) =>
        new(Style.Green.Face with { Fill = color }, Style.Green.LipLook with { Fill = DarkenColor(color, 30) });

    private void ShowLogo(ImageDownloader.ImageData image) => logo?.Texture = image.texture;
}
