/*
 * Compares one named animator parameter, as a double, with a fixed value. The factory methods pick
 * the comparison and value; LayerPlayer follows a transition only when the animator finds its
 * conditions met, then has the animator consume their triggers.
 */
namespace Driftrow.Engine.Animation;

/// <summary>A transition's condition on one animator parameter.</summary>
public sealed record Condition(string Parameter, Comparison Comparison, double Value)
{
    /// <summary>
    /// Flags are numbers: exactly 1 meets Is and exactly 0 meets IsNot, so a parameter at 2 meets
    /// neither.
    /// </summary>
    public static Condition Is(string parameter) => new(parameter, Comparison.Equal, 1);

    public static Condition IsNot(string parameter) => new(parameter, Comparison.Equal, 0);

    /// <summary>A condition that is met once each time the trigger is set.</summary>
    public static Condition Fired(string trigger) => new(trigger, Comparison.Fired, 1);

    public static Condition Equal(string parameter, int value) => new(parameter, Comparison.Equal, value);

    public static Condition Above(string parameter, double value) => new(parameter, Comparison.Above, value);

    public static Condition Below(string parameter, double value) => new(parameter, Comparison.Below, value);

    /// <summary>
    /// Above and Below are strict, so Above with 0.5 fails at 0.5. Equal and Fired share the last
    /// case.
    /// </summary>
    internal bool IsMet(double actual) =>
        Comparison switch
        {
            Comparison.Above => actual > Value,
            Comparison.Below => actual < Value,
            _ => actual == Value,
        };
}
