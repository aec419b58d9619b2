/*
 * Appends one animator layer per panel name to the layers of InterfaceStates.Screen. The name
 * serves as layer, boolean parameter and element name at once, so all three must match.
 */
using Driftrow.Widgets;

namespace Driftrow.Content.MiniGames;

/// <summary>
/// The animator controller of a mini-game's screen: the usual show and hide, plus a layer for each panel that a boolean parameter toggles.
/// </summary>
internal static class MinigameScreenStates
{
    private const float PopTime = 0.3f;
    private const float FadeTime = 0.15f;

    public static AnimatorController With(IEnumerable<string> panels) =>
        new([.. InterfaceStates.Screen.Layers, .. panels.Select(Layer)]) { IsUnscaled = true };

    private static AnimatorLayer Layer(string panel)
    {
        var off = $"{panel} Off";
        var on = $"{panel} On";
        var leaving = $"{panel} Leaving";
        return new AnimatorLayer(
            panel,
            new AnimatorState(off, new Clip(1, (rig, _) => rig[panel].Object?.SetActive(false))),
            new AnimatorState(on, new Clip(PopTime, (rig, time) => Pop(rig[panel], time))),
            new AnimatorState(leaving, new Clip(FadeTime, (rig, time) => rig[panel].Fade(1 - time).Scale(1 - (0.15f * time))))
        )
        {
            // The element stays active while it fades: only the off state deactivates it, and that
            // follows once the leaving clip has played through.
            Transitions = [new(null, on, Condition.Is(panel)), new(on, leaving, Condition.IsNot(panel)), new(leaving, off) { After = 1 }],
        };
    }

    private static void Pop(RigPart panel, float time)
    {
        panel.Object?.SetActive(true);
        // The scale starts at 0.6, passes 1 at about time 0.38, overshoots to about 1.12 and
        // settles at 1.
        panel.Fade(MathF.Min(1, time * 3)).Scale(1 - (0.4f * (1 - time) * MathF.Cos(time * MathF.PI * 1.3f)));
    }
}
