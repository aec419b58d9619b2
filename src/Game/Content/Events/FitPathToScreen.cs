namespace Driftrow.Content.Events;

/// <summary>Lays a path out as a gentle wave from one side of a camera's view to the other.</summary>
internal sealed class FitPathToScreen : Component
{
    /// <summary>How far the path extends beyond each edge of the view.</summary>
    private const float OffscreenMargin = 1.8f;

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
        var halfWidth = (Camera.OrthographicSize * aspect) + OffscreenMargin;
        for (var i = 0; i < Path.points.Count; i++)
        {
            var progress = i / (Path.points.Count - 1f);
            Path.points[i].LocalPosition = new Vector3(
                float.Lerp(-halfWidth, halfWidth, progress),
                WaveHeight * MathF.Sin(progress * MathF.Tau * 1.5f),
                0
            );
        }

        Path.Remeasure();
    }
}
