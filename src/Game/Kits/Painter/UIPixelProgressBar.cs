/// <summary>
/// A bar that fills towards the painted amount of a <see cref="PixelCounter"/>, and raises an event once when it is full.
/// </summary>
public sealed class UIPixelProgressBar : Component
{
    /// <summary>Seconds between two counts, each of which waits for the GPU.</summary>
    public const float RefreshInterval = 0.25f;

    public ValueElement<float> slider = null!;
    public PixelCounter counter = null!;

    /// <summary>The count at which the bar is full.</summary>
    public int maxPixels = 255;
    public float targetValue;
    public bool completed;
    public double lastRefresh;

    public EventList onComplete { get; } = new();

    public void Refresh()
    {
        if (Clock.Time - lastRefresh < RefreshInterval)
            return;

        lastRefresh = Clock.Time;
        targetValue = counter.Count() / (float)Math.Max(1, maxPixels);
    }

    protected override void OnEnabled()
    {
        completed = false;
        lastRefresh = 0;
        slider.Value = 0;
        targetValue = 0;
    }

    protected override void OnStarted()
    {
        slider.Value = 0;
        counter.onCountChanged.Add(Refresh);
    }

    protected override void OnFrame()
    {
        if (slider.Value < targetValue)
            slider.Value = Math.Min(targetValue, slider.Value + Clock.Delta);
        if (slider.Value < 1 || completed)
            return;

        completed = true;
        onComplete.Invoke();
        EngineLog.Info("Clean Complete");
    }
}
