/*
 * Tests how a configuration diff from the web and one from the remote values are fetched, cached
 * and merged into the running settings. A test starts a ServicesApp whose prepare callback runs
 * ServeDiff, so that calls to the configuration address get the text in answer and are noted in
 * requests. Both fields are shared with that handler: a new answer counts from the next download
 * on, and a restart with ServeDiff begins an empty request list. The app only moves on in calls
 * such as Run, Push and Restart, so the assertions about requests and settings follow one of them.
 */
using System.Net;
using System.Text;
using Driftrow.Backend;
using Driftrow.Backend.Configuration;
using Driftrow.Engine.Json;
using Driftrow.StandIns;
using Driftrow.StandIns.Consent;
using Norvella.Advertisements.AlMax;
using Norvella.WebConfigurator;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

/// <summary>
/// xUnit creates a new instance for each test case, so a changed answer or request list does not
/// reach the next case.
/// </summary>
public sealed class ConfigDiffTests
{
    /// <summary>
    /// Sets two fields where RemoteDiff sets one. With both applied, adMobAppId tells which side
    /// won and appOpenAdId tells whether the web diff is still in effect, hence the expected pair
    /// "remote" and "web".
    /// </summary>
    private const string GroupDiff = """{"diffInfo":{"diffUuid":"d1"},"AlmaxConfigNode":{"adMobAppId":"web","appOpenAdId":"web"}}""";
    private const string RemoteDiff = """{"AlmaxConfigNode":{"adMobAppId":"remote"}}""";

    /// <summary>
    /// ServeDiff replaces this list instead of clearing it, so after a restart it holds the new
    /// run's requests alone.
    /// </summary>
    private List<(string Path, string Body)> requests = [];
    /// <summary>
    /// The handler reads this at the moment of a request, so a test can change it between two
    /// downloads without serving the address again.
    /// </summary>
    private string answer = GroupDiff;

    /// <summary>
    /// Looked up at each use, so that it follows a restart instead of holding on to a service of
    /// the earlier run.
    /// </summary>
    private static WebConfiguratorService Service => Get<WebConfiguratorService>();

    private static AlmaxConfigNode Almax => Core.Config.GetConfigNode<AlmaxConfigNode>(AlmaxConfigNode.ConfigKey);

    /// <summary>
    /// Assert.Single makes this fail unless exactly one request was sent, so reading the body also
    /// proves that there was no second download.
    /// </summary>
    private JsonNode SentBody => JsonNode.Parse(Assert.Single(requests).Body)!;

    [Fact]
    public void The_diff_is_fetched_after_consent_applied_and_named_in_the_next_request()
    {
        ConsentDialog? question = null;
        // The view only keeps the dialog, which leaves the question open until the test answers
        // it. The cast gives the lambda a delegate type, without which it could not be added to
        // the method group.
        using var app = new ServicesApp(ServeDiff + (Action<Phone>)(phone => phone.Consent.DialogView = dialog => question = dialog));
        // Taken before the diff arrives. The later check on this same object proves that nodes
        // already handed out are updated in place.
        var held = Almax;
        Assert.Empty(app.Run().Events("analytics"));
        Assert.Empty(requests);
        question!.AcceptAll();
        app.Run();
        var first = SentBody;
        var seed = SentBody["player_seed"]!.AsDouble;
        Assert.Equal("/api/v1/runtime/get-diff", requests[0].Path);
        // The tester mode travels as a JSON string and therefore prints with its quotes, while the
        // other two are JSON booleans.
        Assert.Equal(
            ("true", "\"false\"", "true"),
            ($"{first["has_consent"]}", $"{first["parameters"]!["tester-mode"]}", $"{first["parameters"]!["new-user"]}")
        );
        // Compares the order of the keys as well as their names.
        Assert.Equal(["tester-mode", "os-version", "culture", "country", "new-user"], first["parameters"]!.Keys);
        // The seed has to stay below 1, because the backend refuses a player_seed of 1 with status
        // 400.
        Assert.InRange(seed, 0, 0.9999999);
        Assert.Equal((GroupDiff, "web"), (File.ReadAllText(DataPath("WebConfiguratorDiffCache")), held.adMobAppId));
        // GroupDiff names no experimentUuid, so its id is expected under groupDiffUuid and not
        // under diffUuid.
        Assert.Equal(("d1", ""), (app.Phone.Analytics.UserProperties["groupDiffUuid"], app.Phone.Analytics.UserProperties["diffUuid"]));
        // A push merges the settings anew, but the web diff behind them is the same one and must
        // not be reported a second time.
        app.Push("CORE_CONFIG_DIFF", RemoteDiff);
        Assert.Single(app.Events("analytics", "groupDiff"));

        // The seed and the id of the last diff must survive the restart, while the player no
        // longer counts as new.
        app.Restart(ServeDiff).Run();
        Assert.Equal((seed, false), (SentBody["player_seed"]!.AsDouble, SentBody["parameters"]!["new-user"]!.AsBool));
        Assert.Equal("d1", SentBody["experiment_info"]!["experiment_diff_uuid"]!.AsText);
    }

