namespace Driftrow.Engine.Animation;

/// <summary>A change of state that the animator makes by itself, once all conditions hold.</summary>
/// <param name="From">The source state; null for any state other than <paramref name="To"/>.</param>
public sealed record Transition(string? From, string To, params Condition[] When)
{
    /// <summary>The normalised clip time that must be reached first (1 is the end); null for no wait.</summary>
    public float? After { get; init; }

    /// <summary>Duration of the cross-fade in seconds.</summary>
    public float Fade { get; init; }
}
