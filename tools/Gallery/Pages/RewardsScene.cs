using System.Text.RegularExpressions;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;
using KyrraSDK;
using KyrraSDK.API.Player;
using KyrraSDK.Settings;
using KyrraSDK.UI;
using KyrraSDK.WebRequests;

namespace Driftrow.Gallery.Pages;

/// <summary>The running game with a player who is logged in to the backend's rewards platform.</summary>
internal static class RewardsScene
{
    /// <summary>Enough time for the login and for a page to fetch its data and images.</summary>
    public const double Seconds = 30;

    private const string Address = "sailor@driftrow.example";

    /// <param name="open">Runs once the player is logged in and the initial data has loaded.</param>
    /// <param name="asAccount">Whether to register the guest as an account first.</param>
    /// <param name="balance">The initial point balance.</param>
    public static void Open(Func<Task> open, bool asAccount = true, double balance = 260) =>
        Screens.Open(async () =>
        {
            _ = SDKManager.RemoteConfig.Initialize();
            Preferences.SetInt("KyrraSDK.onboarding.doneMandatory", 1);
            await WaitUntilIdle();
            await RequestHandler.DoPost("users/addBalance", JsonBody.Of(("amount", balance)), 0);
            if (asAccount)
                await SignUp();
            UserDataManager.RefreshWhenAllowed<User>();
            await WaitUntilIdle();
            await open();
        });

    /// <inheritdoc cref="Open(Func{Task}, bool, double)"/>
    public static void Open(Action open, bool asAccount = true, double balance = 260) =>
        Open(
            () =>
            {
                open();
                return Task.CompletedTask;
            },
            asAccount,
            balance
        );

    /// <summary>Waits until the player is logged in and no request has run for a second.</summary>
    public static async Task WaitUntilIdle()
    {
        for (var quiet = 0; quiet < 10; quiet = PlayerAPI.isLoggedIn && RequestHandler.numFetches == 0 ? quiet + 1 : 0)
            await Clock.Delay(100);
    }

    /// <summary>Opens the dashboard at a page and waits for its records.</summary>
    public static async Task ShowPage(DashboardPages page)
    {
        KyrraUITabs.lastSelected = (int)page;
        KyrraUIDashboard.instance!.Show(true);
        await WaitUntilIdle();
    }

    /// <summary>Clicks the active button with the given name; the index selects among several.</summary>
    public static void Press(string name, int index = 0) =>
        Scenes.FindAll<Button>().FindAll(button => button.Object.Name == name && button.IsActiveAndEnabled)[index].Click();

    private static async Task SignUp()
    {
        await RequestHandler.DoPost("auth/register", JsonBody.Of(("method", "kyrraId"), ("kyrraId", Address)), 0);
        var mailbox = WebCall.Get(KyrraSettings.Required.mailboxUrl);
        await mailbox.Send();
        var code = Regex.Match(mailbox.Text, @">(\d{5})<").Groups[1].Value;
        PlayerAPI.StoreTokens(
            await RequestHandler.DoPost("auth/verifyOTP", JsonBody.Of(("kyrraId", Address), ("code", code)), 0),
            LoginRoute.Passcode
        );
    }
}
