using Driftrow.Widgets;

/// <summary>Checks whether the player could see a hint now, so that one-time hints aren't used up while covered.</summary>
public static class HintVisibility
{
    /// <summary>Whether the raft is in view. A hut's menu may be open, since it leaves the player visible.</summary>
    public static bool IsRaftVisible => IsOnRaft && !IsInterrupted && !Screens.AnyCoversGame;

    private static OpenScreens Screens => Host.Current.Get<OpenScreens>();

    /// <summary>Whether an ad, an ad countdown, a system dialog or the tester panel is showing.</summary>
    private static bool IsInterrupted => AdCountdown.isShowing || Host.Current.Get<UiSystem>().HasModal;

    /// <summary>Whether the player is on the raft, and not in a mini-game, on the map or on the bonus island.</summary>
    private static bool IsOnRaft =>
        !GameManager.isMinigameActive
        && UIHudScreen.instance is not { isVisible: false }
        && SceneSingleton<VIPIslandManager>.Find() is not ({ vipLevel.ActiveSelf: true } or { transitionScreen.ActiveSelf: true });

    /// <summary>Whether the raft and the whole HUD are in view.</summary>
    /// <param name="overlay">The hint's own screen, which does not count.</param>
    public static bool IsHudVisible(UIBaseScreen? overlay = null) =>
        IsOnRaft
        && !IsInterrupted
        && Screens.TopExcept(overlay) == null
        && UIHudScreen.instance?.GetInChildren<Drawer>() is not { IsOpen: true };

    /// <summary>Whether a screen is open with nothing above it.</summary>
    /// <param name="screen">The screen that the hint points at.</param>
    /// <param name="overlay">The hint's own screen, which does not count.</param>
    public static bool IsOnTop(UIBaseScreen screen, UIBaseScreen overlay) => !IsInterrupted && Screens.TopExcept(overlay) == screen;
}
