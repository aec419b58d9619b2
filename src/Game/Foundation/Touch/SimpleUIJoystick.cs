/// <summary>The on-screen joystick that steers the player, driven by dragging or by the keyboard.</summary>
public sealed class SimpleUIJoystick : Component
{
    /// <summary>The drag distance for full deflection, as a fraction of the root's width.</summary>
    private const float FullDragFraction = 0.25f;

    private const float HandleRange = 0.5f;

    /// <summary>Whether the joystick is drawn.</summary>
    public bool useUI = true;

    /// <summary>Whether the joystick is centred where the press began.</summary>
    public bool useDynamicPosition = true;

    /// <summary>Whether the joystick stays visible after release.</summary>
    public bool usePermamentUI = true;

    public UiElement root = null!;
    public UiElement area = null!;
    public UiElement handle = null!;
    public readonly EventList onBeginMovement = new();
    public readonly EventList onEndMovement = new();

    private Vector3 dt;
    private Vector2 mouseDownPos;
    private bool mouseDown;
    private bool keysDown;

    /// <summary>The joystick's deflection, with a length of at most 1.</summary>
    public Vector2 joystickDelta => new(dt.X, dt.Y);

    public bool isActive => mouseDown || keysDown;

    private static bool IsGameCovered => Host.Current.Get<OpenScreens>().AnyCoversGame;

    public void MoveHandle(float x, float y) => handle.Position = new Vector2(x, y) * root.Size.X * HandleRange;

    /// <summary>Takes over a drag that began on a UI element.</summary>
    /// <param name="start">The start position of the drag, in pixels.</param>
    public void TakeOverDrag(Vector2 start)
    {
        if (!mouseDown)
            Press(start);
    }

    protected override void OnStarted()
    {
        if (useUI && !usePermamentUI)
            area.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!mouseDown && Pointer.WentDown && !GameUtil.IsPointerOverUi() && !IsGameCovered)
            Press(Pointer.Position);
        if (!mouseDown)
            ReadKeyboard();
        else if (Pointer.WentUp)
            Release();
        else
            SetDeflection(GetDragDeflection());
    }

    protected override void OnDisabled()
    {
        if (isActive && this.IsAlive())
            Release();
    }

    private void Press(Vector2 position)
    {
        var wasActive = isActive;
        mouseDown = true;
        keysDown = false;
        Show();
        if (!wasActive)
            onBeginMovement.Invoke();
        mouseDownPos = useDynamicPosition ? position : root.ScreenPosition;
        if (useUI && useDynamicPosition)
            root.ScreenPosition = mouseDownPos;
    }

    private Vector2 GetDragDeflection()
    {
        var offset = Pointer.Position - mouseDownPos;
        // The root is measured in units of its canvas, the pointer in pixels.
        var fullDistance = root.Size.X * root.Transform.Scale.X * FullDragFraction;
        var length = offset.Length();
        return length <= 1e-5f ? Vector2.Zero : offset / length * Math.Min(1, length / fullDistance);
    }

    private void ReadKeyboard()
    {
        if (KeyboardStick.IsPushed && !IsGameCovered)
        {
            if (!keysDown)
            {
                keysDown = true;
                Show();
                onBeginMovement.Invoke();
            }

            SetDeflection(KeyboardStick.Value);
        }
        else if (keysDown)
            Release();
    }

    private void SetDeflection(Vector2 delta)
    {
        dt = new Vector3(delta, 0);
        if (useUI)
            MoveHandle(dt.X, dt.Y);
    }

    private void Release()
    {
        mouseDown = false;
        keysDown = false;
        if (useUI && !usePermamentUI)
            area.Object.SetActive(false);
        MoveHandle(0, 0);
        onEndMovement.Invoke();
        dt = Vector3.Zero;
    }

    private void Show()
    {
        if (useUI)
            area.Object.SetActive(true);
    }
}
