namespace Driftrow.Widgets;

/// <summary>
/// Show and hide animations for screens and speech bubbles: the object named "Window" pops up, its "Ribbon" and "Close" button follow a
/// moment later, and the whole "Panel" fades. Each part is optional.
/// </summary>
public static class InterfaceStates
{
    public const string Idle = "Idle";
    public const string Show = "Show";
    public const string Hide = "Hide";

    private const float ShowLength = 0.32f;
    private const float HideLength = 0.16f;

    public static AnimatorController Screen { get; } =
        ShowAndHide<UIBaseScreen>(Appear, Disappear, s => s.OnShowAnimationFinished(), s => s.OnHideAnimationFinished());

    /// <summary>Only fades the "Panel", because the pop-ups in the HUD have animations of their own.</summary>
    public static AnimatorController Hud { get; } =
        ShowAndHide<UIBaseScreen>(FadeIn, FadeOut, s => s.OnShowAnimationFinished(), s => s.OnHideAnimationFinished());

    public static AnimatorController Bubble { get; } =
        ShowAndHide<CharacterDialog>(Appear, Disappear, d => d.OnShowAnimationFinished(), d => d.OnHideAnimationFinished());

    /// <summary>The bobbing animation of the boat illustration.</summary>
    public static AnimatorController Boat { get; } = new(new AnimatorState(Idle, new Clip(3, Bob, loops: true))) { IsUnscaled = true };

    private static void Bob(Rig rig, float time) =>
        rig.Self.Move(0, 5 * MathF.Sin(time * MathF.Tau)).Rotate(0, 0, 2.2f * MathF.Cos(time * MathF.Tau));

    private static AnimatorController ShowAndHide<T>(Pose appear, Pose disappear, Action<T> shown, Action<T> hidden)
        where T : class =>
        new(
            new AnimatorState(Idle, new Clip(1, static (_, _) => { })),
            new AnimatorState(Show, new Clip(ShowLength, appear).Call(1, shown)),
            new AnimatorState(Hide, new Clip(HideLength, disappear).Call(1, hidden))
        )
        {
            IsUnscaled = true,
        };

    private static void FadeIn(Rig rig, float time) => rig["Panel"].Fade(MathF.Min(1, time * 2.5f));

    private static void FadeOut(Rig rig, float time) => rig["Panel"].Fade(1 - time);

    private static void Appear(Rig rig, float time)
    {
        FadeIn(rig, time);
        rig["Window"].Scale(1 - (0.3f * Spring(time))).Move(0, -70 * Spring(time));
        rig["Ribbon"].Scale(1 - (0.6f * Spring(DelayedTime(time, 0.3f))));
        rig["Close"].Scale(1 - Spring(DelayedTime(time, 0.45f)));
    }

    private static void Disappear(Rig rig, float time)
    {
        FadeOut(rig, time);
        rig["Window"].Scale(1 - (0.14f * time * time)).Move(0, -50 * time * time);
    }

    /// <summary>Normalized time for an animation that starts late and ends together with the others.</summary>
    private static float DelayedTime(float time, float start) => Math.Clamp((time - start) / (1 - start), 0, 1);

    /// <summary>Eases from 1 to 0 with a small overshoot.</summary>
    private static float Spring(float time) => (1 - time) * MathF.Cos(time * MathF.PI * 1.15f);
}
