using Driftrow.Widgets;

namespace Driftrow.Content.Tutorial;

/// <summary>
/// Positions the tutorial's instruction above the player, or below when it would hide the tutorial's arrow. It is hidden while the HUD is
/// hidden, during the ad countdown, on the bonus island and while the gear menu is open.
/// </summary>
internal sealed class InstructionPlacement : Component
{
    private const float MoveTime = 0.25f;

    /// <summary>The upper position: beside the inventory and below the money.</summary>
    private static readonly Vector2 above = new(50, -160);

    /// <summary>The lower position: between the player and the HUD's bottom corners.</summary>
    private static readonly Vector2 below = new(0, -1230);

    /// <summary>Half the size of the arrow, including its bounce.</summary>
    private static readonly Vector2 arrow = new(90, 130);

    /// <summary>The extra clearance that the arrow needs before the box moves back up.</summary>
    private static readonly Vector2 patience = new(60, 60);

    private Drawer? menu;
    private float share;
    private bool isBelow;

    public Beacon Beacon { get; set; } = null!;

    protected override void OnCreated() => Get<UiElement>()!.Position = above;

    protected override void OnStarted() => menu = UIHudScreen.instance?.GetInChildren<Drawer>(includeInactive: true);

    protected override void OnFrame()
    {
        var box = Get<UiElement>()!;
        isBelow = Host.Current.Get<OpenScreens>().Top == null && HidesArrow(box);
        share = Math.Clamp(share + ((isBelow ? 1 : -1) * Clock.UnscaledDelta / MoveTime), 0, 1);
        box.Position = Vector2.Lerp(above, below, share * share * (3 - (2 * share)));
        box.Alpha =
            AdCountdown.isShowing
            || UIHudScreen.instance is { isVisible: false } or { vipTimerUI.ActiveSelf: true }
            || menu is { IsOpen: true }
                ? 0
                : 1;
    }

    /// <summary>Whether the box would cover the arrow in its upper position.</summary>
    private bool HidesArrow(UiElement box)
    {
        if (Beacon.Arrow is not { } place || Camera.Main?.WorldToScreen(place) is not { Z: > 0 } seen)
            return false;
        if (box.ScreenToLocal(new Vector2(seen.X, seen.Y)) is not { } spot)
            return false;
        var away = Vector2.Abs(spot + box.Position - above) - (box.Size / 2) - arrow - (isBelow ? patience : Vector2.Zero);
        return away is { X: < 0, Y: < 0 };
    }
}
