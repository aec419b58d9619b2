using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.StandIns.Accounts;

namespace Driftrow;

/// <summary>Draws the dialogs of the phone's game services and social network in the game's own style. The game stands still behind them.</summary>
public static class AccountViews
{
    public static void ShowSignIn(SignInDialog dialog)
    {
        var screen = SignInScreen.Build(dialog.ServiceName, dialog.PlayerName, dialog.Purpose, dialog.Confirm, dialog.Cancel);
        dialog.Closed += _ => Close(screen);
        Open(screen);
    }

    public static void ShowAchievements(IReadOnlyList<Achievement> achievements)
    {
        AchievementsScreen screen = null!;
        screen = AchievementsScreen.Build([.. achievements.Select(a => (a.Name, a.Description, a.Percent))], () => Close(screen));
        Open(screen);
    }

    private static void Open(UIBaseScreen screen)
    {
        Scenes.Keep(screen.Object);
        GameClock.Stop(screen);
        screen.Show();
    }

    private static void Close(UIBaseScreen screen)
    {
        GameClock.Resume(screen);
        screen.Hide(() => Scenes.Destroy(screen.Object));
    }
}
