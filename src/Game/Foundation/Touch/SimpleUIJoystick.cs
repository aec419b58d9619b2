/// <summary>The stick on the screen that steers the player.</summary>
public sealed class SimpleUIJoystick : Component
{
    public bool useUI = true;
    public bool useDynamicPosition = true;
    public bool usePermamentUI = true;
    public UiElement root = null!;
    public UiElement area = null!;
    public UiElement handle = null!;
    public readonly EventList onBeginMovement = new();
    public readonly EventList onEndMovement = new();

    private Vector3 dt;

    /// <summary>How far the stick is pushed, at most 1 long.</summary>
    public Vector2 joystickDelta => new(dt.X, dt.Y);

    public bool isActive => false; // TODO

    public void MoveHandle(float x, float y) => dt = new Vector3(x, y, 0); // TODO
}
