namespace Driftrow.Engine.Animation;

/// <summary>The layers and states that an <see cref="Animator"/> can play. Any number of animators can share one controller.</summary>
public sealed class AnimatorController
{
    public AnimatorController(params AnimatorLayer[] layers) => Layers = layers;

    /// <summary>A controller of one layer, which begins in its first state.</summary>
    public AnimatorController(params AnimatorState[] states) => Layers = [new AnimatorLayer("Base Layer", states)];

    /// <summary>The layers, applied in order. Where two layers move the same part, their offsets add up.</summary>
    public IReadOnlyList<AnimatorLayer> Layers { get; }

    /// <summary>Whether to run on unscaled time, for UI that animates while the game is paused.</summary>
    public bool IsUnscaled { get; init; }
}
