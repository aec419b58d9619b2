/// <summary>A marker that points to a target in the world, even when the target is off screen.</summary>
public sealed class UILocationMarker : Component
{
    /// <summary>The marker is hidden when its target is within this distance of the player.</summary>
    private const float NearDistance = 8;

    private static readonly Vector2 lowest = new(0.2f, 0.1f);

    [SetAtRuntime]
    public Transform target = null!;

    /// <summary>The parent of the marker's visible parts.</summary>
    public SceneObject baseObject = null!;

    public Label message = null!;
    public Label distance = null!;
    public Image icon = null!;
    public UiElement background = null!;
    public float heightOffset = 2.4f;

    private UiElement place = null!;

    public void Refresh(Transform target, string message, Sprite? icon, Color? background = null)
    {
        this.target = target;
        this.message.Text = message;
        if (icon != null)
            this.icon.Sprite = icon;
        if (background is { } color)
            this.background.Look = this.background.Look with { Fill = color };
    }

    protected override void OnCreated() => place = Get<UiElement>()!;

    protected override void OnFrame()
    {
        var away = target.IsAlive() && Player.instance is { } player ? Vector3.Distance(player.Transform.Position, target.Position) : 0;
        distance.Text = $"{MathF.Round(away)}m";
        baseObject.SetActive(away > NearDistance);
        if (baseObject.ActiveSelf && Camera.Main is { } camera)
            place.ScreenPosition = Seen(camera);
    }

    /// <summary>The target's screen position, clamped to the screen margins.</summary>
    private Vector2 Seen(Camera camera)
    {
        var screen = Host.Current.Platform.Window.Size;
        var seen = camera.WorldToScreen(target.Position + new Vector3(0, heightOffset, 0));
        var spot = new Vector2(seen.X, seen.Y);
        // A point behind the camera projects mirrored, so flip it and pin it to the bottom edge.
        if (seen.Z < 0)
            spot = new Vector2(screen.X - spot.X, 0);
        return Vector2.Clamp(spot, lowest * screen, (Vector2.One - lowest) * screen);
    }
}
