/*
 * Drives the running game for the dashboard tests: it signs players up through the backend,
 * changes their balance and clicks through the screens. StartWithAccount first starts the game as
 * a guest, then swaps in the tokens of a new account and adds the balance. Press gives a click
 * half a second to play out, while Settle waits until the requests have ended. Readers such as
 * Balance need a started game whose user record has been loaded.
 */
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;
using Driftrow.StandIns;
using KyrraSDK.UI;

namespace Driftrow.Tests;

/// <summary>The running game, with the steps that lead a player to the dashboard's pages.</summary>
public abstract class DashboardApp : RewardsApp
{
    protected static bool IsMessageOpen => KyrraUIMessage.instance!.panel.IsActive;

    protected static double Balance => UserDataManager.GetCurrentData<User>()!.balance;

    /// <summary>
    /// Single throws unless exactly one of the latest events has this name, so a lookup also
    /// catches an event that was sent twice.
    /// </summary>
    protected static string ValuesOf(string analyticsEvent) =>
        Phone.Current.Events.Latest.Single(e => e.Name == analyticsEvent).Values.ToString();

    /// <summary>The texts that a card shows, joined by "|".</summary>
    protected static string TextOf(Component card) =>
        string.Join('|', card.GetAllInChildren<Label>().Select(static label => label.PlainText).Where(static text => text != ""));

    /// <summary>
    /// The text must occur on one card of this type only, as Single throws on none or several.
    /// </summary>
    protected static T Card<T>(string text)
        where T : Component => Scenes.FindAll<T>().Single(card => TextOf(card).Contains(text));

    protected void StartAsGuest(Action<Phone>? prepare = null)
    {
        StartGame(phone =>
        {
            Preferences.SetInt("KyrraSDK.onboarding.doneMandatory", 1);
            phone.Settings.consent.grantsWithoutDialog = true;
            prepare?.Invoke(phone);
        });
        WaitForLogin();
    }

    /// <param name="hasEmail">False for an account that a provider's sign-in made.</param>
    protected void StartWithAccount(double balance, bool hasEmail = true, Action<Phone>? prepare = null)
    {
        StartAsGuest(prepare);
        Assert.True(PlayerAPI.StoreTokens(hasEmail ? SignUpByEmail() : SignUpByProvider(), LoginRoute.Passcode));
        AddBalance(balance);
    }

    protected void AddBalance(double amount)
    {
        // The balance changes on the server only. The refresh brings it into the game, and Settle
        // waits until it has arrived.
        Post("users/addBalance", ("amount", amount));
        UserDataManager.RefreshWhenAllowed<User>();
        Settle();
    }

    protected WebResponse Post(string path, params (string, JsonNode?)[] body) => Await(RequestHandler.DoPost(path, JsonBody.Of(body), 0));

    protected void OpenTab(string name)
    {
        if (!KyrraUIDashboard.instance!.panel.IsActive)
            Press("Rewards");
        Press($"{name} Tab");
        Settle();
    }

    /// <summary>Clicks, and lets whatever opens finish its movement.</summary>
    protected void Press(string button)
    {
        App.ClickOn(button);
        App.Run(0.5);
    }

    protected void Press(UiElement button)
    {
        // A button in a scrolled list may lie outside the visible part, so it is brought into view
        // a step before the click.
        button.GetInParents<ScrollView>()?.ScrollIntoView(button);
        App.Step();
        App.ClickOn(button);
        App.Run(0.5);
    }

    /// <summary>Lets the short rate windows close and all requests end.</summary>
    protected void Settle()
    {
        // A second round catches requests that the answers of the first one start.
        for (var round = 0; round < 2; round++)
        {
            App.Run(2.2);
            Until(static () => RequestHandler.numFetches == 0, 120);
        }
    }

    protected WebCall Send(WebCall call)
    {
        call.Send();
        Until(() => call.IsDone);
        return call;
    }

    private WebResponse SignUpByEmail()
    {
        Post("auth/register", ("method", "kyrraId"), ("kyrraId", "a@b.c"));
        Links.Open(KyrraSettings.Required.mailboxUrl);
        App.Step();
        // Device.Opened must be empty before the sign-up, as Single throws on a second address.
        // Clearing it afterwards leaves tests with only the addresses that they open themselves.
        var code = Browser.NewestPasscode(Device.Opened.Single());
        Device.Opened.Clear();
        return Post("auth/verifyOTP", ("kyrraId", "a@b.c"), ("code", code));
    }

    private WebResponse SignUpByProvider()
    {
        // The redirect is read but not followed, so its target need not exist. A query of
        // "?code=abc" yields "abc", which is then exchanged for tokens.
        var page = Post("auth/login", ("method", "Lagoon"), ("redirect", "http://127.0.0.1:1/")).response["url"]!.AsText;
        var form = WebCall.Post(page, "name=Ann", "application/x-www-form-urlencoded");
        form.FollowsRedirects = false;
        return Post("auth/exchange", ("code", Send(form).RedirectAddress!.Query["?code=".Length..]));
    }
}
