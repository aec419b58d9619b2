/*
 * Holds all kinds of parameters as doubles in one dictionary with case-sensitive names. A name has
 * a single value whichever setter wrote it, and one that was never set reads as 0. Testing
 * conditions leaves triggers set; they are reset by a separate call, so a failed test uses up
 * none.
 */
namespace Driftrow.Engine.Animation;

// Parameters are set by game code and tested by transitions.
public sealed partial class Animator
{
    private readonly Dictionary<string, double> parameters = new(StringComparer.Ordinal);

    public void SetInt(string parameter, int value) => parameters[parameter] = value;

    public void SetFloat(string parameter, float value) => parameters[parameter] = value;

    public void SetBool(string parameter, bool value) => parameters[parameter] = value ? 1 : 0;

    /// <summary>Fires a trigger: it stays set until a transition has used it.</summary>
    public void SetTrigger(string trigger) => parameters[trigger] = 1;

    public void ResetTrigger(string trigger) => parameters[trigger] = 0;

    /// <summary>
    /// Cuts off the fraction: 2.9 reads as 2.
    /// </summary>
    public int GetInt(string parameter) => (int)parameters.GetValueOrDefault(parameter);

    public float GetFloat(string parameter) => (float)parameters.GetValueOrDefault(parameter);

    /// <summary>
    /// Every condition must hold; an empty array counts as met.
    /// </summary>
    internal bool AreConditionsMet(Condition[] conditions)
    {
        foreach (var condition in conditions)
        {
            if (!condition.IsMet(parameters.GetValueOrDefault(condition.Parameter)))
                return false;
        }

        return true;
    }

    /// <summary>
    /// Resets only parameters tested with Fired; those in other comparisons keep their values.
    /// </summary>
    internal void ConsumeTriggers(Condition[] conditions)
    {
        foreach (var condition in conditions)
        {
            if (condition.Comparison == Comparison.Fired)
                ResetTrigger(condition.Parameter);
        }
    }
}