    [Fact]
    public void Remote_values_win_at_every_push_and_only_an_empty_object_takes_the_web_diff_back()
    {
        using var app = new ServicesApp(ServeDiff).Run();
        var held = Almax;
        app.Push("CORE_CONFIG_DIFF", RemoteDiff);
        Assert.Equal(("remote", "web"), (held.adMobAppId, held.appOpenAdId));
        // Applies the web diff once more while the remote one is in force. The later arrival must
        // not overwrite the remote value.
        Service.DownloadAndApplyConfigDiff(null);
        app.Run();
        Assert.Equal(("remote", "web"), (held.adMobAppId, held.appOpenAdId));
        app.Push("CORE_CONFIG_DIFF", null);
        Assert.Equal("web", held.adMobAppId);
        // The cases build on each other: an empty answer brings no diff and leaves "web" in place,
        // then the empty object replaces that diff and takes the value away.
        foreach (var (text, expectsWeb) in new[] { ("", true), ("{}", false) })
        {
            answer = text;
            Service.DownloadConfigDiff(null);
            app.Run();
            Assert.Equal(expectsWeb, held.adMobAppId == "web");
        }
    }

    [Fact]
    public void A_withdrawn_remote_diff_is_reverted_also_without_a_web_diff()
    {
        // An empty answer leaves the app without a web diff, so the withdrawal below can only fall
        // back to the shipped settings.
        answer = "";
        using var app = new ServicesApp(ServeDiff).Run();
        app.Push("CORE_CONFIG_DIFF", RemoteDiff);
        Assert.Equal("remote", Almax.adMobAppId);
        app.Push("CORE_CONFIG_DIFF", null);
        Assert.Equal("", Almax.adMobAppId);
    }

    /// <summary>Earlier versions cached every response.</summary>
    [Theory]
    [InlineData("<html>Sign in to this network</html>", RemoteDiff, "remote")]
    [InlineData(GroupDiff, "{broken", "web")]
    [ExpectsError("not valid JSON", "Invalid json format", "Failure during fetching config")]
    public void A_side_that_is_no_json_is_left_out(string cachedWeb, string remote, string expected)
    {
        // The download brings no JSON either, so a web value can only come from the cache file
        // written below.
        answer = "<html>Sign in to this network</html>";
        using var app = new ServicesApp(phone =>
        {
            // The cache and the remote value are put in place before the SDK starts, so its first
            // merge already meets them. In the first case the cached page drops out and "remote"
            // remains, in the second the broken remote text drops out and "web" remains.
            ServeDiff(phone);
            File.WriteAllText(DataPath("WebConfiguratorDiffCache"), cachedWeb);
            phone.RemoteValues.Values["CORE_CONFIG_DIFF"] = remote;
        }).Run();
        Assert.Equal((expected, true), (Almax.adMobAppId, Service.HasAppliedConfigDiff));
    }

