/*
 * Checks when the Facebook plugin starts, what becomes of calls made before that, and how logins,
 * requests and imported settings come back. Where consent matters, the DialogView callback keeps
 * the dialog in a local variable and the test answers it later, as a player would. Results arrive
 * while app.Run advances the app, so a test acts, runs and then looks. The import test needs no
 * services and works on a config node alone.
 */
using Driftrow.Engine.Native;
using Driftrow.StandIns.Consent;
using Norvella.Facebook;
using Norvella.Privacy;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class FacebookTests
{
    /// <summary>
    /// Looked up at each access, so a test that restarts the core talks to the service that is
    /// current afterwards.
    /// </summary>
    private static IFacebookService Facebook => Get<IFacebookService>();

    [Fact]
    public void Events_wait_for_the_consent_and_the_start_while_other_calls_are_dropped()
    {
        ConsentDialog? question = null;
        using var app = new ServicesApp(phone => phone.Consent.DialogView = dialog => question = dialog);
        var parameters = new Dictionary<string, object?> { ["kind"] = "first" };
        // Events logged before the start are kept, with their parameters as they are at this
        // moment: the later change to "changed" must not show in the recorded event.
        Facebook.LogEvent("early", 2.5f, parameters);
        parameters["kind"] = "changed";
        // Purchases and invitations are not kept for later. The purchase is missing from the
        // expected list, and the callback of the invitation fails the test if it is ever called.
        Facebook.LogPurchase(1, "USD");
        Facebook.LogLevelEvent(3);
        Facebook.LogCompletedTutorial("intro", success: true);
        Facebook.LogSpentCreditsEvent("tile", "raft", 10);
        Facebook.Invite("Ahoy", _ => Assert.Fail("A dropped call is never answered."));
        Assert.False(app.Run().Phone.Social.IsInitialized());
        // The log line does not mean that the level event is lost; it is recorded after the start
        // like the other kept events.
        Assert.True(app.HasLogged("FacebookService :: LogLevelEvent :: Facebook is not Initialized"));
        // The dialog was opened during the run above, so question is set. Answering it lets the
        // start go on, with activate_app recorded ahead of the kept events, which follow in the
        // order of their calls.
        question!.AcceptAll();
        app.Run();
        string[] expected =
        [
            "social activate_app {}",
            """social early {"kind":"first","value":2.5}""",
            """social fb_mobile_level_achieved {"fb_level":3}""",
            """social fb_mobile_tutorial_completion {"fb_content_id":"intro","fb_success":1}""",
            """social fb_mobile_spent_credits {"fb_content_id":"tile","fb_content_type":"raft","value":10}""",
        ];
        Assert.Equal(expected, app.Phone.Events.Latest.Where(e => e.Service == "social").Select(e => $"{e}"));
    }

    /// <summary>
    /// Without an error the open question holds the start back. With "no connection" the request
    /// has ended by failing, so the plugin starts without an answer.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no connection")]
    [ExpectsError("no connection")]
    public void Without_a_view_for_the_advertising_id_the_plugin_waits_for_the_end_of_the_legal_question(string error)
    {
        ConsentDialog? question = null;
        using var app = new ServicesApp(
            phone =>
            {
                phone.Consent.DialogView = dialog => question = dialog;
                phone.Settings.consent.error = error;
            },
            """{"consent":{"consentTypeViewConfigurations":{"1":{"consentViewTypeName":""}}}}"""
        ).Run();
        Assert.Equal(error.Length > 0, app.Phone.Social.IsInitialized());
        // The null check covers the row in which the request fails and no dialog needs to have
        // opened. A refusal ends the wait just as consent would.
        question?.DenyAll();
        Assert.True(app.Run().Phone.Social.IsInitialized());
    }

    [Fact]
    [ExpectsError("no connection")]
    public void Another_request_that_fails_does_not_start_the_plugin_while_the_player_is_asked()
    {
        ConsentDialog? question = null;
        using var app = new ServicesApp(phone => phone.Consent.DialogView = dialog => question = dialog).Run();
        // Set once the first dialog is open, so that it hits the second request alone. That
        // failure must not be taken for the end of the question still on the screen.
        app.Phone.Settings.consent.error = "no connection";
        _ = Get<IConsentService>().AskForConsentAsync(ConsentType.Legal);
        Assert.False(app.Run().Phone.Social.IsInitialized());
        question!.DenyAll();
        Assert.True(app.Run().Phone.Social.IsInitialized());
    }

    [Fact]
    public void Nothing_is_recorded_until_the_player_changes_a_refusal()
    {
        using var app = new ServicesApp(phone =>
        {
            phone.Settings.consent.grantsWithoutDialog = false;
            phone.Settings.advertisingId.limitsTracking = true;
        }).Run();
        // Unlike an event logged before the start, this one is not kept: after the consent
        // "allowed" is the sole social event.
        Facebook.LogEvent("refused");
        Assert.Equal((false, null), (app.Phone.Social.IsAdvertiserTrackingEnabled, app.Phone.Social.DataProcessingOptions));
        app.Phone.Settings.consent.grantsWithoutDialog = true;
        _ = Get<IConsentService>().OpenConsentManagementAsync();
        app.Run();
        Facebook.LogEvent("allowed");
        Assert.Equal(["allowed"], app.Events("social"));
        // The options were null under the refusal and are an empty collection now, so the two
        // states must not be treated as equal.
        Assert.Empty(app.Phone.Social.DataProcessingOptions!);
    }

    [Theory]
    [InlineData("1", true)]
    [InlineData("", false)]
    [ExpectsError("FB.Init failed")]
    public void The_plugin_is_started_once_even_when_it_refuses_its_settings(string appId, bool starts)
    {
        // Three dollar signs make three braces mark the inserted value, so the double braces that
        // close the JSON stay plain text.
        using var app = new ServicesApp(config: $$$"""{"facebook":{"initializeAutomatically":false,"appId":"{{{appId}}}"}}""").Run();
        // Listening begins after the first run, with the automatic start off, so the calls
        // collected include those of the two InitializeSdk calls.
        var calls = new List<NativeCall>();
        NativeBridge.Called += calls.Add;
        Facebook.InitializeSdk();
        Facebook.InitializeSdk();
        // An empty app id makes the start fail, but the second call still must not reach the
        // plugin again.
        Assert.Single(calls, call => call.Method == "init");
        Assert.Equal(starts, app.Run().Phone.Social.IsInitialized());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_login_by_the_dialog_gives_tokens_that_its_text_leaves_out(bool restartsCore)
    {
        using var app = new ServicesApp().Run();
        if (restartsCore)
            Core.Deinitialize(static () => Core.Initialize());
        var views = new List<string>();
        var logins = new List<ILoginResult>();
        // Subscribed once, after the possible restart of the core. A handler surviving inside the
        // service would show up as a doubled "shown" or "closed".
        Facebook.ViewWillShow += () => views.Add("shown");
        Facebook.ViewClosed += () => views.Add("closed");
        foreach (var button in new[] { "Cancel", "Sign in" })
        {
            Facebook.FacebookLogin([FacebookLoginPermissions.Email], logins.Add);
            app.Run().App.ClickOn(button);
            app.Run();
        }

        Assert.Equal(["shown", "closed", "shown", "closed"], views);
        // One result per attempt, in order: cancelled without a login, then logged in without a
        // cancellation.
        Assert.Equal([(true, false), (false, true)], logins.Select(login => (login.Cancelled, login.IsLoggedIn)));
        Assert.Equal(["email"], logins[1].Permissions);
        Assert.Contains(logins[1].UserId!, $"{logins[1]}");
        // The text of a result may end up in a log, so it names the user id but neither of the two
        // tokens.
        Assert.All(
            [logins[1].AccessTokenString!, logins[1].AuthenticationTokenString!],
            token => Assert.DoesNotContain(token, $"{logins[1]}")
        );
        Facebook.FacebookLogout();
        Assert.False(Facebook.IsLoggedIn);
    }

    [Fact]
    public void Requests_are_answered_with_their_result_records()
    {
        using var app = new ServicesApp(phone => phone.Social.SignInView = dialog => dialog.Confirm()).Run();
        // The dialog confirms itself through SignInView. No callback is given here, so the login
        // has to manage without one.
        Facebook.FacebookLogin([], readPermission: false, null);
        app.Run();
        // An answer that is an object arrives as ResultDictionary, one that is a list as
        // ResultList. The path works with and without a leading slash.
        Assert.Equal(
            "Robin Driftwood",
            Ask<IGraphApiResult>(done => Facebook.GraphApiCall("/me?fields=name", HttpMethod.Get, done)).ResultDictionary!["name"]
        );
        Assert.Equal(
            2,
            Ask<IGraphApiResult>(done =>
                Facebook.GraphApiCall("me/friends", HttpMethod.Get, new Dictionary<string, string>(), done)
            ).ResultList!.Count
        );
        Assert.StartsWith(
            "GraphApiResult :: HasTexture=True\nResult :: ",
            $"{Ask<IGraphApiResult>(done => Facebook.GraphApiCall("me/picture", HttpMethod.Get, done))}"
        );
        Assert.NotEmpty(Ask<IShareResult>(done => Facebook.ShareLink(new Uri("https://driftrow.example/"), done)).PostId!);
        Assert.Contains("Recipients=friend-1,friend-2\n", $"{Ask<IInviteResult>(done => Facebook.Invite("Ahoy", done))}");
        app.Phone.Settings.socialNetwork.playerCancels = true;
        Assert.True(Ask<IInviteResult>(done => Facebook.Invite("Ahoy", done)).Cancelled);
        // playerCancels is still on, so this also shows that the error is reported when both are
        // set.
        app.Phone.Settings.socialNetwork.error = "offline";
        Assert.Equal("offline", Ask<IShareResult>(done => Facebook.ShareLink(new Uri("https://driftrow.example/"), done)).Error);

        // Passes the list's Add as the callback and runs the app for a moment. Single then proves
        // that the request was answered exactly once.
        T Ask<T>(Action<Action<T>> call)
        {
            var results = new List<T>();
            call(results.Add);
            app.Run(0.5);
            return Assert.Single(results);
        }
    }

    /// <summary>
    /// Null and empty both mean that a platform has no value. With none the old value stays, a
    /// value from one platform is enough, and two different ones make the import fail and leave the
    /// node unchanged.
    /// </summary>
    [Theory]
    [InlineData(null, "", true, "old")]
    [InlineData("", "new", true, "new")]
    [InlineData("new", "new", true, "new")]
    [InlineData("one", "two", false, "old")]
    [ExpectsError("Value of 'Facebook_displayName' in AndroidParameters 'one'")]
    public void The_import_takes_a_value_on_which_the_platforms_agree(string? android, string ios, bool succeeds, string value)
    {
        using var app = new Engine.Headless.HeadlessApp();
        var node = new FacebookConfigNode { appId = "old", displayName = "old" };
        Assert.Equal(
            (succeeds, value, value),
            (node.ImportConfigurationFromVxsdk(new Importer(android, ios)), node.displayName, node.appId)
        );
    }

    /// <summary>
    /// Gives the same answer for any key, which is why the app id and the display name are expected
    /// to end up equal.
    /// </summary>
    private sealed class Importer(string? android, string? ios) : IVxsdkConfigurationImporter
    {
        public string? GetAndroidValue(string key) => android;

        public string? GetIosValue(string key) => ios;
    }
}
