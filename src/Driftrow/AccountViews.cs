using Driftrow.Content.Interface;
using Driftrow.StandIns.Accounts;

namespace Driftrow;

/// <summary>Shows the dialogs of the phone's game services and social network in the game's style. The game pauses meanwhile.</summary>
public static class AccountViews
{
    public static void ShowSignIn(SignInDialog dialog)
    {
        var close = PhoneScreen.Open(
            SignInScreen.Build(dialog.ServiceName, dialog.PlayerName, dialog.Purpose, dialog.Confirm, dialog.Cancel)
        );
        dialog.Closed += _ => close();
    }

    public static void ShowAchievements(IReadOnlyList<Achievement> achievements)
    {
        Action? close = null;
        close = PhoneScreen.Open(
            AchievementsScreen.Build([.. achievements.Select(a => (a.Name, a.Description, a.Percent))], () => close?.Invoke())
        );
    }
}
