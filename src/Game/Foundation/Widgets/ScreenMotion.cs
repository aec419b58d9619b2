namespace Driftrow.Widgets;

/// <summary>
/// How screens come and go: the states "Show", "Hide" and "Idle" that <see cref="UIBaseScreen"/> plays. They move the
/// part named "Panel" and let the one named "Shade" fade. They run on real time, as some screens stop the game.
/// </summary>
public static class ScreenMotion
{
    private const float HideTime = 0.16f;
    private const float Below = 900;

    /// <summary>The panel pops up in its place.</summary>
    public static readonly AnimatorController Pop = Of(static (panel, shown) =>
        panel.Scale(0.7f + (0.3f * Overshoot(shown))).Fade(MathF.Min(1, shown * 2.5f)));

    /// <summary>The panel rises from the lower edge.</summary>
    public static readonly AnimatorController Rise = Of(static (panel, shown) => panel.Move(0, (Overshoot(shown, 0.8f) - 1) * Below));

    private static AnimatorController Of(Action<RigPart, float> pose)
    {
        return new AnimatorController(
            new AnimatorState("Idle", new Clip(1, static (_, _) => { }, loops: true)),
            new AnimatorState("Show", new Clip(Style.PopTime, (rig, time) => Show(rig, time))
                .Call<UIBaseScreen>(1, static screen => screen.OnShowAnimationFinished())),
            new AnimatorState("Hide", new Clip(HideTime, (rig, time) => Show(rig, 1 - time))
                .Call<UIBaseScreen>(1, static screen => screen.OnHideAnimationFinished()))) { IsUnscaled = true };

        void Show(Rig rig, float shown)
        {
            pose(rig["Panel"], Math.Clamp(shown, 0, 1));
            rig["Shade"].Fade(Math.Clamp(shown, 0, 1));
        }
    }

    /// <summary>From 0 to 1, a little beyond, and back.</summary>
    private static float Overshoot(float time, float strength = 1.7f)
    {
        var left = time - 1;
        return 1 + (left * left * (((strength + 1) * left) + strength));
    }
}
