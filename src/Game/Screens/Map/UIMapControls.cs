/// <summary>Scrolls and zooms the map: by dragging, by the wheel and by two fingers.</summary>
public sealed class UIMapControls : Component
{
    private const float StartZoom = 0.4f;
    private const float WheelStep = 0.08f;

    /// <summary>
    /// The minimum tile size when the map opens, in canvas units. The map fits the whole raft unless tiles would be smaller than this.
    /// </summary>
    private const float MinCellSize = 46;

    private const float MaxCellSize = 190;

    /// <summary>The map texture has a margin of 32 pixels around its 1024.</summary>
    private const float MarginFactor = 1088f / 1024;

    public ScrollView scroll = null!;
    public RawImage image = null!;

    /// <summary>The zoom level, from 0 (nearest) to 1 (furthest).</summary>
    public float zoomDt = StartZoom;

    private float pinchStart;
    private bool zooming;
    private bool setStartPos;

    /// <summary>The scale of the map image.</summary>
    public float zoom => ZoomAt(zoomDt);

    public void OnMapClose() => zooming = false;

    protected override void OnFrame()
    {
        if (UIMapScreen.instance is not { isVisible: true } screen)
        {
            setStartPos = false;
            return;
        }

        var scrollPosition = scroll.Normalized;
        var isNew = !setStartPos;
        if (isNew && Player.instance is { } player)
        {
            setStartPos = true;
            zoomDt = StartZoom;
            scrollPosition = screen.Grid.NormalizedPositionOf(player.Transform.Position);
        }

        Pinch();
        zoomDt = Math.Clamp(zoomDt - (Pointer.Wheel.Y * WheelStep), 0, 1);
        scroll.IsDraggable = !zooming;
        var cells = screen.Grid.Cells * MarginFactor;
        var fitting = Math.Clamp(MathF.Min(scroll.Size.X / cells.X, scroll.Size.Y / cells.Y), MinCellSize, MaxCellSize);
        var used = cells * MathF.Floor(fitting) * zoom / ZoomAt(StartZoom);
        var side = MathF.Max(used.X, used.Y);
        if (image.Width == side && !isNew)
            return;
        image.SetSize(side, side);
        // The square texture has empty bands beside a non-square raft; exclude them from scrolling.
        image.Margin = ((used.X - side) / 2, (used.Y - side) / 2);
        // Keep the scroll position after resizing.
        scroll.Normalized = scrollPosition;
    }

    private static float ZoomAt(float zoomLevel) => 4 - (3 * zoomLevel);

    /// <summary>Zooms in while two fingers are further apart than at their start, and out while they are nearer.</summary>
    private void Pinch()
    {
        if (Touches.Count < 2)
        {
            zooming = false;
            return;
        }

        var one = Touches.At(0);
        var other = Touches.At(1);
        if (Touches.Count != 2 || one.Phase != TouchPhase.Moved || other.Phase != TouchPhase.Moved)
            return;
        if (!zooming)
            pinchStart = Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
        zooming = true;
        zoomDt += (Vector2.Distance(one.Position, other.Position) - pinchStart) / (Host.Current.Platform.Window.Size.X / -6);
    }
}
