namespace Driftrow.Content.Models.Animals;

/// <summary>
/// The walk cycle. At higher speeds the stride is longer and each foot spends less time on the ground. A planted foot moves back exactly as
/// fast as the body moves forward, so it never slides.
/// </summary>
internal static class Gait
{
    private const float FullSpeed = 5.5f;

    /// <summary>The distance covered by one full cycle at the given speed.</summary>
    public static float Stride(float speed) => float.Lerp(0.75f, 2.1f, SpeedFraction(speed));

    public static void Walk(Rig rig, float time)
    {
        var speedFraction = SpeedFraction(rig.Speed);
        // At very low speeds the walk blends into the idle pose.
        var weight = Math.Clamp(rig.Speed * 2.5f, 0, 1);
        Step(rig[PartNames.FootRight], rig.Speed, time, weight);
        Step(rig[PartNames.FootLeft], rig.Speed, (time + 0.5f) % 1, weight);

        var bounce = MathF.Abs(Motion.Wave(time + 0.1f));
        var sway = Motion.Wave(time) * weight;
        rig[PartNames.Body]
            .Move(0, bounce * float.Lerp(0.05f, 0.13f, speedFraction) * weight)
            .Rotate(float.Lerp(2, 9, speedFraction) * weight, sway * 5, sway * -6)
            .Squash(1 + (((bounce * 0.09f) - 0.05f) * weight));
        rig[PartNames.Head].Rotate(-3 * weight, sway * -5, sway * 5);
        rig[PartNames.HandRight].Rotate(sway * 42, 0, 8 * weight);
        rig[PartNames.HandLeft].Rotate(sway * -42, 0, -8 * weight);
        rig[PartNames.Tail].Rotate(0, sway * 16, 0);
        Motion.Breathe(rig, (float)(Clock.Time % 2 / 2), 1 - weight);
    }

    /// <summary>Moves a foot through its cycle: first planted, then swinging forward.</summary>
    private static void Step(RigPart foot, float speed, float time, float weight)
    {
        var stanceFraction = float.Lerp(0.6f, 0.4f, SpeedFraction(speed));
        var reach = Stride(speed) * stanceFraction / 2 * weight;
        if (time < stanceFraction)
        {
            foot.Move(0, 0, reach - (2 * reach * time / stanceFraction));
            return;
        }

        var swing = (time - stanceFraction) / (1 - stanceFraction);
        var lift = MathF.Sin(swing * MathF.PI) * weight;
        foot.Move(0, lift * 0.2f, float.Lerp(-reach, reach, Motion.Ease(swing, 0, 1))).Rotate(lift * 28 * (1 - (2 * swing)), 0, 0);
    }

    private static float SpeedFraction(float speed) => Math.Clamp(speed / FullSpeed, 0, 1);
}
