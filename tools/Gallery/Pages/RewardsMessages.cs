/*
 * Opens the rewards messages over the logged-in game. Where a message follows from a button,
 * OpenAndPress shows the dashboard page and clicks through by button name; the others call
 * KyrraUIMessage directly, because their causes, such as a lost response, cannot be clicked.
 */
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using KyrraSDK;
using KyrraSDK.UI;
using KyrraSDK.WebRequests;
using static Driftrow.Gallery.Pages.RewardsScene;

namespace Driftrow.Gallery.Pages;

/// <summary>Every kind of rewards message, reached as a player reaches it.</summary>
public static class RewardsMessages
{
    public const double Seconds = RewardsScene.Seconds;

    /// <summary>
    /// Presses the same button as Buy, but as a guest, so the different message comes from the
    /// missing account alone.
    /// </summary>
    public static void SignIn() => OpenAndPress(DashboardPages.SHOP, ["Buy"], asAccount: false);

    public static void Buy() => OpenAndPress(DashboardPages.SHOP, ["Buy"]);

    public static void Deposit() => OpenAndPress(DashboardPages.SHOP, ["Deposit"]);

    public static void Raffle() => OpenAndPress(DashboardPages.SHOP, ["Enter"]);

    public static void Email() => OpenAndPress(DashboardPages.SHOP, ["Buy", "Change email"]);

    public static void Bought() => OpenAndPress(DashboardPages.SHOP, ["Buy", "Main Button"]);

    public static void Offer() => OpenAndPress(DashboardPages.EARN, ["Info"]);

    public static void Avatar() =>
        Open(static async () =>
        {
            await ShowPage(DashboardPages.PLAYER);
            // The index counts from zero among the active buttons of that name, so this is the
            // third avatar.
            Press("Avatar", 2);
            Press("Buy");
        });

    public static void SignedIn() =>
        Open(static () => KyrraUIMessage.ShowMessage(PresetMessageTypes.PLAY_GAMES_LOGIN_SUCCESS, new PlayGamesSuccessString()));

    public static void Loading() => Open(KyrraUIMessage.ShowLoading);

    public static void Failure() => Open(KyrraUIMessage.ShowFailure);

    public static void LostResponse() => Open(static () => KyrraUIMessage.ShowFailure(new WebResponse { WasUnanswered = true }));

    public static void NoBrowser() =>
        Open(static () => KyrraUIMessage.ShowAddress(new Uri($"http://127.0.0.1:43210/open/{new string('0', 32)}")));

    /// <summary>
    /// Waits for the page's data but not between the presses. Each button must therefore be active
    /// as soon as the one before it was clicked, or Press fails on its index.
    /// </summary>
    private static void OpenAndPress(DashboardPages page, string[] buttons, bool asAccount = true) =>
        Open(
            async () =>
            {
                await ShowPage(page);
                foreach (var button in buttons)
                    Press(button);
            },
            asAccount
        );
}
