namespace Driftrow.Widgets;

/// <summary>Animator controllers for HUD elements.</summary>
public static class HudStates
{
    public const string Idle = "Idle";

    private const float FlashTime = 0.5f;
    private const float GainTime = 0.22f;
    private const float PulseTime = 1.6f;

    /// <summary>The money display: "Picture" bounces on income; the whole display shakes and "Red" flashes when money is short.</summary>
    public static AnimatorController Money { get; } =
        new(
            new AnimatorState(Idle, new Clip(1, static (rig, _) => rig["Red"].Fade(0))),
            new AnimatorState("Gain", new Clip(GainTime, Bounce)),
            new AnimatorState("FlashRed", new Clip(FlashTime, ShakeAndFlash))
        );

    /// <summary>An offer button, whose "Outline" pulses by expanding and fading.</summary>
    public static AnimatorController Offer { get; } =
        new(
            new AnimatorState(Idle, new Clip(1, static (rig, _) => rig["Outline"].Fade(0))),
            new AnimatorState("Pulse", new Clip(PulseTime, PulseOutline))
        );

    /// <summary>A pop-up message: its "Window" scales in, holds and fades out.</summary>
    public static AnimatorController PopUp { get; } = new(new AnimatorState(Idle, new Clip(1, PopIn)));

    /// <summary>The tapping hand that shows a new player where to press.</summary>
    public static AnimatorController Hand { get; } = new(new AnimatorState(Idle, new Clip(0.9f, Tap, loops: true))) { IsUnscaled = true };

    private static void Tap(Rig rig, float time)
    {
        var lift = MathF.Abs(MathF.Cos(time * MathF.PI));
        rig.Self.Move(8 * lift, -26 * lift).Scale(1 + (0.08f * lift));
    }

    private static void PopIn(Rig rig, float time)
    {
        var grown = MathF.Min(1, time * 6);
        rig["Window"].Scale(grown + (0.25f * MathF.Sin(grown * MathF.PI))).Fade(MathF.Min(1, (1 - time) * 5));
    }

    private static void Bounce(Rig rig, float time)
    {
        rig["Red"].Fade(0);
        rig["Picture"].Scale(1 + (0.16f * MathF.Sin(time * MathF.PI)));
    }

    private static void ShakeAndFlash(Rig rig, float time)
    {
        rig.Self.Move(14 * MathF.Sin(time * MathF.Tau * 3) * (1 - time), 0);
        rig["Red"].Fade(1 - time);
    }

    private static void PulseOutline(Rig rig, float time)
    {
        var progress = time * 2 % 1;
        rig["Outline"].Scale(1 + (0.35f * progress)).Fade(time < 1 ? 1 - progress : 0);
    }
}
