using Driftrow.Widgets;

/// <summary>Tells hints whether the player could see them now, so that none is used up behind something else.</summary>
public static class HintVisibility
{
    /// <summary>Whether the raft is in view. A hut's menu may be open, since it leaves the player visible.</summary>
    public static bool IsRaftVisible => IsOnRaft && !IsInterrupted && !Screens.CoverGame;

    private static OpenScreens Screens => Host.Current.Get<OpenScreens>();

    /// <summary>An ad, its countdown, a dialog of the system or the tester panel.</summary>
    private static bool IsInterrupted => AdCountdown.isShowing || Host.Current.Get<UiSystem>().HasModal;

    /// <summary>Not in a mini-game, on the map or on a trip to the bonus island.</summary>
    private static bool IsOnRaft =>
        !GameManager.isMinigameActive
        && UIHudScreen.instance is not { isVisible: false }
        && SceneSingle<VIPIslandManager>.Find() is not ({ vipLevel.ActiveSelf: true } or { transitionScreen.ActiveSelf: true });

    /// <summary>Whether the raft and the whole HUD are in view.</summary>
    /// <param name="overlay">The hint's own screen, which does not count.</param>
    public static bool IsHudVisible(UIBaseScreen? overlay = null) =>
        IsOnRaft
        && !IsInterrupted
        && Screens.TopExcept(overlay) == null
        && UIHudScreen.instance?.GetInChildren<Drawer>() is not { IsOpen: true };

    /// <summary>Whether a screen is open with nothing above it.</summary>
    /// <param name="screen">What the hint points into.</param>
    /// <param name="overlay">The hint's own screen, which does not count.</param>
    public static bool IsOnTop(UIBaseScreen screen, UIBaseScreen overlay) => !IsInterrupted && Screens.TopExcept(overlay) == screen;
}
