/*
 * Poses the thrower and the net as functions of a clip's progress from 0 to 1. States and
 * Transitions take the thrower from idle through spin and throw to haul, and no transition here
 * leaves the haul; NetThrowEffects plays another state on layer 1 when the count begins. Net is a
 * separate controller, which CastingNet puts on the net's model and which follows its own "Open"
 * parameter.
 */
using Driftrow.Content.Models.Animals;
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>The animations of the net and of the thrower. The thrower's play on the arm layer of every outfit.</summary>
internal static class NetThrowAnimations
{
    public const string Idle = "Net-Idle";

    private const string Spin = "Net-Spin";
    private const string Throw = "Net-Throw";
    private const string Haul = "Net-Haul";

    public static AnimatorState[] States { get; } =
    [
        new(Idle, new Clip(2.2f, Hold, loops: true)),
        new(Spin, new Clip(0.5f, Whirl, loops: true)),
        new(Throw, new Clip(4, Fling)),
        new(Haul, new Clip(0.9f, Pull, loops: true)),
    ];

    /// <summary>
    /// The trigger for the throw has the same name as its state. The haul has no condition and
    /// starts when the 4-second throw clip has played through.
    /// </summary>
    public static Transition[] Transitions { get; } =
    [
        new(Idle, Spin, Condition.Is("Spinning")) { Fade = 0.2f },
        new(Spin, Throw, Condition.Fired(Throw)) { Fade = 0.1f },
        new(Throw, Haul) { After = 1, Fade = 0.3f },
    ];

    /// <summary>The net's controller: replaces the bundle with the open net, which spreads as it flies.</summary>
    public static AnimatorController Net { get; } =
        new(
            new AnimatorLayer(
                "Net",
                new AnimatorState("Closed", new Clip(1, static (rig, _) => ShowOpen(rig, false))),
                new AnimatorState("Open", new Clip(4, Spread))
            )
            {
                Transitions = [new("Closed", "Open", Condition.Is("Open")), new("Open", "Closed", Condition.IsNot("Open"))],
            }
        );

    /// <summary>The idle pose. The bundle points along -x by default, and is rotated by 90 degrees to hang down.</summary>
    private static void Hold(Rig rig, float time)
    {
        RaiseHands(rig, 20, 15);
        rig[PartNames.HandRight].Rotate(0, 0, 85);
        rig["Net Swing"].Rotate(5 * Wave(time), 0, 90);
    }

    private static void Whirl(Rig rig, float time)
    {
        // Sine, cosine and the 360-degree swing all end where they began, so the loop has no
        // visible seam.
        var (sin, cos) = MathF.SinCos(time * MathF.Tau);
        RaiseHands(rig, 168 + (12 * sin), 40);
        rig[PartNames.Body].Rotate(4 * sin, 0, 8 + (5 * cos)).Squash(1.04f);
        rig["Net Swing"].Move(-0.2f, 0.45f).Rotate(0, time * 360, -14).Scale(1.2f);
    }

    private static void Fling(Rig rig, float time)
    {
        // The lunge reaches 1 within the first 5% of the clip (0.2 s), holds, and fades out
        // between 15% and 40% (0.6 s to 1.6 s).
        var lunge = Ease(time, 0, 0.05f) - Ease(time, 0.15f, 0.4f);
        RaiseHands(rig, 85 + (25 * lunge), 70 - (90 * lunge));
        rig[PartNames.Body].Rotate(20 * lunge, -25 * lunge, 0);
        rig[PartNames.Head].Rotate(-18 * Bump(time, 0.1f, 1), 0, 0);
    }

    private static void Pull(Rig rig, float time)
    {
        RaiseHands(rig, 72 + (22 * Wave(time)), 72 - (22 * Wave(time)));
        rig[PartNames.Body].Rotate(-9, 12 * Wave(time), 0).Squash(0.97f + (0.03f * Wave(time * 2)));
    }

    private static void Spread(Rig rig, float time)
    {
        ShowOpen(rig, true);
        // The easing starts at -0.1, so the net is already slightly open in its first frame; it is
        // full width at 0.6, or 2.4 s.
        var width = 0.16f + (0.84f * Ease(time, -0.1f, 0.6f));
        // The spin slows down as it goes: 405 degrees by half time, 540 at the end.
        rig["Open Net"].Rotate(0, 540 * time * (2 - time), 0).Scale(width, 1 + (0.5f * Bump(time, 0, 1)), width);
    }

    private static void ShowOpen(Rig rig, bool isOpen)
    {
        // Both objects are set on each call, so exactly one shows whichever state came before.
        rig["Open Net"].Object?.SetActive(isOpen);
        rig["Bundle"].Object?.SetActive(!isOpen);
    }
}
