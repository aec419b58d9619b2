/// <summary>
/// Squashes and stretches a producer's model on each harvest hit and when it becomes full. Nothing else may scale that model. The component
/// is disabled while idle.
/// </summary>
public sealed class Wobble : Component
{
    private const float Length = 0.45f;
    private const float Depth = 0.16f;
    private const float Swings = 2.5f;

    private float time;
    private Vector3? restSize;

    /// <summary>Starts the squash animation, which returns to the original scale.</summary>
    public void Play()
    {
        restSize ??= Transform.LocalScale;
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
        var left = Math.Max(0, 1 - (time / Length));
        var height = 1 - (Depth * left * left * MathF.Cos(time / Length * Swings * MathF.Tau));
        var width = 1 / MathF.Sqrt(height);
        Transform.LocalScale = restSize!.Value * new Vector3(width, height, width);
        if (left > 0)
            return;
        restSize = null;
        Enabled = false;
    }
}