    /// <summary>
    /// Each case tries to change or remove the request settings by another route: a plain value, a
    /// value of the wrong type, a core_InstanceValue wrapper at either level, or null.
    /// </summary>
    [Theory]
    [InlineData("""{"webRequestConfiguration":{"requestUrl":"https://evil.test/","getDiffEndpoint":"x"}}""")]
    [InlineData("""{"webRequestConfiguration":{"requestUrl":{"a":1}}}""")]
    [InlineData("""{"webRequestConfiguration":{"core_InstanceValue":{"requestUrl":"https://evil.test/"}}}""")]
    [InlineData("""{"core_InstanceValue":{"webRequestConfiguration":{"requestUrl":"https://evil.test/"}}}""")]
    [InlineData("""{"webRequestConfiguration":null}""")]
    [InlineData("null")]
    public void No_diff_moves_the_request_also_after_a_restart(string change)
    {
        // ServicesApp merges this into the shipped configuration in every run, so the restart
        // below begins with the same request path.
        const string Shipped =
            """{"ConfigServiceConfigNode":{"webRequestConfiguration":{"requestUrl":"https://config.norvella.example/own/"}}}""";
        // Three dollar signs make three braces the mark of an inserted value, so the single and
        // double braces of the JSON stay literal.
        answer = $$$"""{"ConfigServiceConfigNode":{{{change}}},"AlmaxConfigNode":{"adMobAppId":"web"}}""";
        using var app = new ServicesApp(ServeDiff, Shipped).Run();
        Service.DownloadConfigDiff(null);
        app.Run();
        // The start sent the first request and thereby brought the diff. The second was sent with
        // the diff applied and must still go to the same path.
        Assert.Equal(["/own/runtime/get-diff", "/own/runtime/get-diff"], requests.Select(r => r.Path));
        // Now the diff comes from the cache before the first request. The value "web" shows that
        // its other settings do apply and that it was not simply dropped as a whole.
        app.Restart(ServeDiff).Run();
        Assert.Equal(("/own/runtime/get-diff", "web"), (Assert.Single(requests).Path, Almax.adMobAppId));
    }

    [Theory]
    [InlineData("true", true)]
    [InlineData(null, true)]
    [InlineData("false", false)]
    public void The_remote_switch_holds_the_request_back_and_callers_share_one_download(string? value, bool isSent)
    {
        using var app = new ServicesApp(phone =>
        {
            ServeDiff(phone);
            // Removed first, so that the null case tests a missing switch, which must count as
            // switched on.
            phone.RemoteValues.Values.Remove("ENABLE_VEXMOOR_REMOTE_CONFIG");
            if (value != null)
                phone.RemoteValues.Values["ENABLE_VEXMOOR_REMOTE_CONFIG"] = value;
        });
        var results = new List<bool>();
        // Asks while the download of the start is still pending. One request must serve both, and
        // this callback must still get its answer.
        Service.DownloadConfigDiff((success, _) => results.Add(success));
        app.Run();
        // When switched off, nothing is sent and nothing fails: the download stays pending and its
        // callback has not been called.
        Assert.Equal((isSent ? 1 : 0, !isSent), (requests.Count, Service.IsDownloadingConfigDiff));
        Assert.Equal(isSent ? [true] : [], results);
    }

    /// <summary>
    /// The dialog view does nothing, so consent is still open when the request leaves. The request
    /// then carries no consent and only the tester mode as a parameter.
    /// </summary>
    [Fact]
    public void Without_the_consent_wait_the_request_says_nothing_of_the_player()
    {
        using var app = new ServicesApp(
            ServeDiff + (Action<Phone>)(phone => phone.Consent.DialogView = _ => { }),
            """{"ConfigServiceConfigNode":{"waitForConsentBeforeDiffDownload":false}}"""
        ).Run();
        Assert.False(SentBody["has_consent"]!.AsBool);
        Assert.Equal(["tester-mode"], SentBody["parameters"]!.Keys);
    }

