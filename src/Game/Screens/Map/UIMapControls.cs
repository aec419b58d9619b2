/// <summary>Scrolls and zooms the map: by dragging, by the wheel and by two fingers.</summary>
public sealed class UIMapControls : Component
{
    private const float StartZoom = 0.4f;
    private const float WheelStep = 0.08f;

    public ScrollView scroll = null!;
    public RawImage image = null!;

    /// <summary>From 0, the nearest, to 1, where all is seen.</summary>
    public float zoomDt = StartZoom;

    private float pinchStart;
    private bool zooming;
    private bool setStartPos;

    /// <summary>How often the whole map would fit into the view, along one side.</summary>
    public float zoom => 4 - (3 * zoomDt);

    public void OnMapClose() => zooming = false;

    protected override void OnFrame()
    {
        if (UIMapScreen.instance is not { isVisible: true } screen)
        {
            setStartPos = false;
            return;
        }

        var place = scroll.Normalized;
        var isNew = !setStartPos;
        if (isNew && Player.instance is { } player)
        {
            setStartPos = true;
            zoomDt = StartZoom;
            place = screen.Grid.ShareOf(player.Transform.Position);
        }

        Pinch();
        zoomDt = Math.Clamp(zoomDt - (Pointer.Wheel.Y * WheelStep), 0, 1);
        scroll.IsDraggable = !zooming;
        var side = MathF.Min(scroll.Size.X, scroll.Size.Y) * zoom;
        if (image.Width == side && !isNew) return;
        image.SetSize(side, side);
        // What is in sight stays there.
        scroll.Normalized = place;
    }

    /// <summary>Zooms in while two fingers are further apart than at their start, and out while they are nearer.</summary>
    private void Pinch()
    {
        if (Touches.Count < 2)
        {
            zooming = false;
            return;
        }

        var (one, other) = (Touches.At(0), Touches.At(1));
        if (Touches.Count != 2 || one.Phase != TouchPhase.Moved || other.Phase != TouchPhase.Moved) return;
        if (!zooming) pinchStart = Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
        zooming = true;
        zoomDt += (Vector2.Distance(one.Position, other.Position) - pinchStart) / (Host.Current.Platform.Window.Size.X / -6);
    }
}
