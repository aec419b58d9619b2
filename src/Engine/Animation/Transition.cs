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
