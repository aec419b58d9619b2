/*
 * Poses the shared rig for one moment of a clip. A method takes the normalised time, turns it into
 * a few weights through Ease, Bump and Wave, and scales angles (in degrees) and offsets by them.
 * AnimalStates wraps the poses in looping clips, so a pose has to end where it began, or the
 * animal jerks at the seam. The time windows here and the hit times there belong together: moving
 * one means moving the other. Head, hands and tail hang from the body and follow it, while the
 * feet hang from the root and don't.
 */
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.Models.Animals;

/// <summary>The poses of the animations that all animals share. A work animation strikes at the hit time of its clip.</summary>
internal static class AnimalMoves
{
    public static void Idle(Rig rig, float time) => Breathe(rig, time);

    /// <summary>Swings an axe down from over the head.</summary>
    public static void Chop(Rig rig, float time)
    {
        // The axe goes up until 0.4, stays there until 0.46 and is down at 0.56, so the hit at
        // 0.54 comes near the end of the fall. With raised at 1 and struck at 0, the right hand is
        // at 55 + 105 = 160 and the left one at 50 + 90 = 140.
        var raised = Ease(time, 0, 0.4f) - Ease(time, 0.46f, 0.56f);
        var struck = Bump(time, 0.5f, 0.95f);
        RaiseHands(rig, 55 + (105 * raised) - (12 * struck), 50 + (90 * raised) - (12 * struck));
        rig[PartNames.GripRight].Rotate(70 - (60 * raised) + (15 * struck), 0, 0);
        rig[PartNames.Body].Rotate((-13 * raised) + (15 * struck), -8 * raised, 0).Squash(1 + (0.06f * raised) - (0.09f * struck));
        rig[PartNames.Head].Rotate((8 * raised) - (6 * struck), 0, 0);
    }

    /// <summary>Dips a net into the water and lifts it out.</summary>
    public static void Net(Rig rig, float time)
    {
        // The net stays down from 0.4 to 0.6. The hit at 0.62 comes just as it starts to rise,
        // which is also when lifted sets in.
        var dipped = Ease(time, 0.1f, 0.4f) - Ease(time, 0.6f, 0.85f);
        var lifted = Bump(time, 0.6f, 1);
        RaiseHands(rig, 95 - (45 * dipped) + (35 * lifted), 85 - (40 * dipped) + (30 * lifted));
        rig[PartNames.GripRight].Rotate(45 + (50 * dipped) - (45 * lifted), 0, 0);
        rig[PartNames.Body].Rotate((20 * dipped) - (8 * lifted), 10 * Wave(time), 0).Squash(1 - (0.05f * dipped) + (0.05f * lifted));
    }

    /// <summary>Sweeps a scythe from right to left.</summary>
    public static void Scythe(Rig rig, float time)
    {
        var swept = Ease(time, 0.32f, 0.62f) - Ease(time, 0.72f, 1);
        var drawn = Bump(time, 0, 0.42f);
        // The body's turn starts at 38, and a full sweep takes 88 off, leaving -50. The head turns
        // the other way, from -20 to 25, so that it swings through about 43 degrees instead of 88
        // and keeps facing the work.
        rig[PartNames.Body].Rotate(10, 38 + (12 * drawn) - (88 * swept), -4 * swept).Squash(1 - (0.04f * Bump(time, 0.4f, 0.7f)));
        rig[PartNames.Head].Rotate(4, -20 + (45 * swept), 0);
        RaiseHands(rig, 62, 70);
        rig[PartNames.GripRight].Rotate(58, 0, 0);
    }

    /// <summary>Bends down, picks something up and holds it up.</summary>
    public static void Pick(Rig rig, float time)
    {
        // The animal is fully bent from 0.4 to 0.5, with the hit at 0.45 in the middle. Only the
        // right hand then uses shown: it ends up 75 higher, as the one that holds the find.
        var bent = Ease(time, 0, 0.4f) - Ease(time, 0.5f, 0.85f);
        var shown = Bump(time, 0.6f, 1);
        rig[PartNames.Body].Rotate(30 * bent, 0, 0).Squash(1 - (0.13f * bent) + (0.05f * shown));
        rig[PartNames.Head].Rotate((12 * bent) - (8 * shown), 0, 0);
        RaiseHands(rig, 35 + (30 * bent) + (75 * shown), 20 + (35 * bent));
    }

    /// <summary>Jumps at the enemy with a straight blow.</summary>
    public static void Attack(Rig rig, float time)
    {
        // The arm is drawn back by 0.3 and let go between 0.36 and 0.46, while the thrust already
        // starts at 0.38. The overlap makes one fluid movement, and the hit at 0.45 falls at its
        // turn. The body goes from 0.1 behind its place to 0.22 in front of it.
        var drawn = Ease(time, 0, 0.3f) - Ease(time, 0.36f, 0.46f);
        var struck = Bump(time, 0.38f, 0.85f);
        Hop(rig, 0.22f * Bump(time, 0.2f, 0.5f));
        rig[PartNames.Body]
            .Move(0, 0, (0.22f * struck) - (0.1f * drawn))
            .Rotate((14 * struck) - (10 * drawn), (22 * drawn) - (18 * struck), 0);
        RaiseHands(rig, 70 + (85 * drawn) + (8 * struck), 30 - (30 * struck));
        rig[PartNames.GripRight].Rotate(25 + (55 * struck), 0, 0);
    }

    /// <summary>Knocks with a hammer.</summary>
    public static void Repair(Rig rig, float time)
    {
        // The hammer takes 0.38 of the clip to rise but only 0.08 to fall, which gives the knock
        // its force. It is down at 0.5, exactly the hit time.
        var raised = Ease(time, 0, 0.38f) - Ease(time, 0.42f, 0.5f);
        rig[PartNames.Body].Rotate(18 - (8 * raised), 0, 0).Squash(0.94f + (0.04f * raised));
        rig[PartNames.Head].Rotate(4, 0, 3 * Wave(time));
        RaiseHands(rig, 52 + (62 * raised), 48);
        rig[PartNames.GripRight].Rotate(62 - (38 * raised), 0, 0);
    }

