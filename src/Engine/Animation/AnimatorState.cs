namespace Driftrow.Engine.Animation;

public sealed record AnimatorState(string Name, Clip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>Duration in seconds of the cross-fade from the previous state.</summary>
    public float FadeIn { get; init; }
}
