/*
 * Pairs state names with clips whose functions pose a Rig for a time that runs from 0 to 1 over
 * the clip, whatever its length in seconds. The three controllers are shared static instances that
 * SharkFightContent assigns to the animators. Parts are looked up by name, so the names must match
 * those of the built objects. Looping poses end where they began, which avoids a jump.
 */
using Driftrow.Content.Models.Animals;
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.MiniGames.SharkFight;

/// <summary>The animations of the shark, the fighter and the fighter's arms.</summary>
internal static class SharkFightStates
{
    public const string Flinch = "Flinch";

    /// <summary>
    /// A fraction of the clip: 0.52 of 0.9 seconds is about 0.47 seconds. The lunge in Munch and
    /// the OnBite call both use it, which keeps the splinters in step with the jaws.
    /// </summary>
    private const float JawsShutTime = 0.52f;

    /// <summary>
    /// The second layer lets a flinch play over the munching without restarting it. Flinch needs no
    /// transition back, because Recoil has faded to no force by its end.
    /// </summary>
    public static AnimatorController Shark { get; } =
        new(
            new AnimatorLayer(
                "Body",
                new AnimatorState(
                    "Munch",
                    new Clip(0.9f, Munch, loops: true).Call<SharkFightEffects>(JawsShutTime, static effects => effects.OnBite())
                ),
                new AnimatorState("Death", new Clip(2.9f, Death))
            ),
            new AnimatorLayer(
                "Hit",
                new AnimatorState("Unhurt", new Clip(1, static (_, _) => { })),
                new AnimatorState(Flinch, new Clip(0.35f, Recoil))
            )
        );

    public static AnimatorController Fighter { get; } =
        new(
            new AnimatorLayer(
                "Body",
                new AnimatorState("Idle", new Clip(2.2f, AnimalMoves.Idle, loops: true)),
                new AnimatorState("AttackShark", new Clip(0.4f, AnimalMoves.Attack)),
                new AnimatorState("Happy", new Clip(0.9f, AnimalMoves.Victory, loops: true))
            )
            {
                Transitions = [new("AttackShark", "Idle") { After = 1, Fade = 0.1f }],
            }
        );

    public static AnimatorController Arms { get; } =
        new(
            new AnimatorLayer(
                "Arms",
                new AnimatorState("Idle", new Clip(1.6f, Guard, loops: true)),
                new AnimatorState("Attack", new Clip(0.34f, Strike))
            )
            {
                Transitions = [new("Attack", "Idle") { After = 1, Fade = 0.1f }],
            }
        );

    private static void Munch(Rig rig, float time)
    {
        // The shark draws back, lunges until the jaws shut, then tears from side to side. The sine
        // starts from zero at the bite, so the shaking sets in without a jerk, and the lunge is
        // released between 0.75 and 1 for the next loop.
        var drawn = Bump(time, 0.05f, 0.5f);
        var struck = Ease(time, 0.4f, JawsShutTime) - Ease(time, 0.75f, 1);
        var torn = MathF.Sin((time - JawsShutTime) * 42) * Bump(time, JawsShutTime, 0.86f);
        rig[PartNames.Body]
            .Move(0, 0.18f * drawn, (0.1f * struck) - (0.1f * drawn))
            .Rotate((17 * struck) - (10 * drawn), 7 * torn, 4 * torn);
        rig[PartNames.Head].Rotate((6 * struck) - (14 * drawn), 10 * torn, 0).Squash(1 + (0.08f * drawn) - (0.12f * struck));
        SpreadFins(rig, 40 + (30 * drawn));
    }

    /// <summary>The shark falls onto its side, floats for a moment and sinks.</summary>
    private static void Death(Rig rig, float time)
    {
        var toppled = Ease(time, 0.05f, 0.4f);
        // Two bumps, a high and a low one, come before the sinking, which starts at 0.7. With the
        // 0.25 for lying on its side, the body ends at 0.25 - 1.7 = -1.45.
        var height = (0.6f * Bump(time, 0, 0.38f)) + (0.12f * Bump(time, 0.42f, 0.7f)) - (1.7f * Ease(time, 0.7f, 1));
        rig[PartNames.Body].Move(0, height + (0.25f * toppled), 0).Rotate(-25 * toppled, 0, (-72 * toppled) + (8 * Wave(time * 2)));
        rig[PartNames.Head].Rotate(20 * toppled, 14 * Wave(time * 3), 0);
        SpreadFins(rig, 60 + (30 * Wave(time * 7) * (1 - time)));
    }

    private static void Recoil(Rig rig, float time)
    {
        // Starts at 0.4 so that the first frame already shows the hit, reaches 0.9 at time 0.1 and
        // then falls to 0 at the end.
        var force = (1 - time) * MathF.Min(1, 0.4f + (time * 6));
        rig[PartNames.Body].Rotate(-14 * force, 0, 9 * force).Squash(1 - (0.2f * force));
        rig[PartNames.Head].Rotate(0, 22 * force * Wave(time * 1.5f), 14 * force);
    }

    private static void SpreadFins(Rig rig, float degrees)
    {
        rig[PartNames.HandRight].Rotate(0, 0, degrees);
        rig[PartNames.HandLeft].Rotate(0, 0, -degrees);
    }

    private static void Guard(Rig rig, float time)
    {
        rig["Right Arm"].Move(0, 0.018f * Wave(time)).Rotate(0, 0, 3 * Wave(time));
        rig["Left Arm"].Move(0, -0.018f * Wave(time));
    }

    /// <summary>The first-person attack, timed to hit within two frames of the tap.</summary>
    private static void Strike(Rig rig, float time)
    {
        // The ease begins before the clip does, so the arm is already on its way at time 0. It is
        // fully out at 0.2, or 0.068 seconds, and returns between 0.4 and 1.
        var reach = Ease(time, -0.1f, 0.2f) - Ease(time, 0.4f, 1);
        rig["Right Arm"].Move(-0.05f * reach, 0.4f * reach, 0.5f * reach).Rotate(0, 0, 22 * reach);
        rig["Paddle"].Rotate(38 * reach, 0, 0);
        rig["Left Arm"].Move(-0.05f * reach, -0.1f * reach, -0.08f * reach);
    }
}
