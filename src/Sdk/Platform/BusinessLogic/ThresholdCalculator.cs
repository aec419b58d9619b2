namespace Norvella.BusinessLogic;

/// <summary>Tells which thresholds a lifetime revenue has newly passed. Those passed before a list was installed never fire.</summary>
public sealed class ThresholdCalculator
{
    private readonly LifetimeRevenue lifetimeRevenue;
    private ThresholdCalculatorConfiguration configuration = new();
    private int actualThresholdIndex;

    public ThresholdCalculator(ThresholdCalculatorConfiguration? configuration, LifetimeRevenue lifetimeRevenue)
    {
        this.lifetimeRevenue = lifetimeRevenue;
        UpdateConfiguration(configuration);
    }

    public float ActualThreshold => Thresholds.ElementAtOrDefault(actualThresholdIndex);

    public bool EventsEnabled
    {
        get => configuration.eventsEnabled;
        set => configuration.eventsEnabled = value;
    }

    private List<float> Thresholds => configuration.thresholds ?? [];

    public void UpdateConfiguration(ThresholdCalculatorConfiguration? newConfiguration)
    {
        configuration = newConfiguration ?? new();
        CalculateActualThreshold();
    }

    /// <summary>Moves past the thresholds that were reached, in list order. One passed while events are off is skipped for good.</summary>
    public void CalculateThreshold(Action<float> thresholdPassed)
    {
        while (actualThresholdIndex + 1 < Thresholds.Count && IsReached(Thresholds[actualThresholdIndex + 1]))
        {
            actualThresholdIndex++;
            if (EventsEnabled)
                thresholdPassed(ActualThreshold);
        }
    }

    private bool IsReached(float threshold) => lifetimeRevenue.Value >= threshold;

    private void CalculateActualThreshold() => actualThresholdIndex = Math.Max(0, Thresholds.TakeWhile(IsReached).Count() - 1);
}
