/*
 * Opens sign-in, social login and achievement dialogs over the running game, one per public
 * method. Each method hands its dialog to AfterLaunch, which loads the first scene and opens the
 * dialog two seconds later.
 */
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.StandIns;
using Norvella;
using Norvella.Facebook;
using Norvella.GameServices;

namespace Driftrow.Gallery.Pages;

/// <summary>The game services and social network dialogs, opened over the game through the SDK.</summary>
public static class Accounts
{
    public static void GameServicesSignIn()
    {
        // Turned off before the launch, so that the setting already holds while the game starts.
        Phone.Current.Settings.gameServices.signsInSilently = false;
        AfterLaunch(static () => Core.GetService<IGameServicesService>()!.LogIn());
    }

    public static void SocialSignIn() => AfterLaunch(static () => Core.GetService<IFacebookService>()!.FacebookLogin([], null));

    public static void Achievements() =>
        AfterLaunch(static () =>
        {
            var games = Core.GetService<IGameServicesService>()!;
            // One finished and one partial achievement, so the list shows both states.
            games.ReportAchievement("FirstPlank", 100);
            games.ReportAchievement("AllHands", 40);
            games.ShowAchievements();
        });

    private static void AfterLaunch(Action open)
    {
        Scenes.Load(SceneCatalog.First);
        Core.FrameHost!.InvokeAfterRealtime(2, open);
    }
}
