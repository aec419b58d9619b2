/*
 * Poses loot animals while they wait, hop or fly. The controller holds one looping clip for each
 * state, and each clip calls its pose method with a time that runs from 0 to 1. A pose is computed
 * from that time alone, so it has to end as it began for the loop to be seamless.
 */
using Driftrow.Content.Models.Animals;
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.Motions;

/// <summary>The animator controller of loot animals. The child named "Sack" lags behind the body.</summary>
public static class LootAnimalStates
{
    public const string Idle = "Idle";
    public const string Hop = "Hop";
    public const string Fly = "Fly";

    private const float FadeSeconds = 0.12f;

    public static AnimatorController Controller { get; } =
        new(
            new AnimatorState(Idle, new Clip(1.6f, Wait, loops: true)) { FadeIn = FadeSeconds },
            new AnimatorState(Hop, new Clip(0.5f, Leap, loops: true)) { FadeIn = FadeSeconds },
            new AnimatorState(Fly, new Clip(0.55f, Flap, loops: true)) { FadeIn = FadeSeconds }
        );

    /// <summary>The idle pose: the animal looks around and jumps to attract attention.</summary>
    private static void Wait(Rig rig, float time)
    {
        var jump = Bump(time, 0.62f, 0.86f);
        Breathe(rig, time);
        // The class name is needed, because Hop alone means the state's name here.
        Motion.Hop(rig, 0.45f * jump);
        // The look around is over at 0.55, before the jump starts at 0.62.
        rig[PartNames.Head].Rotate(0, 28 * Wave(Math.Clamp(time / 0.55f, 0, 1)), 0);
        RaiseWings(rig, 95 * jump);
        // The sack's window opens 0.08 after the jump's, about 0.13 seconds of the 1.6 second
        // clip.
        rig["Sack"].Move(0, 0.16f * Bump(time, 0.7f, 0.95f)).Rotate(0, 0, 8 * Wave(time * 4));
    }

    private static void Leap(Rig rig, float time)
    {
        var air = Bump(time, 0.12f, 0.88f);
        // The landing is split over the loop's end and its start.
        var landed = Bump(time, 0, 0.14f) + Bump(time, 0.86f, 1);
        Motion.Hop(rig, 0.6f * air);
        rig[PartNames.Body].Rotate(14 - (18 * air), 0, 7 * Wave(time)).Squash(1 + (0.1f * air) - (0.2f * landed));
        RaiseWings(rig, 110 * air);
        rig["Sack"].Move(0, 0.2f * Bump(time, 0.35f, 1)).Rotate(-16 * Bump(time, 0.2f, 1), 0, 12 * Wave(time));
    }

    private static void Flap(Rig rig, float time)
    {
        var beat = Wave(time);
        rig[PartNames.Body].Move(0, -0.12f * beat).Rotate(18, 0, 0);
        rig[PartNames.Head].Rotate(-14, 0, 4 * beat);
        RaiseWings(rig, 80 + (55 * beat));
        rig[PartNames.FootRight].Move(0, 0.1f, -0.2f).Rotate(60, 0, 0);
        rig[PartNames.FootLeft].Move(0, 0.1f, -0.2f).Rotate(60, 0, 0);
        // Trails the wings by a fifth of the loop.
        rig["Sack"].Rotate(12 * Wave(time - 0.2f), 0, 6 * beat);
    }

    private static void RaiseWings(Rig rig, float raised)
    {
        rig[PartNames.HandRight].Rotate(0, 0, raised);
        rig[PartNames.HandLeft].Rotate(0, 0, -raised);
    }
}
