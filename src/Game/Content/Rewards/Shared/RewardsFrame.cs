using Driftrow.Widgets;
using KyrraSDK;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The frame of every rewards screen: a canvas with the screen's component, and a hidden panel with shade and window.</summary>
public static class RewardsFrame
{
    public const int DashboardOrder = 30;

    /// <summary>For the Discord, treasure and piggy bank screens.</summary>
    public const int FeatureOrder = 32;

    public const int LoginOrder = 34;
    public const int MessageOrder = 36;
    public const int OnboardingOrder = 38;

    /// <param name="root">The object that is switched on after the tutorial.</param>
    /// <param name="window">What the player sees. In each of its states it must show a button named "Close", for the back key.</param>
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
        var shade = Make<UiElement>("Backdrop").WithLook(Style.ShadeOverGame).CatchingPointer().Filling(-500);
        var panel = canvas
            .Put(Stack(Stack(shade, window.Named("Window")).Named("Panel").Filling()))
            .Named("Screen")
            .Filling()
            .Hidden()
            .Object;
        (playsOwnAnimation ? canvas.Object : panel).Add<Animator>(static a => a.Controller = InterfaceStates.Screen);
        panel.Add<RewardsPanel>(open => open.panel = panel);
        return canvas.Object.Add<T>(screen =>
        {
            screen.panel = panel;
            setup?.Invoke(screen);
        });
    }
}