    [Fact]
    [ExpectsError("no network")]
    public void A_failed_consent_question_does_not_hold_the_request_back()
    {
        // An unanswered question keeps the download pending. This is the contrast to the next run,
        // where the question ends in an error and the request goes out.
        using var app = new ServicesApp(ServeDiff + (Action<Phone>)(phone => phone.Consent.DialogView = _ => { })).Run();
        Assert.True(Service.IsDownloadingConfigDiff);
        app.Restart(ServeDiff + (Action<Phone>)(phone => phone.Settings.consent.error = "no network")).Run();
        Assert.True(Service.HasDownloadedConfigDiff);
    }

    [Fact]
    [ExpectsError("Failure during fetching config")]
    public void A_backend_that_is_down_keeps_the_last_diff_and_does_not_delay_the_mediation()
    {
        using var app = new ServicesApp(ServeDiff);
        // Gives the time to compare with, and also fills the cache that the next run depends on.
        var withBackend = SecondsUntilAttributionStarts(app);
        // Leaves ServeDiff out and takes the configuration service away, so this run can only use
        // the cached diff.
        app.Restart(_ => LocalBackend.Current.Get<ConfigurationService>().State = ServiceState.Absent);
        // Allows 0.1 seconds more than with a working backend. Waiting for the failed download to
        // end would exceed that.
        Assert.InRange(SecondsUntilAttributionStarts(app), 0, withBackend + 0.1);
        Assert.Equal((false, true, "web"), (Service.HasDownloadedConfigDiff, Service.HasAppliedConfigDiff, Almax.adMobAppId));
        Assert.NotNull(Core.Assets);
    }

    [Theory]
    [InlineData(HttpStatusCode.NotModified, "", "HTTP 304")]
    [InlineData(HttpStatusCode.Found, "", "HTTP 302")]
    [InlineData(HttpStatusCode.OK, "<html>Sign in to this network</html>", "not a JSON object")]
    [InlineData(HttpStatusCode.OK, """{"AlmaxConfigNode":{""", "Failure during fetching config")]
    [ExpectsError("Failure during fetching config")]
    public void An_answer_that_brings_no_diff_is_a_failure_and_keeps_the_last_one(HttpStatusCode status, string body, string error)
    {
        // Used in both runs, so that the remote diff is in force before and after the failing
        // answer.
        static void AddRemoteDiff(Phone phone) => phone.RemoteValues.Values["CORE_CONFIG_DIFF"] = RemoteDiff;
        using var app = new ServicesApp(ServeDiff + (Action<Phone>)AddRemoteDiff).Run();
        app.Restart(phone =>
            {
                AddRemoteDiff(phone);
                // Served directly instead of through ServeDiff, because these cases need their own
                // status and content type.
                Serve("https://config.norvella.example/", () => Encoding.UTF8.GetBytes(body), "text/html", () => status);
            })
            .Run();
        // The failed answer must not replace the cached text, and the remote diff must still be
        // merged on top of it.
        Assert.Equal((false, GroupDiff), (Service.HasDownloadedConfigDiff, Service.GetLastDownloadedConfigDiff()));
        Assert.Equal(("remote", "web"), (Almax.adMobAppId, Almax.appOpenAdId));
        Assert.True(app.HasLogged(error));
    }

