namespace Driftrow.Content.Interface;

/// <summary>
/// Owns the strip at the lower edge that the interface keeps clear for banners of any kind. The room is held for a moment
/// after the last banner goes, so that the HUD stays put while one banner replaces another.
/// </summary>
public sealed class BannerStrip : IHostService
{
    /// <summary>In points of a phone's screen.</summary>
    public const float Width = 320;
    public const float Height = 50;

    /// <summary>Points of a phone's screen from edge to edge; the strip takes the same share of the window.</summary>
    private const float ScreenHeight = 960;
    private const double HoldSeconds = 1;

    private readonly HashSet<Component> banners = [];
    private double? heldUntil;

    /// <summary>Pixels per point.</summary>
    public static float Scale => Math.Min(Host.Current.Platform.Window.Size.X / Width, Host.Current.Platform.Window.Size.Y / ScreenHeight);

    public void Take(Component banner)
    {
        banners.Add(banner);
        Update();
    }

    public void Release(Component banner) => banners.Remove(banner);

    void IHostService.OnInput() => Update();

    private void Update()
    {
        if (banners.Count > 0)
            heldUntil = Clock.Realtime + HoldSeconds;
        if (heldUntil == null)
            return;
        // A full-screen ad gets the room at once, or it would jump while it is watched.
        if (banners.Count == 0 && (Clock.Realtime >= heldUntil || Host.Current.Get<OpenScreens>().Top is AdScreen))
            heldUntil = null;
        UiInput.SafeArea = UiInput.SafeArea with { Bottom = heldUntil == null ? 0 : Height * Scale };
    }
}
