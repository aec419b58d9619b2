/// <summary>Rotates its object to match the camera's view direction.</summary>
public sealed class Billboard : Component
{
    public Transform? cam;

    public void FindCam() => cam = Camera.Main?.Transform;

    protected override void OnCreated() => FindCam();

    protected override void OnLateFrame()
    {
        if (cam.IsAlive())
            Transform.Rotation = Angles.LookRotation(cam.Forward, Vector3.UnitY);
    }
}
