namespace Driftrow.Engine.Animation;

/// <summary>A change of state that the animator makes by itself, once all conditions hold.</summary>
/// <param name="From">The state it leaves; null for any other than <paramref name="To"/>.</param>
public sealed record Transition(string? From, string To, params Condition[] When)
{
    /// <summary>The clip's time that must be reached, 1 for its end; null for at once.</summary>
    public float? After { get; init; }

    /// <summary>Seconds in which one state gives way to the other.</summary>
    public float Fade { get; init; }
}

/// <summary>A test of one parameter.</summary>
public sealed record Condition(string Parameter, Comparison Comparison, double Value)
{
    public static Condition Is(string parameter) => new(parameter, Comparison.Equal, 1);

    public static Condition IsNot(string parameter) => new(parameter, Comparison.Equal, 0);

    /// <summary>Holds once for each time the trigger is fired.</summary>
    public static Condition Fired(string trigger) => new(trigger, Comparison.Fired, 1);

    public static Condition Equal(string parameter, int value) => new(parameter, Comparison.Equal, value);

    public static Condition Above(string parameter, double value) => new(parameter, Comparison.Above, value);

    public static Condition Below(string parameter, double value) => new(parameter, Comparison.Below, value);

    internal bool Holds(double actual) => Comparison switch
    {
        Comparison.Above => actual > Value,
        Comparison.Below => actual < Value,
        _ => actual == Value,
    };
}

public enum Comparison
{
    Equal,
    Above,
    Below,
    Fired,
}
