/*
 * Follows the attribution service from its start, through revenue and install data, to restarts of
 * the SDK. A PhoneApp can be given extra service and source types, and the nested classes here are
 * such types, each with its own way of answering. Time passes only when the test runs the app, so
 * the seconds given to Run decide what has already happened. The calls and events recorded by the
 * phone are what the tests compare.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella;
using Norvella.Advertisements;
using Norvella.Attribution;
using Norvella.Firebase;

namespace Driftrow.Tests.Sdk;

public sealed class AttributionTests
{
    /// <summary>
    /// Filled by event handlers. xUnit creates a new instance for each test, so it starts empty.
    /// </summary>
    private readonly List<string> heard = [];

    /// <summary>
    /// Looks the service up on each use, so that after Core has been restarted the tests talk to
    /// the current instance and not to one kept from before.
    /// </summary>
    private static IAttributionService Service => Core.GetService<IAttributionService>()!;

    [Fact]
    [ExpectsError("broken")]
    public void The_start_waits_for_all_sources_but_not_forever()
    {
        // Slow needs 5 seconds. At 2.5 the provider is still waiting for it, and by 7.5 it has
        // started, with Broken having thrown and Disabled being skipped.
        using var app = new PhoneApp(null, typeof(Slow), typeof(Quick), typeof(Broken), typeof(Disabled));
        Service.AttributionProviderStarted += () => heard.Add("started");
        app.Run(2.5);
        Assert.Empty(heard);
        app.Run(5);
        // Starting again must have no effect, so "started" is heard once.
        Service.StartAttributionProvider();
        app.Run(1);
        Assert.Equal(["started"], heard);
        var told = app.Phone.Attribution.Setup["additional"]!;
        // The first two values are those of Quick, which keeps "shared" although Slow offers it
        // too. The last is what Slow gives after the timeout: "true", not the "false" of its late
        // answer.
        Assert.Equal(["1", "quick", "1.0.0 AL", "1.0.0", "1.0.0 zp", "true"], told.Select(value => value!.AsText));
    }

    /// <summary>
    /// Type 1 has a view that is asked automatically, and type 2 names none. The provider has to
    /// start within 3 seconds in both rows, whether or not the question fails.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no network")]
    [ExpectsError("no network")]
    public void A_consent_without_a_view_is_not_waited_for(string error)
    {
        const string Config = """
            {"consent":{"consentTypeViewConfigurations":[
              {"consentType":1,"consentViewTypeName":"Norvella.Privacy.Usercentrics.UsercentricsConsentView","askForConsentAutomatically":true},
              {"consentType":2,"consentViewTypeName":""}]}}
            """;
        using var app = new PhoneApp(Config);
        app.Phone.Settings.consent.error = error;
        _ = Core.IsInitialized;
        app.Run(3);
        Assert.True(Service.IsAttributionProviderStarted);
    }

    [Fact]
    public void Revenue_is_reported_in_the_providers_words_also_from_before_its_start()
    {
        using var app = new PhoneApp();
        // Called before the provider has started, so the service has to hold the purchase back and
        // report it afterwards.
        Service.TrackPurchase(1.5, "USD", "raft");
        var parameters = new Dictionary<string, string> { ["place"] = "shop" };
        Service.LogAdRevenue("net", AdRevenueMediation.AppLovinMax, 0.01, "USD", parameters);
        // The report must show "shop": the service has to take the parameters as they are at the
        // call, not when it sends them.
        parameters["place"] = "changed";
        // Revenue with the mediation Other is not passed on, so it has no line in the expected
        // events.
        Service.LogAdRevenue("net", AdRevenueMediation.Other, 5, "USD", null);
        Assert.False(Service.IsAttributionProviderStarted);
        app.Run(3);
        Service.TrackCustomPurchase(2, "EUR", "hat", "web");
        // Skip passes over the first event, which is recorded ahead of the held-back revenue.
        // Purchases carry their revenue as text, "1.5", and ad revenue as a number, 0.01.
        Assert.Equal(
            [
                """af_purchase {"af_currency":"USD","af_revenue":"1.5","af_quantity":"1","af_content_id":"raft"}""",
                """ad_revenue {"place":"shop","network":"net","mediation":3,"currency":"USD","revenue":0.01}""",
                "af_custom_purchase "
                    + """{"af_currency":"EUR","af_revenue":"2","af_quantity":"1","af_content_id":"hat","purchase_source":"web"}""",
            ],
            app.Events("attribution").Skip(1)
        );
    }

    [Fact]
    public void Where_the_player_came_from_outlives_a_restart_of_the_services()
    {
        using var app = new PhoneApp();
        app.Phone.Settings.attribution.mediaSource = "friends";
        Service.ConversionDataReceived += data => heard.Add($"{data["media_source"]} {data["is_first_launch"]}");
        Service.DeepLinkDataFailed += heard.Add;
        Service.DeepLinkDataReceived += data => heard.Add($"{data["island"]}");
        app.Run(5);
        app.Phone.Attribution.SendDeepLink(new Dictionary<string, string> { ["island"] = "north" });
        app.Run(1);
        // Sorted, since the test does not depend on which answer arrives first. The failed deep
        // link comes from the start, and "north" from the link sent later.
        Assert.Equal(["Deep link not found", "friends True", "north"], heard.Order(StringComparer.Ordinal));

        // Initialize runs in the callback, so the new services come up only after the old ones are
        // down.
        Core.Deinitialize(() => Core.Initialize());
        app.Run(5);
        Assert.True(Service.IsAttributionProviderStarted);
        Assert.Equal((ConversionStatus.Received, DeepLinkStatus.Found), (Service.ConversionDataStatus, Service.DeepLinkDataStatus));
        Assert.Equal("north", Service.DeepLinkData!["island"]);
        // The phone's SDK is started once for both lives of the service, so the second one has to
        // recover the install data and the link without another start.
        Assert.Single(app.Calls, c => c.Method == "startSDK");
    }

    [Fact]
    public void The_mediation_starts_although_the_sdk_restarts_while_attribution_starts()
    {
        using var app = new PhoneApp(null, typeof(Slow), typeof(AdvertisementsService));
        _ = Core.IsInitialized;
        // After 2 seconds the attribution is still waiting for Slow, so the restart falls in the
        // middle of its start.
        app.Run(2);
        Core.Deinitialize(static () => Core.Initialize());
        app.Run(8);
        Assert.True(Core.GetService<IAdvertisementsService>()!.GetRewardedController()!.IsReady);
    }

    /// <summary>The address of the install may be there at the start, or come later.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_provider_learns_where_to_try_push_messages(bool isThere)
    {
        using var app = new PhoneApp(null, typeof(Messages));
        var messages = Core.GetService<Messages>()!;
        if (isThere)
            messages.Receive("address");
        app.Run(5);
        if (!isThere)
            messages.Receive("address");
        // Single also fails on a second call, so the address must be passed on exactly once in
        // either order.
        Assert.Equal("address", app.Calls.Single(c => c.Method == "updateServerUninstallToken").Arguments[0]);
    }

    public sealed class Messages : CoreService, IFirebaseMessagingService
    {
        public event Action<string>? TokenReceived;

        public string? Token { get; private set; }

        /// <summary>
        /// Token is set before the event is raised, so it serves both a listener and a service that
        /// only looks later.
        /// </summary>
        public void Receive(string token)
        {
            Token = token;
            TokenReceived?.Invoke(token);
        }

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    /// <summary>
    /// Gives the sources their common part: enabled unless overridden, with nothing to set up. A
    /// derived class supplies the data.
    /// </summary>
    public abstract class Source : IAttributionAdditionalDataSource
    {
        public virtual bool Enabled => true;

        public void Initialize() { }

        public abstract Task<List<(string key, string value)>> GetAdditionalDataAsync();
    }

    /// <summary>Has its answer when nobody waits any more.</summary>
    public sealed class Slow : Source, IAttributionAdditionalDataSourceWithTimeout
    {
        public override async Task<List<(string key, string value)>> GetAdditionalDataAsync()
        {
            await Clock.Delay(TimeSpan.FromSeconds(5));
            return [("late", "false")];
        }

        /// <summary>
        /// Asked for in place of the late answer. "shared" clashes with Quick on purpose, to show
        /// whose value is kept.
        /// </summary>
        public List<(string key, string value)> GetAdditionalDataAfterTimeout() => [("late", "true"), ("shared", "slow")];
    }

    public sealed class Quick : Source
    {
        public override Task<List<(string key, string value)>> GetAdditionalDataAsync() =>
            Task.FromResult(new List<(string, string)> { ("quick", "1"), ("shared", "quick") });
    }

    public sealed class Broken : Source
    {
        /// <summary>
        /// Throws from the call itself and returns no failed task, so the caller has to guard the
        /// call as well as the wait.
        /// </summary>
        public override Task<List<(string key, string value)>> GetAdditionalDataAsync() => throw new InvalidOperationException("broken");
    }

    public sealed class Disabled : Source
    {
        public override bool Enabled => false;

        /// <summary>
        /// Offers data on purpose: if it were asked despite Enabled being false, an additional
        /// value would appear in the setup.
        /// </summary>
        public override Task<List<(string key, string value)>> GetAdditionalDataAsync() =>
            Task.FromResult(new List<(string, string)> { ("disabled", "1") });
    }
}
