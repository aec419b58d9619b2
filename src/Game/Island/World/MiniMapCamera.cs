/// <summary>The minimap's top-down camera: dragging pans it, and pinching or the mouse wheel zooms.</summary>
public sealed class MiniMapCamera : Component
{
    private const float StartSize = 15;
    private const float PixelsPerUnit = 50;
    private const float WheelStep = 3;

    public Camera cam = null!;
    public SimpleUIJoystick? joystick;

    private Vector2 lastPos;
    private Vector2 pinchStart;
    private bool zooming;
    private bool isDragging;
    private bool setStartPos;

    /// <summary>Zooms by the mouse wheel, and continuously while a pinch is wider or narrower than at its start.</summary>
    public void UpdateCameraZoom()
    {
        // The wheel acts before the checks below, so it zooms even over UI or without two touches.
        cam.OrthographicSize -= Pointer.Wheel.Y * WheelStep;
        if (GameUtil.IsPointerOverUi() || Touches.Count != 2)
            return;
        var one = Touches.At(0);
        var other = Touches.At(1);
        if (one.Phase != TouchPhase.Moved || other.Phase != TouchPhase.Moved)
            return;
        // Subtracting each touch's delta gives the gap before this frame's movement. It stays the
        // reference until the pointer is released.
        if (!zooming)
            pinchStart = one.Position - one.Delta - (other.Position - other.Delta);
        zooming = true;
        // The whole difference is added on each frame in which both touches move: a gap grown from
        // 200 to 300 pixels takes 1 off the size every time.
        cam.OrthographicSize += (pinchStart.Length() - Vector2.Distance(one.Position, other.Position)) / 100;
    }

    protected override void OnStarted() => cam = Get<Camera>()!;

    protected override void OnFrame()
    {
        if (UIMinimap.instance is { isVisible: true })
            HandleInput();
        else
            setStartPos = false;
        // Runs after all zooming, so wheel and pinch may overshoot the range within a frame.
        cam.OrthographicSize = Math.Clamp(cam.OrthographicSize, 10, 125);
    }

    private void HandleInput()
    {
        // Centres once per opening, since hiding the minimap clears the flag. Without a player it
        // tries again next frame.
        if (!setStartPos && Player.instance is { } player)
        {
            setStartPos = true;
            Transform.Position = player.Transform.Position with { Y = Transform.Position.Y };
            cam.OrthographicSize = StartSize;
        }

        // Only release clears zooming, so a finger left over from a pinch doesn't pan.
        if (!Pointer.IsHeld)
        {
            isDragging = false;
            zooming = false;
        }
        else if (!zooming)
            Drag();
        var position = Transform.Position;
        Transform.Position = new Vector3(Math.Clamp(position.X, -40, 43), position.Y, Math.Clamp(position.Z, -54, 44));
        UpdateCameraZoom();
    }

    private void Drag()
    {
        // The first held frame only records the position; otherwise the map would jump by the
        // distance from the previous drag.
        if (isDragging)
        {
            var delta = (Pointer.Position - lastPos) / PixelsPerUnit;
            Transform.Position -= new Vector3(delta.X, 0, delta.Y);
        }

        isDragging = true;
        lastPos = Pointer.Position;
    }
}
