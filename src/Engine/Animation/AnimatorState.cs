namespace Driftrow.Engine.Animation;

public sealed record AnimatorState(string Name, Clip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>Seconds in which the state before gives way to this one.</summary>
    public float FadeIn { get; init; }
}