    /// <summary>Hands things over with both arms.</summary>
    public static void Deposit(Rig rig, float time)
    {
        var given = Bump(time, 0.15f, 0.8f);
        rig[PartNames.Body].Rotate((12 * given) - 3, 0, 0).Squash(1 + (0.04f * given));
        RaiseHands(rig, 45 + (55 * given), 45 + (55 * given));
    }

    /// <summary>Jumps for joy with both arms up.</summary>
    public static void Victory(Rig rig, float time)
    {
        var jump = Bump(time, 0.18f, 0.72f);
        // The first window is the crouch before the jump, the second the landing after it. Both
        // overlap slightly with the jump (0.18 to 0.72), so the stretch blends into the squash.
        var landed = Bump(time, 0, 0.2f) + Bump(time, 0.7f, 1);
        Hop(rig, 0.55f * jump);
        rig[PartNames.Body].Rotate(-5 * jump, 14 * Wave(time), 0).Squash(1 + (0.1f * jump) - (0.14f * landed));
        rig[PartNames.Head].Rotate(-12 * jump, 0, 6 * Wave(time * 2));
        RaiseHands(rig, 130 + (40 * jump), 130 + (40 * jump));
    }

    /// <summary>Waves with the right hand.</summary>
    public static void Greet(Rig rig, float time)
    {
        // Twice the time doubles the pace of the swing. The factor must stay whole, or the hand
        // wouldn't be back at its start when the clip repeats.
        var swing = Wave(time * 2);
        RaiseHands(rig, 150, 12);
        rig[PartNames.HandRight].Rotate(0, 0, 24 * swing);
        rig[PartNames.Body].Rotate(0, 0, -5 + (2 * swing)).Squash(1 + (0.03f * Wave(time)));
        rig[PartNames.Head].Rotate(-4, 0, 9 + (3 * swing));
    }

    /// <summary>Sleeps with a lowered head, breathing deeply.</summary>
    public static void Sleep(Rig rig, float time)
    {
        var breath = Wave(time);
        rig[PartNames.Body].Rotate(9, 0, 0).Squash(0.9f + (0.035f * breath));
        rig[PartNames.Head].Move(0, -0.05f, 0.03f).Rotate(20 + (5 * breath), 0, 9);
        RaiseHands(rig, 28, 28);
    }

    /// <summary>Takes bites with a deep nod.</summary>
    public static void Munch(Rig rig, float time)
    {
        // The window from 0.2 to 0.7 is centred on 0.45, the hit time of the clip.
        var bite = Bump(time, 0.2f, 0.7f);
        rig[PartNames.Body].Rotate(26 * bite, 0, 0).Squash(1 - (0.06f * bite));
        rig[PartNames.Head].Rotate(24 * bite, 0, 4 * Wave(time)).Move(0, 0, 0.05f * bite);
        rig[PartNames.HandRight].Rotate(30 * bite, 0, 10 * bite);
        rig[PartNames.HandLeft].Rotate(30 * bite, 0, -10 * bite);
        rig[PartNames.Tail].Rotate(-20 * bite, 0, 0);
    }

    /// <summary>Beats wings or flippers, leaning forward, with the feet behind.</summary>
    public static void Swim(Rig rig, float time)
    {
        var beat = Wave(time);
        // The minus sign lets the body sink while the wings rise and lifts it when they beat down.
        rig[PartNames.Body].Move(0, 0.07f * -beat).Rotate(22, 0, 0);
        rig[PartNames.Head].Rotate(-16, 0, 0);
        rig[PartNames.HandRight].Rotate(0, 0, 45 + (38 * beat));
        rig[PartNames.HandLeft].Rotate(0, 0, -45 - (38 * beat));
        // The feet don't inherit the body's lean, so they are raised and moved back on their own.
        // The opposite signs of 14 make them kick in turn.
        rig[PartNames.FootRight].Move(0, 0.1f - (0.05f * beat), -0.22f).Rotate(45 + (14 * beat), 0, 0);
        rig[PartNames.FootLeft].Move(0, 0.1f - (0.05f * beat), -0.22f).Rotate(45 - (14 * beat), 0, 0);
        rig[PartNames.Tail].Rotate(12 * beat, 0, 0);
    }

    /// <summary>Holds a trunk with both arms and rocks it.</summary>
    public static void Shake(Rig rig, float time)
    {
        RaiseHands(rig, 88, 88);
        // The head counters the body's roll of 10 with -8, which leaves a roll of only 2 and keeps
        // the face almost upright.
        rig[PartNames.Body].Rotate(6, 0, 10 * Wave(time)).Move(0.05f * Wave(time), 0);
        rig[PartNames.Head].Rotate(0, 0, -8 * Wave(time));
    }

    /// <summary>
    /// The jump ends at 0.7, which is the hit time of this clip, so the hit marks the landing. The
    /// second squash starts a little earlier, at 0.68.
    /// </summary>
    public static void Bounce(Rig rig, float time)
    {
        var jump = Bump(time, 0.15f, 0.7f);
        Hop(rig, 0.3f * jump);
        rig[PartNames.Body].Squash(1 + (0.08f * jump) - (0.12f * (Bump(time, 0, 0.18f) + Bump(time, 0.68f, 1))));
    }

    /// <summary>Arms stretched forward under a load; plays over any other movement.</summary>
    public static void Carry(Rig rig, float time) => RaiseHands(rig, 62, 62);
}
