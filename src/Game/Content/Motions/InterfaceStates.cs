using Driftrow.Engine.Animation;

namespace Driftrow.Content.Motions;

/// <summary>
/// How screens and bubbles come and go: the object named "Window" pops up, "Panel" with everything on it fades. Each part
/// is optional.
/// </summary>
public static class InterfaceStates
{
    public const string Idle = "Idle";
    public const string Show = "Show";
    public const string Hide = "Hide";

    private const float ShowLength = 0.28f;
    private const float HideLength = 0.16f;

    public static AnimatorController Screen { get; } =
        ShowAndHide<UIBaseScreen>(s => s.OnShowAnimationFinished(), s => s.OnHideAnimationFinished());

    public static AnimatorController Bubble { get; } =
        ShowAndHide<CharacterDialog>(d => d.OnShowAnimationFinished(), d => d.OnHideAnimationFinished());

    private static AnimatorController ShowAndHide<T>(Action<T> shown, Action<T> hidden) where T : class => new(
        new AnimatorState(Idle, new Clip(1, static (_, _) => { })),
        new AnimatorState(Show, new Clip(ShowLength, Appear).Call(1, shown)),
        new AnimatorState(Hide, new Clip(HideLength, Vanish).Call(1, hidden)))
    {
        IsUnscaled = true,
    };

    private static void Appear(Rig rig, float time)
    {
        rig["Panel"].Fade(MathF.Min(1, time * 2.2f));
        rig["Window"].Scale(1 - (0.3f * Spring(time)));
    }

    private static void Vanish(Rig rig, float time)
    {
        rig["Panel"].Fade(1 - time);
        rig["Window"].Scale(1 - (0.14f * time * time));
    }

    /// <summary>From 1 to 0, a little past it, and back.</summary>
    private static float Spring(float time) => (1 - time) * MathF.Cos(time * MathF.PI * 1.15f);
}
