using Driftrow.Widgets;

/// <summary>A marker that points to a target in the world, even when the target is off screen.</summary>
public sealed class UILocationMarker : Component
{
    /// <summary>The marker is hidden when its target is within this distance of the player.</summary>
    private const float NearDistance = 8;

    /// <summary>The share of the remaining way that the marker moves in a second when the HUD covers or uncovers its position.</summary>
    private const float AvoidanceSpeed = 10;

    private static readonly Vector2 screenMargin = new(0.2f, 0.1f);

    [SetAtRuntime]
    public Transform target = null!;

    /// <summary>The parent of the marker's visible parts.</summary>
    public SceneObject baseObject = null!;

    public Label message = null!;
    public Label distance = null!;
    public Image icon = null!;
    public UiElement background = null!;
    public float heightOffset = 2.4f;

    private UiElement element = null!;

    /// <summary>The marker's distance from its target's position, in pixels, to be clear of the HUD.</summary>
    private Vector2 offset;

    public void Refresh(Transform target, string message, Sprite? icon, Color? background = null)
    {
        this.target = target;
        this.message.Text = message;
        if (icon != null)
            this.icon.Sprite = icon;
        if (background is { } color)
            this.background.Look = this.background.Look with { Fill = color };
    }

    protected override void OnCreated() => element = Get<UiElement>()!;

    protected override void OnFrame()
    {
        var targetDistance =
            target.IsAlive() && Player.instance is { } player ? Vector3.Distance(player.Transform.Position, target.Position) : 0;
        distance.Text = $"{MathF.Round(targetDistance)}m";
        baseObject.SetActive(targetDistance > NearDistance);
        if (baseObject.ActiveSelf && Camera.Main is { } camera)
            Move(camera);
    }

    private void Move(Camera camera)
    {
        var screen = Host.Current.Platform.Window.Size;
        var (min, max) = (screenMargin * screen, (Vector2.One - screenMargin) * screen);
        min.Y += UiInput.SafeArea.Bottom;
        var position = Vector2.Clamp(GetScreenPosition(camera, screen), min, max);
        // The ends of a long message may stay covered: clear of the HUD, the marker would hardly show a direction in an upright window.
        var size = new Vector2(background.Size.X, baseObject.Get<UiElement>()!.Size.Y) * Transform.Scale.X;
        var clearPosition = HudCoverage.Current?.FindClearPosition(position, size, min, max) ?? position;
        // The clear position changes abruptly where the target passes the edge of a HUD element.
        offset = Vector2.Lerp(offset, clearPosition - position, Math.Min(1, AvoidanceSpeed * Clock.UnscaledDelta));
        element.ScreenPosition = position + offset;
    }

    /// <summary>The target's position on the screen, which may be outside the window.</summary>
    private Vector2 GetScreenPosition(Camera camera, Vector2 screen)
    {
        var projected = camera.WorldToScreen(target.Position + new Vector3(0, heightOffset, 0));
        // A point behind the camera projects mirrored, so flip it and pin it to the bottom edge.
        return projected.Z < 0 ? new Vector2(screen.X - projected.X, 0) : new Vector2(projected.X, projected.Y);
    }
}
