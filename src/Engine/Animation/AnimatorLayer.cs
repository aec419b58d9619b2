/*
 * Holds one layer's states and the transitions between them, which LayerPlayer reads to start,
 * advance and switch states.
 */
namespace Driftrow.Engine.Animation;

public sealed class AnimatorLayer(string name, params AnimatorState[] states)
{
    public string Name => name;

    /// <summary>The states; the layer begins in the first.</summary>
    public IReadOnlyList<AnimatorState> States => states;

    /// <summary>
    /// Order is priority: LayerPlayer follows the first transition that is ready and whose target
    /// exists, at most one per advance.
    /// </summary>
    public IReadOnlyList<Transition> Transitions { get; init; } = [];

    /// <summary>
    /// Case-sensitive; the first of duplicate names wins, and on null LayerPlayer skips the
    /// transition.
    /// </summary>
    internal AnimatorState? Find(string name)
    {
        foreach (var state in states)
        {
            if (state.Name == name)
                return state;
        }

        return null;
    }
}
