namespace Driftrow.Content.Rewards;

/// <summary>The UI animations of the rewards screens. They use unscaled time.</summary>
internal static class RewardsAnimations
{
    public static AnimatorController Spinner { get; } = Loop(1.1f, static (rig, time) => rig["Ring"].Rotate(0, 0, -360 * time));

    /// <summary>Bobs and tilts an image.</summary>
    public static AnimatorController Bob { get; } =
        Loop(2.4f, static (rig, time) => rig.Self.Move(0, 8 * Wave(time)).Rotate(0, 0, 4 * Wave(time + 0.25f)));

    /// <summary>Pulses a button's scale to invite a click.</summary>
    public static AnimatorController Pulse { get; } = Loop(1.2f, static (rig, time) => rig.Self.Scale(1 + (0.035f * Wave(time))));

    /// <summary>Scales the children "Star 0" to "Star 2" up and down in turn.</summary>
    public static AnimatorController Twinkle { get; } =
        Loop(
            2.6f,
            static (rig, time) =>
            {
                rig["Star 0"].Scale(0.65f + (0.35f * Wave(time)));
                rig["Star 1"].Scale(0.65f + (0.35f * Wave(time + 0.33f)));
                rig["Star 2"].Scale(0.65f + (0.35f * Wave(time + 0.66f)));
            }
        );

    /// <summary>Rocks the HUD's tile once while the mascot waves.</summary>
    public static AnimatorController Tile { get; } =
        new(
            new AnimatorState("Idle", new Clip(1, static (_, _) => { })),
            new AnimatorState("ShowIncentive", new Clip(1.4f, Rock).Call<Animator>(1, static animator => animator.Play("Idle")))
        )
        {
            IsUnscaled = true,
        };

    private static void Rock(Rig rig, float time)
    {
        var strength = MathF.Sin(Math.Min(1, time) * MathF.PI);
        rig["Profile Box"].Rotate(0, 0, 5 * strength * Wave(3 * time)).Scale(1 + (0.06f * strength));
    }

    private static float Wave(float time) => MathF.Sin(time * MathF.Tau);

    private static AnimatorController Loop(float seconds, Pose pose) =>
        new(new AnimatorState("Idle", new Clip(seconds, pose, loops: true))) { IsUnscaled = true };
}
