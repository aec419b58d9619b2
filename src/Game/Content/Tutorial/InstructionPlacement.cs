using Driftrow.Widgets;

namespace Driftrow.Content.Tutorial;

/// <summary>
/// Positions the tutorial's instruction above the player, or below when it would hide the tutorial's arrow. It is hidden while the HUD is
/// hidden, during the ad countdown, on the bonus island and while the gear menu is open.
/// </summary>
internal sealed class InstructionPlacement : Component
{
    private const float MoveTime = 0.25f;

    /// <summary>Seconds before the box moves, because the arrow is often hidden only briefly while the player walks past.</summary>
    private const float MoveDelay = 0.6f;

    /// <summary>The upper position: beside the inventory and below the money.</summary>
    private static readonly Vector2 upperPosition = new(50, -160);

    /// <summary>The lower position: between the player and the HUD's bottom corners.</summary>
    private static readonly Vector2 lowerPosition = new(0, -1230);

    /// <summary>Half the size of the arrow, including its bounce.</summary>
    private static readonly Vector2 arrowHalfSize = new(90, 130);

    /// <summary>The extra clearance that the arrow needs before the box moves back up.</summary>
    private static readonly Vector2 hysteresis = new(60, 60);

    private Drawer? menu;
    private float blend;
    private bool isBelow;
    private float misplacedTime;

    public TutorialArrow Arrow { get; set; } = null!;

    protected override void OnCreated() => Get<UiElement>()!.Position = upperPosition;

    protected override void OnStarted() => menu = UIHudScreen.instance?.GetInChildren<Drawer>(includeInactive: true);

    protected override void OnFrame()
    {
        var box = Get<UiElement>()!;
        var belongsBelow = HidesArrow(box);
        misplacedTime = belongsBelow == isBelow ? 0 : misplacedTime + Clock.UnscaledDelta;
        if (misplacedTime > MoveDelay)
            isBelow = belongsBelow;
        // An open menu covers the lower position.
        var goesBelow = isBelow && Host.Current.Get<OpenScreens>().Top == null;
        blend = Math.Clamp(blend + ((goesBelow ? 1 : -1) * Clock.UnscaledDelta / MoveTime), 0, 1);
        box.Position = Vector2.Lerp(upperPosition, lowerPosition, blend * blend * (3 - (2 * blend)));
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
        if (Arrow.Center is not { } center || Camera.Main?.WorldToScreen(center) is not { Z: > 0 } screenPoint)
            return false;
        if (box.ScreenToLocal(new Vector2(screenPoint.X, screenPoint.Y)) is not { } localPoint)
            return false;
        var gap =
            Vector2.Abs(localPoint + box.Position - upperPosition) - (box.Size / 2) - arrowHalfSize - (isBelow ? hysteresis : Vector2.Zero);
        return gap is { X: < 0, Y: < 0 };
    }
}
