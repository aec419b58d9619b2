/*
 * Follows the piggy bank from the dashboard card through the tapping to the prizes and the
 * balance. Thirteen taps break the pig, and the last of them sends the claim. ResetPiggyBank makes
 * a pig ready to break, OpenFullPig leads from the dashboard to the tapping, and Tap clicks the
 * middle of the window. The other tests disturb this path by leaving early, failing the claim,
 * reopening the screen before the answer, or switching accounts.
 */
using System.Numerics;
using Driftrow.Backend;
using Driftrow.Engine.Input;
using Driftrow.StandIns;
using KyrraSDK.DEV;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class PiggyBankTests : RewardsGame
{
    private static KyrraUIPiggyBank Screen => KyrraUIPiggyBank.instance!;

    [Fact]
    public void The_pig_breaks_on_the_thirteenth_tap_twice_in_one_run()
    {
        StartWithAccount();
        App.Run(30);
        Press("Rewards");
        See("Play for 15 more minutes to break");
        App.Run(3);
        // Fifteen minutes left of sixty give 45 / 60 = 0.75, which the card in the dashboard and
        // the fill in the game must both show.
        Assert.Equal(
            (0.75f, 0.75f),
            (Scenes.FindFirst<PiggyBankProgress>()!.slider.Value, Scenes.FindFirst<UIPiggyFill>()!.fill.FillAmount)
        );

        // The second round proves that the taps, the pages and the captions are reset after the
        // first.
        for (var round = 1; round <= 2; round++)
        {
            OpenFullPig();
            Tap(12);
            App.Run(2);
            // Twelve taps must not claim yet, so the count still holds the claims of earlier
            // rounds: 0, then 1.
            Assert.Equal(round - 1, Requests.Count(static r => r == "POST piggyBanks/driftrow"));
            Tap(1);
            See("Your Rewards!");
            // Impatient clicks during the reveal, spread over two seconds, must not turn the page.
            for (var i = 0; i < 10; i++)
            {
                App.ClickOn(Screen.nextRewardButton);
                App.Run(0.2);
            }

            Assert.Equal(Vector2.Zero, Screen.rewardContent.Position);
            See("100 QRIX");
            Press("Next Reward");
            Press("Next Reward");
            Assert.Equal("Finish!", Screen.nextRewardText.Text);
            // The caption changes at once, but the page still slides; after 0.6 seconds the third
            // page is in place, two widths to the left.
            App.Run(0.6);
            Assert.Equal(-2 * KyrraUIPiggyBank.PageWidth, Screen.rewardContent.Position.X, 0.1);
            Press("Finish!");
            Assert.False(Screen.panel.IsActive);
            Assert.DoesNotContain("Break it!", App.ScreenText);
            See("hours to break again", 35);
            Assert.Equal(100 * round, Balance);
        }
    }

    [Fact]
    public void A_pig_that_is_left_or_whose_claim_fails_can_be_broken_later()
    {
        StartWithAccount();
        Press("Rewards");
        OpenFullPig();
        Tap(5);
        App.PressKey(Key.Escape);
        // A breaker left enabled would go on counting taps behind the closed screen.
        Assert.False(Screen.breaker.IsActiveAndEnabled);

        Press("Break it!");
        Press("Start");
        // Answers the claim alone with an error, while the rest of the platform keeps working.
        new ScriptedApi(KyrraSettings.baseUrl + "piggyBanks/driftrow").Override = ScriptedApi.Reply("{}", 500);
        Tap(12);
        App.Run(2);
        Assert.True(Screen.panel.IsActive);
        // The twelve taps did not include the five from before Escape, so this is the one that
        // claims.
        Tap(1);
        See("try again");
        App.PressKey(Key.Escape);
        Press("Break it!");
        See("TAP THE SCREEN");
    }

    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void An_account_that_the_device_logs_in_after_a_reinstallation_can_break_its_pig()
    {
        StartWithAccount(prepare: LoginTests.BreakGameServices);
        // Clears the stored tokens before the restart, as a reinstallation would. With the game
        // services broken as well, the device login has to find the account.
        PlayerAPI.accessToken = PlayerAPI.refreshToken = "";
        Restart();
        StartGame(LoginTests.BreakGameServices);
        WaitForLogin();
        Assert.Equal(LoginRoute.Device, PlayerAPI.Route);
        Press("Rewards");
        OpenFullPig();
        See("TAP TAP TAP!");
    }

    [Fact]
    public void A_claim_that_is_answered_after_the_screen_was_opened_again_shows_its_prizes()
    {
        StartWithAccount(prepare: static phone => phone.Settings.consent.grantsWithoutDialog = true);
        Press("Rewards");
        OpenFullPig();

        // Runs right after the claim is sent, so before its answer.
        Screen.breaker.onReady += static () =>
        {
            // Reopening sets the screen up afresh. The answer that follows belongs to the earlier
            // showing, but must still replace the start button with the prizes.
            Screen.Hide(true);
            Screen.Show(true);
        };
        Tap(13);
        See("Your Rewards!");
        Assert.False(Screen.startButton.Object.IsActive);
        // Single also checks that the claim was reported once despite the reopening.
        Assert.Contains("got_reward_2", Phone.Current.Events.Latest.Single(static e => e.Name == "Claimed_piggy_bank").Values.ToString());
    }

    [Fact]
    public void The_points_reach_the_balance_also_when_the_platform_fails_right_after_the_claim()
    {
        StartWithAccount();
        Press("Rewards");
        OpenFullPig();
        Tap(13);
        Until(static () => Requests.Contains("POST piggyBanks/driftrow"));
        // The claim has already reached the platform, so its prizes can be shown, but the refresh
        // of the balance that follows fails. It has to be repeated after the recovery.
        Platform.State = ServiceState.Failing;
        See("Your Rewards!");
        Platform.State = ServiceState.Up;
        Until(static () => Balance == 100);
        See("hours to break again", 45);
    }

    [Fact]
    public void The_card_follows_the_platforms_fill_time_and_the_latest_play_time()
    {
        StartWithAccount(prepare: static _ =>
            Platform.Catalog.Value = Platform.Catalog.Value with
            {
                Settings = Platform.Catalog.Value.Settings with { MinTotalPlayTime = 30 },
            }
        );
        Press("Rewards");
        // With a fill time of 30 minutes, half the slider means 15 minutes played.
        Until(static () => Scenes.FindFirst<PiggyBankProgress>()!.slider.Value == 0.5f, 40);

        App.PressKey(Key.Escape);
        // Changes the play time behind the client's back while the dashboard is closed. Of 30
        // minutes, 29.5 are played, and the remaining half is shown rounded up to 1, never as 0.
        Await(RequestHandler.DoPost("piggyBanks/test", JsonBody.Of(("piggyBankPlayTime", 29.5), ("lastClaim", "2012-11-04")), 0));
        Press("Rewards");
        See("Play for 1 more minutes to break", 35);
    }

    [Fact]
    public void A_guest_does_not_see_the_pig_of_the_account_that_was_logged_in_before()
    {
        StartWithAccount();
        Press("Rewards");
        KyrraDevButtons.ResetPiggyBank();
        See("Break it!", 35);
        KyrraDevButtons.ResetData();
        // The reset replaces the account by a guest in the running game, so the card must drop the
        // ready pig it has just shown.
        Until(static () => !PlayerAPI.hasKyrraID, 35);
        See(PiggyBankProgress.GuestText);
        Assert.DoesNotContain("Break it!", App.ScreenText);
    }

    /// <summary>
    /// Expects the dashboard to be open, since it presses the card's button there.
    /// </summary>
    private void OpenFullPig()
    {
        KyrraDevButtons.ResetPiggyBank();
        See("Break it!", 35);
        Press("Break it!");
        Press("Start");
    }

    private void Tap(int times)
    {
        for (var i = 0; i < times; i++)
            App.Click(App.Window.Size / 2);
    }
}
