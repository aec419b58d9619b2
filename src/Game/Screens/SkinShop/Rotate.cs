/// <summary>Turns its object, also while the game stands still.</summary>
public sealed class Rotate : Component
{
    /// <summary>In degrees a second.</summary>
    public float rotationsPerSecond = 1;

    public float z;

    protected override void OnFrame()
    {
        z -= rotationsPerSecond * Clock.UnscaledDelta;
        Transform.LocalAngles = new Vector3(0, 0, z);
    }
}
