namespace Driftrow.Engine.Animation;

/// <summary>What an <see cref="Animator"/> can play: layers of states. One controller serves any number of animators.</summary>
public sealed class AnimatorController
{
    public AnimatorController(params AnimatorLayer[] layers) => Layers = layers;

    /// <summary>A controller of one layer, which begins in its first state.</summary>
    public AnimatorController(params AnimatorState[] states) => Layers = [new AnimatorLayer("Base Layer", states)];

    /// <summary>Layers move the parts one after the other; where two move the same part, the movements add up.</summary>
    public IReadOnlyList<AnimatorLayer> Layers { get; }

    /// <summary>Runs on real time, as the interface does while the game stands still.</summary>
    public bool IsUnscaled { get; init; }
}
