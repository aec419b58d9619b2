/*
 * Checks signing in to the game services silently, by a call and by the tester page, and what
 * depends on it: achievements, scores, server codes and the state kept over a restart. Phone
 * settings decide whether a sign-in succeeds, fails or is cancelled. The tests then look at the
 * service, at the recorded events and, for the tester page, at the text on the screen.
 */
using Driftrow.Engine.Input;
using Driftrow.StandIns;
using Norvella.GameServices;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class GameServicesTests
{
    private static AndroidGameServicesService Games => Get<AndroidGameServicesService>();

    [Fact]
    public void The_silent_sign_in_shows_nothing_and_progress_survives_a_restart()
    {
        // Merging by index leaves the first leaderboard alone and gives the second the name
        // LargestRaft with its own id. The score is found under "later", the id that this entry
        // sets.
        const string Twice = """{"GameServices":{"androidLeaderboards":[{},{"Name":"LargestRaft","Id":"later"}]}}""";
        using var app = new ServicesApp(config: Twice).Run();
        var player = Games.PlayerID;
        Assert.Equal((true, "Captain Driftwood"), (Games.IsLoggedIn, Games.DisplayName));
        Assert.DoesNotContain("Sign in", app.App.ScreenText);
        Games.ReportAchievement("AllHands", 100);
        // 99 percent does not count as reached, as the check after the restart confirms.
        Games.ReportAchievement("FirstPlank", 99);
        Games.ReportScore(12, "LargestRaft");
        Games.ReportScore(7, "LargestRaft");
        Games.ReportScore(99, "Unknown");
        // The lower score of 7 is still sent, while the unknown leaderboard sends nothing. The
        // best score remains 12.
        Assert.Equal(2, app.Events("games", "score").Count);

        app.Restart().Run();
        Assert.Equal((true, false), (Games.IsAchievementReached("ach-all-hands"), Games.IsAchievementReached("ach-first-plank")));
        Assert.Equal((12, player), (app.Phone.GameServices.GetBestScore("later"), Games.PlayerID));
        var code = "";
        Games.RequestServerSideAccess(true, received => code = received);
        app.Run();
        Assert.StartsWith($"games.{player}.", code);
        // The code gives access on a server, so it must not appear in any recorded event.
        Assert.DoesNotContain(app.Phone.Events.Latest, recorded => $"{recorded}".Contains(code));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("no network", false)]
    public void A_failed_or_cancelled_sign_in_leaves_the_player_signed_out(string error, bool cancels)
    {
        using var app = new ServicesApp(
            phone =>
            {
                phone.Settings.gameServices.error = error;
                phone.Settings.gameServices.playerCancels = cancels;
            },
            """{"GameServices":{"manualAuthentication":true}}"""
        ).Run();
        // With manual authentication nothing may happen before LogIn is called.
        Assert.Empty(app.Events("games"));
        var failures = 0;
        var codes = new List<string>();
        Games.LogInFailed += () => failures++;
        Games.LogIn();
        app.Run();
        // A player who is signed out gets an empty code at once, so the caller is not left waiting
        // for an answer.
        Games.RequestServerSideAccess(false, codes.Add);
        Games.ShowAchievements();
        Assert.Equal((1, false), (failures, Games.IsLoggedIn));
        Assert.Equal([""], codes);
        Assert.Empty(app.Events("games", "show"));
    }

    [Fact]
    public void A_tester_signs_in_by_the_dialog_and_opens_the_achievements()
    {
        // Kept in a variable because the restart needs it again: with the silent sign-in off,
        // being authenticated at the end must come from the remembered login.
        Action<Phone> signedOut = phone => phone.Settings.gameServices.signsInSilently = false;
        using var app = new ServicesApp(signedOut).Run();
        TesterPage.Show(new GameServicesFoldout());
        app.App.Step(2);
        Click("Login");
        // Escape dismisses the dialog, which counts as a cancelled login, and the page offers
        // Login again.
        app.App.PressKey(Key.Escape);
        Assert.Contains("Logged out", app.Run().App.ScreenText);
        Click("Login");
        // The game clock stands still while the dialog is open; the check for 1 further down shows
        // that it runs again.
        Assert.Equal(0, Clock.Scale);
        Click("Sign in");
        Assert.Contains("Name: Captain Driftwood", app.App.ScreenText);
        Click("Achievements");
        Assert.Contains("0 of 3 unlocked", app.App.ScreenText);
        app.App.PressKey(Key.Escape);
        app.Run();
        Click("Set 100");
        Assert.Contains("FirstPlank Reached: True", app.App.ScreenText);
        Assert.Equal(1, Clock.Scale);
        Assert.True(app.Restart(signedOut).Run().Phone.GameServices.IsAuthenticated());

        // Sections and buttons of this page share their captions.
        void Click(string caption)
        {
            // A section's own button sits directly below an object with a Foldout, so it is
            // skipped and the click reaches the action instead of folding the section. First
            // throws if no button matches.
            app.App.ClickOn(
                Scenes
                    .FindAll<Engine.Ui.Button>()
                    .First(button =>
                        button.GetAllInChildren<Engine.Ui.Label>().Exists(label => label.Text == caption)
                        && button.Transform.Parent?.Object.Get<Engine.Ui.Foldout>() == null
                    )
            );
            app.Run();
        }
    }
}
