using System.Net;
using System.Net.Http;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Driftrow.Backend.CrossPromotion;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Native;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Web;
using Driftrow.StandIns;
using Driftrow.StandIns.Ads;
using Norvella;
using Norvella.Advertisements;
using Norvella.CrossPromo;

namespace Driftrow.Tests.Promo;

/// <summary>The app as the program starts it, with the player's consent given, and by default without a scene.</summary>
internal sealed class PromoApp : IDisposable
{
    public const string QueueAddress = "https://crosspromo.vexmoor.example/api/runtime/queue";

    private FullscreenAd? testAd;

    /// <param name="prepare">Runs before the SDK starts.</param>
    /// <param name="withGame">Whether to load the game and wait until the player stands on the raft.</param>
    public PromoApp(Action<PromoApp>? prepare = null, bool withGame = false)
        : this(new HeadlessApp(), prepare, withGame) { }

    private PromoApp(HeadlessApp app, Action<PromoApp>? prepare, bool withGame)
    {
        App = app;
        var options = AppOptions.Unattended with { Prepare = phone => Prepare(phone, prepare) };
        if (withGame)
            app.StartGame(options);
        else
            AppStart.Run(options with { FirstScene = null });
        _ = Core.IsInitialized;
    }

    public HeadlessApp App { get; }

    public Phone Phone => Phone.Current;

    public CrossPromotionService Backend => LocalBackend.Current.Get<CrossPromotionService>();

    public CrossPromoService Service => Core.GetService<CrossPromoService>()!;

    public IInterstitialController Interstitials => Ads.GetInterstitialController()!;

    public IRewardedController Videos => Ads.GetRewardedController()!;

    public IAdvertisementsService Ads => Core.GetService<IAdvertisementsService>()!;

    /// <summary>The calls into the store, such as "Open(vendor, link)".</summary>
    public List<string> StoreCalls { get; } = [];

    /// <summary>What was handed to the browser.</summary>
    public IEnumerable<string> OpenedLinks => ((RecordingDevice)App.Host.Platform.Device).Opened.Select(uri => uri.AbsoluteUri);

    public IEnumerable<Impression> ImpressionsOf(string unit) =>
        Backend
            .Impressions.Select(request => new Impression(request.Path.Split('/')[^1], Uri.UnescapeDataString(request.Query)))
            .Where(impression => impression.Query.Contains($"unit={unit}&", StringComparison.Ordinal));

    /// <summary>Changes the shipped configuration, before the SDK starts. Single quotes stand for double ones.</summary>
    public void Configure(string patch)
    {
        var config = JsonNode.Parse(ResourceStore.Text("Core/config")!)!.AsObject();
        Merge(config, JsonNode.Parse(patch.Replace('\'', '"'))!.AsObject());
        ResourceStore.Register("Core/config", config.ToJsonString());
    }

    /// <summary>Changes one unit of the backend's campaign.</summary>
    public void ChangeUnit(string adUnit, Func<UnitQueue, UnitQueue> change) =>
        Backend.Campaign.Value = Backend.Campaign.Value with
        {
            Units = [.. Backend.Campaign.Value.Units.Select(unit => unit.AdUnit == adUnit ? change(unit) : unit)],
        };

    public void SetPattern(string adUnit, string pattern) =>
        ChangeUnit(adUnit, unit => unit with { SelectorData = unit.SelectorData! with { DefaultPattern = pattern } });

    /// <summary>Answers requests to an address with this text, in place of the backend.</summary>
    public void Serve(string address, string body) =>
        App
            .Host.Get<WebService>()
            .Serve(address, (_, _) => Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(body) }));

    /// <summary>Waits until the unit is ready, shows its ad and closes it after a while. The show must end exactly once.</summary>
    public T Show<T>(IAdUnitController<T> unit, double watchSeconds = 0.3, Action? beforeShow = null)
        where T : class, IAdResult
    {
        WaitUntil(() => unit.IsReady);
        beforeShow?.Invoke();
        var results = new List<T>();
        unit.Show(results.Add, "test");
        App.Run(watchSeconds);
        CloseFullscreenAd();
        WaitUntil(() => results.Count > 0);
        WaitForNextChoice(unit);
        return Assert.Single(results);
    }

    public void CloseFullscreenAd()
    {
        Phone.WebViews.Fullscreen?.Close();
        testAd?.Close();
    }

    /// <returns>A letter for each show: "c" for cross-promotion, "m" for the mediation.</returns>
    public string ShowInterstitials(int count) => string.Concat(Enumerable.Range(0, count).Select(_ => Letter(Show(Interstitials))));

    public static string Letter(IAdResult result) =>
        !result.WasSuccess ? "x"
        : result.ProviderType!.IsAssignableTo(typeof(ICrossPromoProvider)) ? "c"
        : "m";

    public void WaitUntil(Func<bool> condition, double atMost = 20) => Assert.True(App.RunUntil(condition, atMost), "The wait timed out.");

    public T Outcome<T>(Task<T> task, double atMost = 60)
    {
        WaitUntil(() => task.IsCompleted, atMost);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Quits, and starts the same installation again.</summary>
    public PromoApp Restart(Action<PromoApp>? prepare = null) => new(App.Restart(), prepare, withGame: false);

    public void Dispose() => App.Dispose();

    /// <summary>Until the selector has chosen anew, the unit still reports the readiness of the provider that served last.</summary>
    private void WaitForNextChoice<T>(IAdUnitController<T> unit)
        where T : class, IAdResult
    {
        var isReady = false;
        void OnReady() => isReady = true;
        unit.Ready += OnReady;
        WaitUntil(() => isReady);
        unit.Ready -= OnReady;
        App.Step(2);
    }

    private static void Merge(JsonObject target, JsonObject patch)
    {
        foreach (var (key, value) in patch)
        {
            if (target[key] is JsonObject inner && value is JsonObject changes)
                Merge(inner, changes);
            else
                target[key] = value?.DeepClone();
        }
    }

    private void Prepare(Phone phone, Action<PromoApp>? prepare)
    {
        phone.Consent.DialogView = dialog => dialog.AcceptAll();
        var view = phone.Ads.FullscreenView;
        phone.Ads.FullscreenView = ad => view(testAd = ad);
        NativeBridge.Called += call =>
        {
            if (call.ClassName == "com.vexmoor.crosspromotion.Store")
                StoreCalls.Add(call.ToString()[(call.ClassName.Length + 1)..]);
        };
        Driftrow.Engine.Storage.Preferences.SetInt("_game_sessionCount", 2);
        prepare?.Invoke(this);
    }

    internal sealed record Impression(string Id, string Query);
}
