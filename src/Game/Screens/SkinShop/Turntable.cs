/// <summary>Spins the shop's preview model one full turn when the selection changes.</summary>
public sealed class Turntable : Component
{
    private const float SpinTime = 0.9f;

    private float elapsed = SpinTime;

    public void Spin() => elapsed = 0;

    protected override void OnFrame()
    {
        elapsed = Math.Min(SpinTime, elapsed + Clock.UnscaledDelta);
        var remaining = 1 - (elapsed / SpinTime);
        Transform.LocalAngles = new Vector3(0, 360 * remaining * remaining * remaining, 0);
    }
}
