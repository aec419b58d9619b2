/// <summary>Moves a camera from one pose to another.</summary>
public sealed class CameraPan : Component
{
    public Transform camera = null!;
    public Transform start = null!;
    public Transform end = null!;
    public float time = 10;

    public void StartAnim()
    {
        // Set the start pose first, so that a repeated call pans the whole way and not from the
        // camera's current place.
        camera.Position = start.Position;
        camera.Rotation = start.Rotation;
        SimpleAnimation.AnimatePositionRotation(time, camera, end, end.Rotation);
    }
}
