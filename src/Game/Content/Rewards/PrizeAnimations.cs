namespace Driftrow.Content.Rewards;

/// <summary>Animations and easing curves of the prize screens and the mascot's speech bubble.</summary>
internal static class PrizeAnimations
{
    /// <summary>Scales and fades in the child "Window" whenever the object is activated.</summary>
    public static AnimatorController PopUp { get; } = new(new AnimatorState("Show", new Clip(0.35f, Pop))) { IsUnscaled = true };

    /// <summary>Like <see cref="PopUp"/>, plus the "Idle" and "Hide" states that the onboarding speech bubble plays.</summary>
    public static AnimatorController Speech { get; } =
        new(
            new AnimatorState("Idle", new Clip(1, static (_, _) => { })),
            new AnimatorState("Show", new Clip(0.35f, Pop)),
            new AnimatorState("Hide", new Clip(0.15f, static (rig, time) => rig["Window"].Fade(1 - time)))
        )
        {
            IsUnscaled = true,
        };

    /// <summary>Bobs and tilts the object slightly, to attract attention.</summary>
    public static AnimatorController Hover { get; } =
        new(new AnimatorState("Hover", new Clip(2.4f, Rock, loops: true))) { IsUnscaled = true };

    /// <summary>An easing curve from 0 to 1 that overshoots slightly before it settles.</summary>
    public static float Overshoot(float time) => 1 - ((1 - time) * MathF.Cos(time * MathF.PI * 1.1f));

    public static float Smooth(float time) => Models.Animals.Motion.Ease(time, 0, 1);

    private static void Pop(Rig rig, float time) => rig["Window"].Scale(0.6f + (0.4f * Overshoot(time))).Fade(Math.Min(1, time * 4));

    private static void Rock(Rig rig, float time) =>
        rig.Self.Move(0, 9 * MathF.Sin(time * MathF.Tau)).Rotate(0, 0, 2.5f * MathF.Cos(time * MathF.Tau));
}
