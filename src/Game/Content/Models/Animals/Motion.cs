namespace Driftrow.Content.Models.Animals;

/// <summary>Curves and pose helpers for procedural animations.</summary>
internal static class Motion
{
    /// <summary>One period of a sine wave as time goes from 0 to 1.</summary>
    public static float Wave(float time) => MathF.Sin(time * MathF.Tau);

    /// <summary>Smoothstep from 0 to 1 between two times.</summary>
    public static float Ease(float time, float from, float to)
    {
        var progress = Math.Clamp((time - from) / (to - from), 0, 1);
        return progress * progress * (3 - (2 * progress));
    }

    /// <summary>Half a sine wave between two times, peaking at 1; 0 outside them.</summary>
    public static float Bump(float time, float from, float to) =>
        time <= from || time >= to ? 0 : MathF.Sin((time - from) / (to - from) * MathF.PI);

    public static void Breathe(Rig rig, float time, float strength = 1)
    {
        var breath = Wave(time) * strength;
        rig[PartNames.Body].Squash(1 + (breath * 0.022f));
        rig[PartNames.Head].Move(0, breath * 0.012f).Rotate(breath * 1.5f, 0, 0);
        rig[PartNames.HandRight].Rotate(0, 0, breath * 4);
        rig[PartNames.HandLeft].Rotate(0, 0, breath * -4);
        rig[PartNames.Tail].Rotate(0, Wave(time * 2) * strength * 9, 0);
    }

    /// <summary>Lifts the whole animal off the ground.</summary>
    public static void Hop(Rig rig, float height)
    {
        rig[PartNames.Body].Move(0, height);
        rig[PartNames.FootRight].Move(0, height * 0.85f).Rotate(height * 50, 0, 0);
        rig[PartNames.FootLeft].Move(0, height * 0.85f).Rotate(height * 50, 0, 0);
    }

    /// <summary>Swings both arms forward by the given degrees: 90 points ahead, 180 straight up.</summary>
    public static void RaiseHands(Rig rig, float right, float left)
    {
        rig[PartNames.HandRight].Rotate(-right, 0, Spread(right));
        rig[PartNames.HandLeft].Rotate(-left, 0, -Spread(left));
    }

    /// <summary>The outward angle that keeps a raised arm clear of the head.</summary>
    public static float Spread(float raised)
    {
        var up = (1 - MathF.Cos(raised * Angles.ToRadians)) / 2;
        return 52 * up * up;
    }
}
