/*
 * Builds the controller that animates the mascot, with poses computed in code. State pairs a name
 * with a clip, whose pose method receives the rig and a time that the poses treat as running from
 * 0 to 1, whatever the clip's length in seconds. Idle loops, while the other states play once and
 * a transition leads them back to it. MascotView starts a state by passing its name to the
 * animator.
 */
using Driftrow.Content.Models.Animals;
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.Rewards;

/// <summary>The mascot's animation states. Each returns to "Idle" when it ends.</summary>
public static class MascotStates
{
    public const string Idle = "Idle";
    public const string Show = "Show";
    public const string ShowIncentive = "ShowIncentive";
    public const string Cheer = "Cheer";
    public const string Defeat = "Defeat";
    public const string Dance = "Dance";

    private const float Fade = 0.15f;

    /// <summary>
    /// A new one-shot state has to be added twice: as a State and in the array of the transitions,
    /// without which nothing here would lead it back to Idle.
    /// </summary>
    public static AnimatorController Controller { get; } =
        new(
            new AnimatorLayer(
                "Body",
                State(Idle, 2.4f, AnimalMoves.Idle),
                State(Show, 0.7f, PopUp),
                State(ShowIncentive, 2.2f, Greet),
                State(Cheer, 0.9f, Jump),
                State(Defeat, 2, Droop),
                State(Dance, 2.4f, Sway)
            )
            {
                Transitions =
                [
                    .. ((string[])[Show, ShowIncentive, Cheer, Defeat, Dance]).Select(static state => new Transition(state, Idle)
                    {
                        After = 1,
                        Fade = Fade,
                    }),
                ],
            }
        )
        {
            IsUnscaled = true,
        };

    private static AnimatorState State(string name, float seconds, Pose pose) =>
        new(name, new Clip(seconds, pose, loops: name == Idle)) { FadeIn = Fade };

    /// <summary>Lifts the hands sideways, since the wide head would hide them if they went straight up.</summary>
    private static void SpreadHands(Rig rig, float right, float left)
    {
        // The shift grows with the angle: 90 degrees moves a hand 0.08 sideways and 0.15 along z,
        // 45 half as far, and 0 leaves it in place. The left hand mirrors the right.
        rig[PartNames.HandRight].Rotate(0, 0, right).Move(0.08f * right / 90, 0, 0.15f * right / 90);
        rig[PartNames.HandLeft].Rotate(0, 0, -left).Move(-0.08f * left / 90, 0, 0.15f * left / 90);
    }

    private static void Greet(Rig rig, float time)
    {
        var swing = Wave(time * 5);
        SpreadHands(rig, 92 + (24 * swing), 0);
        rig[PartNames.Body].Rotate(0, 0, 4 + swing);
        rig[PartNames.Head].Rotate(-3, 0, 9 + (2 * swing));
    }

    private static void PopUp(Rig rig, float time)
    {
        var hop = Bump(time, 0, 0.6f);
        Hop(rig, 0.16f * hop);
        rig[PartNames.Body].Squash(1 + (0.1f * hop) - (0.12f * Bump(time, 0.55f, 1)));
        SpreadHands(rig, 80 * Bump(time, 0, 1), 80 * Bump(time, 0, 1));
    }

    // Low enough to stay inside the HUD's tile.
    private static void Jump(Rig rig, float time)
    {
        // The absolute value makes a hop of the wave's negative half too, while the head's roll
        // keeps the sign and so tips to the other side.
        var hop = MathF.Abs(Wave(time));
        Hop(rig, 0.14f * hop);
        rig[PartNames.Body].Squash(0.94f + (0.12f * hop));
        rig[PartNames.Head].Rotate(-8 * hop, 0, 8 * Wave(time));
        SpreadHands(rig, 65 + (30 * hop), 65 + (30 * hop));
    }

    private static void Droop(Rig rig, float time)
    {
        var sad = Ease(time, 0, 0.2f);
        rig[PartNames.Body].Rotate(8 * sad, 0, 0).Squash(1 - (0.08f * sad));
        rig[PartNames.Head].Rotate(22 * sad, 14 * sad * Wave(time * 2), 0);
        rig[PartNames.HandRight].Rotate(0, 0, -16 * sad);
        rig[PartNames.HandLeft].Rotate(0, 0, 16 * sad);
    }

    private static void Sway(Rig rig, float time)
    {
        var beat = Wave(time * 3);
        Hop(rig, 0.08f * MathF.Abs(beat));
        rig[PartNames.Body].Rotate(0, 18 * beat, 9 * beat);
        rig[PartNames.Head].Rotate(0, 0, -10 * beat);
        rig[PartNames.Tail].Rotate(0, 30 * beat, 0);
        // The hands swing in opposition: a beat of 1 gives 92 and 8 degrees, a beat of -1 gives 8
        // and 92.
        SpreadHands(rig, 50 + (42 * beat), 50 - (42 * beat));
    }
}
