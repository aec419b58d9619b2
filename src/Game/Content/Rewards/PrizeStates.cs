namespace Driftrow.Content.Rewards;

/// <summary>The movements and curves of the prize screens and of the mascot's speech.</summary>
internal static class PrizeStates
{
    /// <summary>The part "Window" pops up whenever its object is switched on.</summary>
    public static AnimatorController PopUp { get; } = new(new AnimatorState("Show", new Clip(0.35f, Pop))) { IsUnscaled = true };

    /// <summary>The same, with the two other states that a speech of the onboarding walk is asked to play.</summary>
    public static AnimatorController Speech { get; } =
        new(
            new AnimatorState("Idle", new Clip(1, static (_, _) => { })),
            new AnimatorState("Show", new Clip(0.35f, Pop)),
            new AnimatorState("Hide", new Clip(0.15f, static (rig, time) => rig["Window"].Fade(1 - time)))
        )
        {
            IsUnscaled = true,
        };

    /// <summary>Floats and rocks a little, to draw the eye.</summary>
    public static AnimatorController Hover { get; } =
        new(new AnimatorState("Hover", new Clip(2.4f, Rock, loops: true))) { IsUnscaled = true };

    /// <summary>From 0 to 1, a little past it, and back.</summary>
    public static float Overshoot(float time) => 1 - ((1 - time) * MathF.Cos(time * MathF.PI * 1.1f));

    public static float Smooth(float time) => Models.Animals.Motion.Ease(time, 0, 1);

    private static void Pop(Rig rig, float time) => rig["Window"].Scale(0.6f + (0.4f * Overshoot(time))).Fade(Math.Min(1, time * 4));

    private static void Rock(Rig rig, float time) =>
        rig.Self.Move(0, 9 * MathF.Sin(time * MathF.Tau)).Turn(0, 0, 2.5f * MathF.Cos(time * MathF.Tau));
}
