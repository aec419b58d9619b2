/*
 * Animates the shark's attack as a single looping clip. The pose is blended from three phases,
 * drawing back, striking and tearing, and the clip calls OnBite on SharkJaws at the moment the
 * strike lands.
 */
using Driftrow.Content.Events;
using Driftrow.Content.Models.Animals;
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.Motions;

/// <summary>The shark's animator controller.</summary>
public static class SharkStates
{
    /// <summary>
    /// A fraction of the clip that times both the pose and the call to OnBite, so the two stay
    /// together.
    /// </summary>
    private const float BiteTime = 0.52f;

    public static AnimatorController Controller { get; } =
        new(new AnimatorState("Much/Peck", new Clip(1, Bite, loops: true).Call<SharkJaws>(BiteTime, static jaws => jaws.OnBite())));

    /// <summary>The bite pose: the shark rears up, lunges onto the edge and shakes it.</summary>
    private static void Bite(Rig rig, float time)
    {
        var drawn = Bump(time, 0.05f, 0.5f);
        // Rises from 0.4 to the bite, holds, and returns to 0 from 0.8 on, ready for the next
        // loop.
        var struck = Ease(time, 0.4f, BiteTime) - Ease(time, 0.8f, 1);
        // Counting from the bite starts the shaking at 0, without a jerk.
        var torn = MathF.Sin((time - BiteTime) * 42) * Bump(time, BiteTime, 0.86f);
        rig[PartNames.Body]
            .Move(0, 0.25f * drawn, (0.42f * struck) - (0.12f * drawn))
            .Rotate((36 * struck) - (16 * drawn), 9 * torn, 5 * torn)
            .Squash(1 + (0.08f * drawn) - (0.1f * Bump(time, BiteTime - 0.05f, BiteTime + 0.16f)));
        rig[PartNames.Head].Rotate((16 * struck) - (20 * drawn), 12 * torn, 0);
        rig[PartNames.HandRight].Rotate(-30 * struck, 0, 40 + (30 * drawn));
        rig[PartNames.HandLeft].Rotate(-30 * struck, 0, -40 - (30 * drawn));
        rig[PartNames.Tail].Rotate(20 * Wave(time * 2), 0, 0);
    }
}
