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

public sealed class AnimatorLayer(string name, params AnimatorState[] states)
{
    public string Name => name;

    /// <summary>The states; the layer begins in the first.</summary>
    public IReadOnlyList<AnimatorState> States => states;

    public IReadOnlyList<Transition> Transitions { get; init; } = [];

    internal AnimatorState? Find(string state) => Array.Find(states, s => s.Name == state);
}

public sealed record AnimatorState(string Name, Clip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>Seconds in which the state before gives way to this one.</summary>
    public float FadeIn { get; init; }
}
