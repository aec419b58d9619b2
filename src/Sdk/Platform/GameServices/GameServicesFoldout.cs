/*
 * Builds a tester page for sign-in, achievements and rankings on top of IGameServicesService. The
 * login section is refilled by the service's login events until the factory is destroyed, while
 * the achievements section is refilled only by its own buttons. Achievements and rankings are
 * listed from the configuration's Android lists, not from the service.
 */
using Norvella.TesterGUI;

namespace Norvella.GameServices;

public sealed class GameServicesFoldout : ITesterGUIFoldout
{
    public string Name => "Game Services";

    private static GameServicesConfigNode Settings => Core.Config.GetConfigNode<GameServicesConfigNode>(GameServicesConfigNode.ConfigKey);

    public void FillContent(IElementFactory factory)
    {
        if (Core.GetService<IGameServicesService>() is not { } service)
        {
            factory.AddLabel("Game services are not available.");
            return;
        }

        var login = factory.AddSubFactory("Login");
        RefillLogin();
        service.LogInSuccessful += RefillLogin;
        service.LogInFailed += RefillLogin;
        // The handlers must go when the page does; left attached, they would keep it in memory and
        // refill it after its destruction.
        factory.Destroyed += () =>
        {
            service.LogInSuccessful -= RefillLogin;
            service.LogInFailed -= RefillLogin;
        };
        FillAchievements(factory.AddSubFactory("Achievements"), service);
        var rankings = factory.AddSubFactory("Rankings");
        foreach (var board in Entries(Settings.androidLeaderboards))
            rankings.AddButton("Open " + board.Name, () => service.GetWorldRank(board.Name));

        void RefillLogin() => FillLogin(login, service);
    }

    /// <summary>
    /// OfType also drops null entries, and a null list gives an empty sequence, so the loops need
    /// no checks.
    /// </summary>
    private static IEnumerable<GameServicesDataContainer> Entries(List<GameServicesDataContainer>? list) =>
        list?.OfType<GameServicesDataContainer>() ?? [];

    private static void FillLogin(IElementFactory page, IGameServicesService service)
    {
        page.Clear();
        if (!service.IsLoggedIn)
        {
            page.AddButton("Login", service.LogIn);
            page.AddLabel("Logged out");
            return;
        }

        // On Android this only logs and raises GetAchievementsFailed; no login event follows, so
        // it can't start another refill.
        service.GetAchievements();
        page.AddLabel("Logged in");
        page.AddLabel("Name: " + service.DisplayName);
        page.AddLabel("PlayerID: " + service.PlayerID);
    }

    private static void FillAchievements(IElementFactory page, IGameServicesService service)
    {
        page.Clear();
        if (!service.IsLoggedIn)
        {
            // On Android, ShowAchievements does nothing while signed out, but the refill after it
            // brings up the full list if the player has signed in meanwhile.
            page.AddButton("Achievements", () => RunAndRefill(service.ShowAchievements));
            return;
        }

        foreach (var achievement in Entries(Settings.androidAchievements))
        {
            // The state is queried by platform id, while the buttons below report by local name,
            // which the service maps to an id itself.
            page.AddLabel(
                string.IsNullOrEmpty(achievement.Name)
                    ? "Null key."
                    : $"{achievement.Name} Reached: {service.IsAchievementReached(achievement.Id)}"
            );
            var row = page.AddRow();
            row.AddButton("Set 0", () => RunAndRefill(() => service.ReportAchievement(achievement.Name, 0)));
            row.AddButton("Set 100", () => RunAndRefill(() => service.ReportAchievement(achievement.Name, 100)));
        }

        page.AddButton("ShowAchievements", service.ShowAchievements);
        page.AddButton("Reset", () => RunAndRefill(service.ResetAchievements));

        void RunAndRefill(Action action)
        {
            action();
            FillAchievements(page, service);
        }
    }
}
