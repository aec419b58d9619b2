using Driftrow.Engine;
using Driftrow.StandIns.Consent;
using Norvella;
using Norvella.AdvertisingId;
using Norvella.Firebase;

namespace Driftrow.Tests.Sdk;

[ExpectsError("'ConsentConfigNode' is not set up")]
public sealed class RemoteConfigTests
{
    private readonly List<string> heard = [];

    private static IFirebaseRemoteConfigService Service => Core.GetService<IFirebaseRemoteConfigService>()!;

    [Fact]
    public void A_launch_has_its_values_within_a_second()
    {
        using var app = new PhoneApp();
        Fetch("launch");
        Assert.True(app.RunUntil(() => heard.Count > 0));
        Assert.InRange(Clock.Realtime, 0, 0.7);
        Assert.Equal(1, app.Phone.RemoteValues.FetchCount);
        Assert.Empty(app.Errors);
    }

    [Fact]
    [ExpectsError("OnFetchFailed")]
    public void Whoever_asks_meanwhile_joins_the_fetch_under_way()
    {
        using var app = new PhoneApp("{}");
        app.Phone.Settings.remoteValues.delaySeconds = 1;
        Fetch("first");
        app.Step();
        Fetch("second");
        var awaited = Service.FetchRemoteConfigAsync();
        Assert.True(Service.IsFetching);
        app.Run(2);
        Assert.Equal(["first true", "second true"], heard);
        Assert.Same(Service.RemoteConfig, app.Outcome(awaited));
        Assert.Equal(1, app.Phone.RemoteValues.FetchCount);

        app.Phone.Settings.remoteValues.fails = true;
        Fetch("third");
        app.Run(2);
        Assert.Equal("third failed", heard[^1]);
        Assert.Equal("true", Service.RemoteConfig["use_minigames"]);

        app.Phone.RemoteValues.Values.Clear();
        app.Phone.Settings.remoteValues.fails = false;
        Fetch("fourth");
        app.Run(2);
        Assert.Equal(["first true", "second true", "third failed", "fourth failed"], heard);
    }

    [Fact]
    public void A_pushed_update_reaches_the_table_that_callers_hold()
    {
        using var app = new PhoneApp("{}");
        Fetch("first");
        app.Run(1);
        var held = Service.RemoteConfig;
        Service.RemoteConfigUpdated += (_, keys) => heard.Add(string.Join(' ', keys));
        app.Phone.RemoteValues.Push(new Dictionary<string, string?> { ["use_minigames"] = null, ["added"] = "1" });
        app.Step(3);
        Assert.Equal(["first true", "added use_minigames"], heard);
        Assert.Equal(("1", false), (held["added"], held.ContainsKey("use_minigames")));
    }

    [Fact]
    public void The_end_of_the_app_calls_nobody_back()
    {
        var app = new PhoneApp("{}");
        app.Phone.Settings.remoteValues.isSilent = true;
        Fetch("first");
        var awaited = Service.FetchRemoteConfigAsync();
        app.Step();
        app.Dispose();
        Assert.Null(app.Outcome(awaited));
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Values_arrive_also_after_a_stop_during_the_start(int frames)
    {
        using var app = new PhoneApp();
        _ = Core.IsInitialized;
        app.Step(frames);
        var id = Core.GetService<IAdvertisingIdService>()!.GetAdvertisingIdInfoAsync();
        Core.Deinitialize();
        app.Run(1);
        Assert.True(id.IsCompletedSuccessfully);
        Core.Initialize();
        app.Run(1);
        Fetch("launch");
        Assert.True(app.RunUntil(() => heard.Count > 0));
        Assert.Equal(["launch true"], heard);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_fetch_may_wait_for_the_players_consent()
    {
        using var app = new PhoneApp(
            """
            {
              "core_firebaseRemoteConfig":{"delayFetchUntilConsent":true},
              "consent":{"consentTypeViewConfigurations":[{
                "consentType":1,"consentViewTypeName":"Norvella.Privacy.Usercentrics.UsercentricsConsentView",
                "askForConsentAutomatically":true}]}
            }
            """
        );
        ConsentDialog? shown = null;
        app.Phone.Consent.DialogView = dialog => shown = dialog;
        Fetch("first");
        Fetch("second");
        app.Run(5);
        Assert.Equal((true, 0), (Service.IsFetching, app.Phone.RemoteValues.FetchCount));
        shown!.AcceptAll();
        app.Run(2);
        Assert.Equal((1, 2), (app.Phone.RemoteValues.FetchCount, heard.Count));
    }

    [Fact]
    public void Testers_may_replace_values()
    {
        const string Config = """
            {"core_firebaseRemoteConfig":{"overrideValues":[
              {"key":"use_minigames","value":"mine"},{"key":"empty"},{"key":"off","value":"1","enabled":false},{"value":"no key"}]}}
            """;
        using var app = new PhoneApp(Config);
        var node = Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.ConfigKey);
        Fetch("shipped");
        app.Run(1);
        node.UseOverrideValues = true;
        Fetch("replaced");
        app.Run(1);
        Assert.Equal(["shipped true", "replaced mine"], heard);
        Assert.Equal(
            ("", false, false),
            (Service.RemoteConfig["empty"], Service.RemoteConfig.ContainsKey("off"), Service.RemoteConfig.ContainsKey(""))
        );
        app.Phone.RemoteValues.Push(new Dictionary<string, string?> { ["use_minigames"] = "pushed" });
        app.Run(1);
        Assert.Equal("mine", Service.RemoteConfig["use_minigames"]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_remote_value_changes_the_configuration(bool servicesWait)
    {
        var config = $$$"""
            {
              "servicesFacade":{"remoteConfigHandlerTypeName":"Norvella.Firebase.FirebaseRemoteConfigHandler","waitForRemoteConfig":{{{(
                servicesWait ? "true" : "false"
            )}}}},
              "core_applicationMetadata":{"privacyPolicyUrl":"old"}
            }
            """;
        using var app = new PhoneApp(config, typeof(Reader));
        app.Phone.RemoteValues.Values["CORE_CONFIG_DIFF"] = """{"core_applicationMetadata":{"privacyPolicyUrl":"new"}}""";

        Assert.Equal(servicesWait, Core.IsInitializing);
        app.Run(2);

        Assert.True(Core.IsInitialized);
        Assert.Equal(servicesWait ? "new" : "old", Core.GetService<Reader>()!.AtStart);
        Assert.Equal("new", Core.Config.GetProperty("core_applicationMetadata/privacyPolicyUrl")!.Value);
        Assert.NotNull(Core.GetService<IFirebaseService>()!.AppInstanceId);
        Fetch("first");
        app.Run(1);
        Assert.Equal(["first true"], heard);

        // The shipped remote values have the key, with an empty value.
        using var withdrawn = app.Restarted(config);
        _ = Core.IsInitialized;
        withdrawn.Run(2);
        Assert.Equal("old", Core.Config.GetProperty("core_applicationMetadata/privacyPolicyUrl")!.Value);
    }

    private void Fetch(string name) =>
        Service.FetchRemoteConfig(values => heard.Add($"{name} {values["use_minigames"]}"), () => heard.Add($"{name} failed"));

    [RequiredServices]
    public sealed class Reader : CoreService
    {
        public string? AtStart { get; private set; }

        protected override void Initialize() => AtStart = Core.Config.GetProperty("core_applicationMetadata/privacyPolicyUrl")!.Value;

        protected override void Deinitialize() { }
    }
}
