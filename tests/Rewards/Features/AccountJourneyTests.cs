/*
 * Plays whole account stories through the visible interface: signing up by passcode or provider,
 * the guided walk through the dashboard, and logins that fail, are closed early or start without
 * the platform. Press and See act on what is on screen, Device.Opened holds the addresses the game
 * opened, and Browser plays the player's part outside the game. The steps of a test depend on
 * their order, because text fields keep their content and focus from one Enter to the next.
 */
using Driftrow.Engine.Input;
using KyrraSDK.DEV;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class AccountJourneyTests : RewardsGame
{
    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void A_guest_signs_up_by_passcode_is_walked_through_the_dashboard_and_may_break_the_pig()
    {
        StartAsGuest(LoginTests.BreakGameServices);
        KyrraDevButtons.AddQrix();
        See("Harvests earn QRIX!");
        // A guest gets the earning bubble but not the walk, which must not have begun after eight
        // more seconds.
        App.Run(8);
        Assert.False(onBoardingManager.isOnboarding);

        Press("Rewards");
        Press("Sign in");
        App.Run(0.6);
        // Single also proves that exactly one of the message layouts is showing.
        App.ClickOn(KyrraUIMessage.instance!.messageSetups.Single(static s => s.parent.IsActive).button);
        Press("Sign Up");
        See("Seagull");
        Press("Use email");
        Enter("a@b");
        See("please enter a vaid email address");
        // The refused "a@b" is still in the field, so adding ".c" completes the address.
        Press("Email");
        Enter(".c");
        See("passcode was sent to: a@b.c");

        Press("Open the mailbox");
        Until(static () => Device.Opened.Count > 0);
        var code = Browser.NewestPasscode(Device.Opened[^1]);
        Press("Passcode");
        // Four characters are too few and must be turned down on the device, without a request to
        // the platform. The rest of the code is then added behind them.
        Enter(code[..4]);
        See("please enter a vaid code");
        Assert.DoesNotContain("POST auth/verifyOTP", Requests);
        Press("Passcode");
        Enter(code[4..]);
        See("Account linked!");
        // The 1000 points earned as a guest must survive the change to an account.
        Assert.Equal((true, false, 1000), (PlayerAPI.hasKyrraID, PlayerAPI.isAppCheckLogin, Balance));
        App.PressKey(Key.Escape);
        App.PressKey(Key.Escape);
        AssertBackInGame();

        See("I'm Kyry");
        // A refresh of the user, as a helper's harvest causes it, must not disconnect the step from the tile.
        Client.OnDidRewardedAction();
        Until(static () => Balance == 1002);
        Press("Rewards");
        foreach (var tab in (string[])["Earn", "Shop", "Quests"])
        {
            See($"Press {tab}!");
            Press($"{tab} Tab");
        }

        See("Playing fills your piggy bank");
        Until(static () => !onBoardingManager.isOnboarding);
        // Makes the pig ready to break, after the walk has ended.
        KyrraDevButtons.ResetPiggyBank();
        See("Break it!", 35);
        Press("Break it!");
        See("TAP THE SCREEN");
    }

    [Fact]
    public void The_walk_lets_only_its_target_be_pressed_and_escape_ends_it_for_good()
    {
        StartWithAccount(withWalk: true);
        KyrraDevButtons.AddQrix();
        See("I'm Kyry");
        Press("Rewards");
        See("Press Earn!");
        App.Run(0.5);
        // Clicks the position of a tab that is not the current target, so the walk's cover gets
        // the click. Had it reached the tab, a leaderboard request would follow.
        App.Click(Scenes.FindFirst<KyrraUITabs>()!.tabs[3].button.ScreenPosition);
        Assert.DoesNotContain(Requests, static r => r.Contains("leaderboards"));

        App.PressKey(Key.Escape);
        Assert.False(onBoardingManager.isOnboarding);
        Press("Earn Tab");
        App.Run(10);
        Assert.False(onBoardingCanvas.instance!.panel.IsActive);
        // The inactive ones are searched too, as a leftover override would keep a former target
        // drawn out of its normal order.
        Assert.Empty(Scenes.FindAll<Engine.Ui.SortingOverride>(includeInactive: true));
        App.PressKey(Key.Escape);
        AssertBackInGame();
    }

    [Fact]
    public void A_provider_signs_in_from_the_screen_also_when_its_list_request_is_refused()
    {
        StartAsGuest();
        KyrraUILogin.instance!.Show(false);
        Press("Log in");
        See("Seagull");
        Press("Back");
        // Asks for the provider list a second time, shortly after the first, so that request is
        // refused by its rate window. The three providers must be offered all the same.
        Press("Sign Up");
        Press("Seagull");
        Until(static () => Device.Opened.Count == 1);
        Assert.Equal(3, KyrraUILogin.instance.items.Count);
        // Returns to the game with the result of signing in at the address that the button opened.
        Browser.Return(Browser.SignIn(Device.Opened[0], "Ann"));
        See("Account linked!");
        Assert.False(KyrraUILogin.instance.panel.IsActive);
    }

    [Fact]
    public void Without_the_platform_the_tile_says_so_and_the_login_has_no_providers()
    {
        StartGame(static _ => Platform.State = Backend.ServiceState.Absent);
        See("offline");
        KyrraUILogin.instance!.Show(false);
        Press("Log in");
        See("The providers could not be loaded.");
        Press("Use email");
        Enter("a@b.c");
        See("Error: {}");
        See("No passcode could be sent.");
        // After the failure, the focus must be back in the field so the player can retry without
        // clicking it.
        Assert.True(KyrraUILogin.instance.emailInput.IsFocused);
        App.PressKey(Key.Escape);
        App.PressKey(Key.Escape);
        AssertBackInGame();
        Platform.State = Backend.ServiceState.Up;
        KyrraUILogin.instance.Show(false);
        Press("Log in");
        See("Seagull");
        Assert.DoesNotContain("could not be loaded", App.ScreenText);
        App.PressKey(Key.Escape);
        // Here nobody logs in by hand: the client has to notice the platform's return and log in
        // by itself.
        Until(() => PlayerAPI.isLoggedIn && !App.ScreenText.Contains("offline"), 40);
    }

    [Fact]
    public void Typing_goes_on_after_a_refusal_and_after_the_mailbox_and_a_wrong_passcode_is_explained()
    {
        StartAsGuest();
        KyrraUILogin.instance!.Show(false);
        Press("Log in");
        See("Seagull");
        Press("Use email");
        Enter("a@b");
        // The field is not pressed again, so this text arrives only if the focus survived the
        // refusal.
        Enter(".c");
        See("passcode was sent to: a@b.c");
        Press("Open the mailbox");
        Until(static () => Device.Opened.Count > 0);
        var code = Browser.NewestPasscode(Device.Opened[^1]);
        // The added letter makes the code long enough to be sent, so this time the platform
        // refuses it.
        Enter(code[..4] + "x");
        See("That passcode did not work. Please check it.\nError: {}");

        App.Run(1);
        // Removing the "x" leaves four characters. The local check then complains, and its message
        // must replace the platform's older one.
        App.PressKey(Key.Backspace);
        App.PressKey(Key.Enter);
        See("please enter a vaid code");
        Assert.DoesNotContain("did not work", App.ScreenText);
        Enter(code[4..]);
        See("Account linked!");
    }

    [Fact]
    public void A_refusal_that_arrives_after_the_login_was_closed_leaves_the_keys_to_the_game()
    {
        StartAsGuest();
        KyrraUILogin.instance!.Show(false);
        Press("Log in");
        See("Seagull");
        Press("Use email");
        // Keeps the refusal on its way for three seconds, so that Escape closes the login first.
        Platform.Delay = TimeSpan.FromSeconds(3);
        Platform.State = Backend.ServiceState.Failing;
        Enter("a@b.c");
        App.PressKey(Key.Escape);
        AssertBackInGame();
        // The field becomes usable again once the late refusal has been handled; by then it must
        // not have taken the focus back.
        Until(static () => KyrraUILogin.instance.emailInput.Interactable);
        Assert.False(Keys.AreCapturedByText);
    }

    private void Enter(string text)
    {
        App.Step();
        // Moves the caret behind the existing text, so that repeated calls append to it.
        App.PressKey(Key.End);
        App.Type(text);
        App.PressKey(Key.Enter);
    }
}
