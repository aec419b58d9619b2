/*
 * Covers the Discord screen: play time unlocks a code, the invite leads out of the game, and the
 * screen comes back when the window regains focus. The daily counter lives in Client and is set
 * directly, to avoid long runs. LeaveWindow plays the trip to another window and back.
 */
using Driftrow.Engine.Input;

namespace Driftrow.Tests;

public sealed class DiscordTests : RewardsGame
{
    private static ScreenDiscordSignIn Screen => ScreenDiscordSignIn.instance!;

    [Fact]
    public void Playing_unlocks_the_code_and_the_screen_returns_once_after_the_invite()
    {
        // Shortens the mission to one minute, so 30 seconds of play fill half the slider. The
        // count must stand still while the screen is open.
        StartAsGuest(static _ =>
            Platform.Catalog.Value = Platform.Catalog.Value with { Earning = Platform.Catalog.Value.Earning with { MissionMinutes = 1 } }
        );
        Client.gameTimerDiscordDaily = 30;
        Screen.Show(false);
        See("Your code is locked");
        App.Run(5);
        Assert.Equal((30, 0.5f), (Client.gameTimerDiscordDaily, Screen.progressSlider.Value));
        App.PressKey(Key.Escape);

        App.Run(60);
        Client.gameTimerDiscordDailyTimer = 300;
        App.Run(4);
        Screen.Show(false);
        Until(static () => Screen.codeText.IsActiveAndEnabled && Screen.codeText.Text != "loading...");
        Press("COPY");
        Assert.Equal((Screen.codeText.Text, "COPIED"), (Clipboard.Text, Screen.copyText.Text));

        Press("Open the invite");
        App.PressKey(Key.Escape);
        // A running mini-game holds the screen back when the player returns; it appears after the
        // game ends.
        GameManager.isMinigameActive = true;
        LeaveWindow();
        App.Run(1);
        AssertBackInGame();
        GameManager.isMinigameActive = false;
        // Inside the rate window of the last list.
        See("Done!");
        Assert.Contains("loading...\n(COPY)", App.ScreenText);
        App.PressKey(Key.Escape);
        // The invite has been answered once, so a second return must not open the screen again.
        LeaveWindow();
        AssertBackInGame();
    }

    [Fact]
    public void A_new_day_zeroes_the_counters_once_and_a_failed_list_closes_the_screen()
    {
        StartAsGuest();
        var api = new ScriptedApi(KyrraSettings.baseUrl + "discord/");
        api.Answer("GET discord/shouldStartNewDay", """{"lastReset":"tomorrow"}""");
        // The same reset mark is sent twice. It is new in the first round and zeroes the counter;
        // in the second it is known, so the 500 seconds stay.
        foreach (var keeps in (bool[])[false, true])
        {
            App.Run(2);
            Client.gameTimerDiscordDaily = 500;
            Await(Screen.RefreshNewDay());
            Assert.Equal(keeps, Client.gameTimerDiscordDaily >= 500);
        }

        Screen.Show(false);
        See("try again");
        App.PressKey(Key.Escape);
        AssertBackInGame();
    }

    private void LeaveWindow()
    {
        App.Window.HasFocus = false;
        App.Step();
        App.Window.HasFocus = true;
        App.Step();
    }
}
