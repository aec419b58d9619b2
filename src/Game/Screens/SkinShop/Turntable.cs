/// <summary>Spins the shop's preview model one full turn when the selection changes.</summary>
public sealed class Turntable : Component
{
    private const float SpinTime = 0.9f;

    private float spun = SpinTime;

    public void Spin() => spun = 0;

    protected override void OnFrame()
    {
        spun = Math.Min(SpinTime, spun + Clock.UnscaledDelta);
        var left = 1 - (spun / SpinTime);
        Transform.LocalAngles = new Vector3(0, 360 * left * left * left, 0);
    }
}
