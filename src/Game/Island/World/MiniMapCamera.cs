/// <summary>The camera above the minimap.</summary>
public sealed class MiniMapCamera : Component
{
    public Camera cam = null!;
    public SimpleUIJoystick? joystick;

    public void UpdateCameraZoom() { } // TODO
}
