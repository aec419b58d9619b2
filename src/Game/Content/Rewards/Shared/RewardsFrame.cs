using Driftrow.Widgets;
using KyrraSDK;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>
/// Builds the structure of every rewards screen: a canvas with the screen's component, and a hidden panel with backdrop and window.
/// </summary>
public static class RewardsFrame
{
    public const int DashboardOrder = 30;

    /// <summary>The sort order of the Discord, treasure and piggy bank screens.</summary>
    public const int FeatureOrder = 32;

    public const int LoginOrder = 34;
    public const int MessageOrder = 36;
    public const int OnboardingOrder = 38;

    /// <param name="root">The parent object, which is activated after the tutorial.</param>
    /// <param name="window">The screen's content. It must always show a button named "Close", which the back key presses.</param>
    /// <param name="playsOwnAnimation">
    /// Puts the animator on the screen's own object, for a screen that plays "Show" itself. Otherwise the panel plays it
    /// whenever it becomes active.
    /// </param>
    /// <param name="setup">Sets the screen's fields.</param>
    public static T Of<T>(Transform root, string name, UiElement window, int order, bool playsOwnAnimation = false, Action<T>? setup = null)
        where T : BaseUIScreen, new()
    {
        var canvas = Make<Canvas>(name);
        canvas.Transform.SetParent(root, keepWorld: false);
        canvas.SortOrder = order;
        var backdrop = Make<UiElement>("Backdrop").WithLook(Style.ShadeOverGame).CatchingPointer().Filling(-500);
        var panel = canvas
            .Put(Stack(Stack(backdrop, window.Named("Window")).Named("Panel").Filling()))
            .Named("Screen")
            .Filling()
            .Hidden()
            .Object;
        (playsOwnAnimation ? canvas.Object : panel).Add<Animator>(static a => a.Controller = InterfaceStates.Screen);
        panel.Add<RewardsPanel>(open => open.panel = panel);
        return canvas.Object.Add<T>(screen =>
        {
            screen.panel = panel;
            screen.canOpen = static () => !GameManager.isMinigameActive;
            setup?.Invoke(screen);
        });
    }
}
