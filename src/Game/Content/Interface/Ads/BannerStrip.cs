namespace Driftrow.Content.Interface;

/// <summary>
/// Manages the strip at the bottom edge that the UI keeps clear for banners. The space stays reserved for a moment after the last banner is
/// hidden, so that the HUD does not move while one banner replaces another.
/// </summary>
public sealed class BannerStrip : IHostService
{
    /// <summary>The strip's width, in points of a phone's screen.</summary>
    public const float Width = 320;
    public const float Height = 50;

    /// <summary>The height of a phone's screen in points; the strip takes the same fraction of the window's height.</summary>
    private const float ScreenHeight = 960;
    private const double ReleaseDelaySeconds = 1;

    private readonly HashSet<Component> banners = [];
    private double? reservedUntil;

    /// <summary>Pixels per point.</summary>
    public static float Scale => Math.Min(Host.Current.Platform.Window.Size.X / Width, Host.Current.Platform.Window.Size.Y / ScreenHeight);

    public void Reserve(Component banner)
    {
        banners.Add(banner);
        Update();
    }

    public void Release(Component banner) => banners.Remove(banner);

    void IHostService.OnInput() => Update();

    private void Update()
    {
        if (banners.Count > 0)
            reservedUntil = Clock.Realtime + ReleaseDelaySeconds;
        if (reservedUntil == null)
            return;
        // Free the space at once for a full-screen ad, or its layout would shift while it is watched.
        if (banners.Count == 0 && (Clock.Realtime >= reservedUntil || Host.Current.Get<OpenScreens>().Top is AdScreen))
            reservedUntil = null;
        UiInput.SafeArea = UiInput.SafeArea with { Bottom = reservedUntil == null ? 0 : Height * Scale };
    }
}
