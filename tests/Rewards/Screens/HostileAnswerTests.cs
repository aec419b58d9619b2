/*
 * Runs actions of the rewards screens against misbehaving answers and checks that Escape leads
 * back to the game after each one. The test signs in while the server still works, then overrides
 * the answers under the listed paths and runs the actions in order in the same game. At the end it
 * checks that the overridden paths were asked, that the access token is unchanged and that no
 * address was opened.
 */
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using KyrraSDK.DEV;
using KyrraSDK.UI;

namespace Driftrow.Tests;

/// <summary>The requests that the screens send themselves, against a server that misbehaves.</summary>
public sealed class HostileAnswerTests : DashboardApp
{
    [Theory]
    [ClassData(typeof(HostileAnswers))]
    [ExpectsError("Cross Promo failed")]
    public void Every_action_ends_and_the_player_gets_back_into_the_game(string answer)
    {
        StartWithAccount(300);
        // Some of these waits are so long that a trip is offered between two screens.
        Scenes.FindFirst<VIPIslandManager>()!.SetCanShow(false);
        KyrraDevButtons.ResetPiggyBank();
        var token = PlayerAPI.accessToken;
        // The overrides come after StartWithAccount because "auth/" is among them and would spoil
        // the sign-up.
        var apis = Array.ConvertAll(
            [
                "dailyStreak/request",
                "avatars/buy",
                "shop/",
                "piggyBanks/driftrow",
                "treasure",
                "discord/",
                "auth/",
                "cross-promo/",
                "wallet",
            ],
            Misbehave
        );

        foreach (
            var action in (Action[])
                [ClaimStreak, BreakPig, BuyAvatar, BuyPrize, OpenChest, OpenMissions, LogInByPasscode, OpenWallet, Rename]
        )
        {
            action();
            App.Run(1);
            // A request may run until its time limit, hence the long wait. Escape is tried only
            // once nothing is being fetched.
            Until(static () => RequestHandler.numFetches == 0, 200);
            // Screens can lie on top of each other: a message above the dashboard needs two
            // presses.
            for (var presses = 0; presses < 5 && RewardsPanel.IsAnyOpen; presses++)
            {
                App.PressKey(Key.Escape);
                App.Run(0.5);
            }

            Assert.False(RewardsPanel.IsAnyOpen, $"{action.Method.Name}:\n{App.ScreenText}");
        }

        // Without this check, an action that sent no request would pass unnoticed.
        Assert.All(apis, static api => Assert.NotEmpty(api.All));
        Assert.Equal(token, PlayerAPI.accessToken);
        Assert.Empty(Device.Opened);

        ScriptedApi Misbehave(string path) => new(KyrraSettings.baseUrl + path) { Override = HostileAnswers.Of(answer) };

        // Last, because the user record has the same path.
        void Rename()
        {
            OpenTab("Player");
            Misbehave("users/me");
            Press(Scenes.FindAll<Button>().Single(static button => button.Object.Name == "Edit"));
            App.Type("!");
            App.PressKey(Key.Enter);
        }
    }

    private void ClaimStreak()
    {
        OpenTab("Quests");
        Press("Claim");
    }

    private void BreakPig()
    {
        OpenTab("Quests");
        // The button may appear only after the pig's data has arrived, so its text is awaited
        // before the click.
        Until(() => App.ScreenText.Contains("Break it!"), 60);
        Press("Break it!");
        App.Run(0.5);
        Press("Start");
        // The taps go to the middle of the window, not to a named button, so nothing may cover
        // that spot.
        for (var tap = 0; tap < 13; tap++)
            App.Click(App.Window.Size / 2);
        App.Run(4);
    }

    private void BuyAvatar()
    {
        OpenTab("Player");
        var card = Scenes.FindFirst<UIAvatarList>()!.avatarItems[^3];
        // Selecting the card comes first, because its buy button belongs to the selected state.
        Press(card.selectButton);
        Press(card.buyButton);
        Press("Confirm");
    }

    private void BuyPrize()
    {
        OpenTab("Shop");
        Press(Card<KyrraUIShopItem>("Beach Picnic").buyButton);
        Press("Confirm");
    }

    private void OpenChest()
    {
        // Shows the screen directly, so no chest has to be found in the world.
        KyrraUITreasureFound.instance!.Show(false);
        App.Run(1);
        Press("Get Rewards");
    }

    private static void OpenMissions() => ScreenDiscordSignIn.instance!.Show(false);

    private static void LogInByPasscode()
    {
        var login = KyrraUILogin.instance!;
        login.Show(false);
        // The handlers are called one after another without a step between them, so none waits for
        // the answer to the one before.
        login.OnClickSignup();
        login.emailInput.Text = "a@b.c";
        login.codeInput.Text = "12345";
        login.OnClickVerifyCode();
        login.OnClickGetPasscode();
    }

    /// <summary>
    /// The button may sit on a page that is closed, so inactive ones are searched too.
    /// </summary>
    private static void OpenWallet() => Scenes.FindAll<NearWalletButton>(includeInactive: true)[0].OpenLink();
}
