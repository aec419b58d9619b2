namespace Driftrow.Content.Events;

/// <summary>Stretches a path from one side of a camera's picture to the other, in gentle waves.</summary>
internal sealed class FitPathToScreen : Component
{
    /// <summary>It begins and ends out of sight.</summary>
    private const float Beyond = 1.8f;

    private const float WaveHeight = 0.9f;

    private float aspect;

    public SimpleVectorPath Path { get; set; } = null!;

    public Camera Camera { get; set; } = null!;

    protected override void OnCreated() => Stretch();

    protected override void OnFrame() => Stretch();

    private void Stretch()
    {
        if (aspect == Camera.Aspect)
            return;
        aspect = Camera.Aspect;
        var reach = (Camera.OrthographicSize * aspect) + Beyond;
        for (var i = 0; i < Path.points.Count; i++)
        {
            var way = i / (Path.points.Count - 1f);
            Path.points[i].LocalPosition = new Vector3(float.Lerp(-reach, reach, way), WaveHeight * MathF.Sin(way * MathF.Tau * 1.5f), 0);
        }

        Path.Remeasure();
    }
}
