/// <summary>Rotates its object around the z axis, even while the game is paused.</summary>
public sealed class Rotate : Component
{
    /// <summary>The rotation speed in degrees per second, despite the name.</summary>
    public float rotationsPerSecond = 1;

    public float z;

    protected override void OnFrame()
    {
        z -= rotationsPerSecond * Clock.UnscaledDelta;
        Transform.LocalAngles = new Vector3(0, 0, z);
    }
}
