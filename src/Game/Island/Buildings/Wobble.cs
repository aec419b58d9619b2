/// <summary>
/// Squashes and stretches a producer's model on each harvest hit and when it becomes full. Nothing else may scale that model. The component
/// is disabled while idle.
/// </summary>
public sealed class Wobble : Component
{
    private const float Duration = 0.45f;
    private const float Amplitude = 0.16f;
    private const float Oscillations = 2.5f;

    private float time;
    private Vector3? restScale;

    /// <summary>Starts the squash animation, which returns to the original scale.</summary>
    public void Play()
    {
        restScale ??= Transform.LocalScale;
        time = 0;
        Enabled = true;
    }

    protected override void OnCreated()
    {
        if (GetInParents<ProductionBuilding>() is { } producer)
        {
            producer.onHarvest.Add(Play);
            producer.onProductionComplete.Add(Play);
        }

        Enabled = false;
    }

    protected override void OnFrame()
    {
        time += Clock.Delta;
        var remaining = Math.Max(0, 1 - (time / Duration));
        var height = 1 - (Amplitude * remaining * remaining * MathF.Cos(time / Duration * Oscillations * MathF.Tau));
        var width = 1 / MathF.Sqrt(height);
        Transform.LocalScale = restScale!.Value * new Vector3(width, height, width);
        if (remaining > 0)
            return;
        restScale = null;
        Enabled = false;
    }
}
