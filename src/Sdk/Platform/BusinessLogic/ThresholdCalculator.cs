namespace Norvella.BusinessLogic;

/// <summary>
/// Detects the thresholds that the lifetime revenue newly passes. Thresholds already passed when the list is set never fire.
/// </summary>
public sealed class ThresholdCalculator
{
    private readonly LifetimeRevenue lifetimeRevenue;
    private ThresholdCalculatorConfiguration configuration = new();

    /// <summary>The last reached threshold; -1 while the revenue is below the first, which a patch may set above 0.</summary>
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

    /// <summary>Advances through the reached thresholds in list order. A threshold passed while events are disabled never fires.</summary>
    public void CalculateThreshold(Action<float> thresholdPassed)
    {
        while (actualThresholdIndex + 1 < Thresholds.Count && IsReached(Thresholds[actualThresholdIndex + 1]))
        {
            actualThresholdIndex++;
            if (EventsEnabled)
                thresholdPassed(ActualThreshold);
        }
    }

    /// <summary>Skips the thresholds already reached. Needed whenever the list changes.</summary>
    public void CalculateActualThreshold() => actualThresholdIndex = Thresholds.TakeWhile(IsReached).Count() - 1;

    private bool IsReached(float threshold) => lifetimeRevenue.Value >= threshold;
}
