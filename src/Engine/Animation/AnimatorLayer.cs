namespace Driftrow.Engine.Animation;

public sealed class AnimatorLayer(string name, params AnimatorState[] states)
{
    public string Name => name;

    /// <summary>The states; the layer begins in the first.</summary>
    public IReadOnlyList<AnimatorState> States => states;

    public IReadOnlyList<Transition> Transitions { get; init; } = [];

    internal AnimatorState? Find(string state) => Array.Find(states, s => s.Name == state);
}
