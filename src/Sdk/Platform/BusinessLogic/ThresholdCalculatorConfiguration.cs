namespace Norvella.BusinessLogic;

/// <summary>The lifetime revenues at which events are sent.</summary>
public sealed class ThresholdCalculatorConfiguration
{
    /// <summary>US dollars, ascending from 0.</summary>
    public List<float> thresholds = [];
    public bool eventsEnabled = true;

    /// <summary>Sorts the list and makes it begin with 0.</summary>
    public void Validate()
    {
        thresholds ??= [];
        thresholds.Sort();
        if (thresholds is not [0, ..])
            thresholds.Insert(0, 0);
    }
}
