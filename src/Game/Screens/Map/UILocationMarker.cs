/// <summary>A marker that points to a target in the world, even when the target is off screen.</summary>
public sealed class UILocationMarker : Component
{
    /// <summary>The marker is hidden when its target is within this distance of the player.</summary>
    private const float NearDistance = 8;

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
            element.ScreenPosition = GetScreenPosition(camera);
    }

    /// <summary>The target's screen position, clamped to the screen margins.</summary>
    private Vector2 GetScreenPosition(Camera camera)
    {
        var screen = Host.Current.Platform.Window.Size;
        var projected = camera.WorldToScreen(target.Position + new Vector3(0, heightOffset, 0));
        var position = new Vector2(projected.X, projected.Y);
        // A point behind the camera projects mirrored, so flip it and pin it to the bottom edge.
        if (projected.Z < 0)
            position = new Vector2(screen.X - position.X, 0);
        return Vector2.Clamp(position, screenMargin * screen, (Vector2.One - screenMargin) * screen);
    }
}