    [Fact]
    public void The_web_only_handler_shares_one_download_and_the_tracker_writes_the_experiment()
    {
        // Names an experimentUuid, so the id is expected in diffUuid and no groupDiff event may
        // appear.
        answer = """{"diffInfo":{"diffUuid":"d2","experimentUuid":"e1"}}""";
        using var app = new ServicesApp(
            ServeDiff,
            """{"servicesFacade":{"remoteConfigHandlerTypeName":"Norvella.WebConfigurator.WebConfiguratorRemoteConfigHandler"}}"""
        );
        var finished = 0;
        // Initialized while the start is still under way, so it has to join the running download:
        // one request and one call of the callback.
        new WebConfiguratorRemoteConfigHandler().Initialize(() => finished++);
        _ = new TrackEventsBehaviour(new AnalyticsWrapper(Get<Norvella.Firebase.IFirebaseService>()));
        app.Run();
        Assert.Equal((1, 1, true), (finished, requests.Count, WebConfiguratorRemoteConfigHandler.IsRemoteConfigLoaded));
        Assert.Single(app.Lines, "AnalyticsBehaviour SetUserProperty diffUuid: d2");
        Assert.Empty(app.Events("analytics", "groupDiff"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_stop_of_the_sdk_answers_a_pending_download_once(bool isSent)
    {
        using var app = new ServicesApp(phone =>
        {
            ServeDiff(phone);
            if (!isSent)
                phone.RemoteValues.Values["ENABLE_VEXMOOR_REMOTE_CONFIG"] = "false";
        }).Run();
        var results = new List<string>();
        // Still pending when the SDK stops, which must answer it with false, whether its request
        // was sent or held back.
        Service.DownloadConfigDiff((success, _) => results.Add($"before {success}"));
        Core.Deinitialize(static () => Core.Initialize());
        // Belongs to the SDK that was just initialized again. It succeeds if requests are allowed
        // and otherwise stays pending, so its list entry is missing then.
        Service.DownloadConfigDiff((success, _) => results.Add($"after {success}"));
        app.Run(2);
        Assert.Equal(isSent ? ["before False", "after True"] : ["before False"], results);
    }

    [Fact]
    public void A_restart_of_the_sdk_during_its_start_reports_the_diff_once()
    {
        using var app = new ServicesApp(ServeDiff).Run();
        // Stops after 0.1 seconds, while the download is still running, as the next assertion
        // confirms. The first run has already filled the cache.
        app.Restart(ServeDiff).Run(0.1);
        Assert.True(Service.IsDownloadingConfigDiff);
        Core.Deinitialize(static () => Core.Initialize());
        app.Run();
        Assert.Single(app.Events("analytics", "groupDiff"));
    }

    [Fact]
    [ExpectsError("OnFetchFailed")]
    public void Values_that_arrive_after_a_failed_first_fetch_still_count()
    {
        using var app = new ServicesApp(phone =>
        {
            ServeDiff(phone);
            phone.Settings.remoteValues.fails = true;
            phone.RemoteValues.Values["CORE_CONFIG_DIFF"] = RemoteDiff;
            phone.RemoteValues.Values["CP_CLICK_MMP"] = "true";
        }).Run();
        // After the failed fetch of the remote values no diff request has gone out. The second
        // fetch below has to bring both sides.
        Assert.Empty(requests);
        app.Phone.Settings.remoteValues.fails = false;
        Get<Norvella.Firebase.IFirebaseRemoteConfigService>().FetchRemoteConfig(null, null);
        app.Run();
        Assert.Equal(("remote", "web"), (Almax.adMobAppId, Almax.appOpenAdId));
        // The click reaches the attribution service only if CP_CLICK_MMP from the late fetch is in
        // effect, so this covers a value other than the diff.
        Get<Norvella.BusinessLogic.BusinessLogicService>().AnalyticsTracking.TrackAdClick(isCrossPromotion: true);
        Assert.Single(app.Events("attribution", "cp_click"));
    }

    /// <summary>
    /// Measures on the app's clock and fails if attribution has not started within the limit of 5.
    /// </summary>
    private static double SecondsUntilAttributionStarts(ServicesApp app)
    {
        var start = Clock.Realtime;
        Assert.True(app.App.RunUntil(() => app.Phone.Attribution.IsStarted, 5));
        return Clock.Realtime - start;
    }

    /// <summary>
    /// The lambda reads answer anew for each request, while the assignment starts a new list for
    /// each run.
    /// </summary>
    private void ServeDiff(Phone phone) =>
        requests = Serve("https://config.norvella.example/", () => Encoding.UTF8.GetBytes(answer), "application/json");
}
