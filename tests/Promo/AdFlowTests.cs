/*
 * Runs interstitials, videos and banners through the ad service and checks which provider served
 * them and what reached the phone's events and the backend. Each test builds a PromoApp, whose
 * callback changes the backend, the remote values or the shipped configuration before the SDK
 * starts; later changes would miss the start. Shows are then written as letters, "c" for
 * cross-promotion, "m" for the mediation and "x" for a failure, so that a string such as "mmc"
 * states an expected order. Tests of stored state use Restart, which starts the same installation
 * again.
 */
using System.IO;
using Driftrow.Backend;
using Driftrow.Engine;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.Advertisements;
using Norvella.BusinessLogic;
using Norvella.CrossPromo;
using Norvella.CrossPromo.AdvertisementsProvider;

namespace Driftrow.Tests.Promo;

/// <summary>Shows from the ad service down to the phone and the backend.</summary>
public sealed class AdFlowTests
{
    [Fact]
    [ExpectsError("The view is broken.")]
    public void The_backends_pattern_shares_the_shows_and_a_failed_one_does_not_count()
    {
        using var app = new PromoApp(app => app.SetPattern("interstitial", "cm"));
        var shows = app.ShowInterstitials(1);
        // This is the wrapper that PromoApp installed to remember the open ad. It has to be put
        // back, or CloseFullscreenAd could not close the mediation's later ads.
        var view = app.Phone.Ads.FullscreenView;
        app.Phone.Ads.FullscreenView = _ => throw new InvalidOperationException("The view is broken.");
        shows += app.ShowInterstitials(1);
        app.Phone.Ads.FullscreenView = view;
        // The pattern "cm" yields c, then an m that fails as x. The next show is m again, so the
        // failure did not use up its place; had it counted, the result would be "cxcmc".
        Assert.Equal("cxmcm", shows + app.ShowInterstitials(3));

        var impressions = app.ImpressionsOf("interstitial").ToList();
        Assert.Equal(["com.vexmoor.gullpost", "com.vexmoor.lanternreef"], impressions.Select(impression => impression.Id));
        // The query is compared after unescaping. Excluding braces from the whole text ensures
        // that no placeholder was left unfilled.
        Assert.All(
            impressions,
            impression => Assert.Matches($"^[^{{}}]*gaid={app.Service.CachedAdvertisingId}[^{{}}]*&af_sub3=pattern-fill$", impression.Query)
        );
        Assert.NotEqual(Guid.Empty, Guid.Parse(app.Service.CachedAdvertisingId));
    }

    [Fact]
    public void Cross_promotion_fills_in_for_the_mediation_and_reports_it()
    {
        using var app = new PromoApp(app =>
        {
            app.SetPattern("interstitial", "m");
            app.Phone.Settings.ads.interstitial.fills = false;
        });
        var mediation = app.Phone.Settings.ads.interstitial;
        // The callback runs when an ad is ready but not yet shown, so the switch affects the next
        // choice, not this show. The mediation therefore still serves the second show although its
        // fill is turned off there, and the third falls to cross-promotion.
        app.Show(app.Interstitials, beforeShow: () => mediation.fills = true);
        Assert.Equal("m", PromoApp.Letter(app.Show(app.Interstitials, beforeShow: () => mediation.fills = false)));
        Assert.Equal("c", app.ShowInterstitials(1));

        var events = app.Phone.Events.Latest.Where(e =>
            e.Name.StartsWith("cp_", StringComparison.Ordinal) && e.Name.EndsWith("fill", StringComparison.Ordinal)
        );
        // The two shows that cross-promotion took over give different reasons. Quotes around the
        // event values are removed before comparing.
        Assert.Equal(
            ["cp_pre_fill Interstitial PreFill", "cp_no_fill Interstitial NoFill"],
            events.Select(e => $"{e.Name} {e.Values["adUnitName"]} {e.Values["reason"]}".Replace("\"", "", StringComparison.Ordinal))
        );
    }

    [Fact]
    [ExpectsError("Exception occured while querying for ads", "Cannot connect to config")]
    public void Without_a_network_the_stored_queue_serves_even_after_a_run_that_got_garbage()
    {
        using var online = new PromoApp();
        online.App.Run(3);
        var file = Path.Combine(AppInfo.PersistentDataPath, "cross-promo-offline-cached-response.json");
        var stored = File.ReadAllText(file);
        var last = online;
        // Serve answers with status 200, so only the content tells these bodies from a real queue:
        // a login page, JSON of another shape and nothing at all. None may overwrite the stored
        // file.
        foreach (var garbage in new[] { "<html>Sign in to the hotel's network</html>", """{"error":"busy"}""", "" })
        {
            last = last.Restart(app => app.Serve(PromoApp.QueueAddress, garbage));
            last.App.Run(1);
            Assert.Equal(stored, File.ReadAllText(file));
        }

        using var offline = last.Restart(app =>
        {
            app.Phone.Settings.network.isReachable = false;
            LocalBackend.Current.SetState(ServiceState.Absent);
        });
        // The stored queue is a last resort: after 29 s the video is still not ready, and Show
        // then waits for it, at most 20 s more.
        offline.App.Run(29);
        Assert.False(offline.Videos.IsReady);
        var result = offline.Show(offline.Videos, watchSeconds: 6);
        Assert.Equal(("c", true), (PromoApp.Letter(result), result.WasRewarded));

        // The network returns, but no server answers yet.
        offline.Phone.Settings.network.isReachable = true;
        Assert.Equal("c", PromoApp.Letter(offline.Show(offline.Videos, watchSeconds: 6)));
        // Without a network the mediation missed nothing.
        Assert.DoesNotContain(offline.Phone.Events.Latest, e => e.Name.StartsWith("cp_", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(3, false)]
    public void In_the_game_the_fourth_video_is_a_sister_games(double watchSeconds, bool isRewarded)
    {
        using var app = new PromoApp(withGame: true);
        app.WaitUntil(() => SDKManager.Ads.IsRewardedVideoAvailable("RV_Offline"));
        Assert.InRange(Clock.Realtime, 0, 5);
        Assert.Equal("mmm", string.Concat(Enumerable.Range(0, 3).Select(_ => PromoApp.Letter(app.Show(app.Videos)))));

        // Collects the answers in the order they come. The refused second press reports false
        // first, and the running video reports only after it is closed: true after 6 s of
        // watching, false after 3 s.
        var rewards = new List<bool>();
        SDKManager.Ads.ShowRewardedVideo("RV_Offline", rewards.Add);
        // A second press, before the video covers the button, earns nothing.
        SDKManager.Ads.ShowRewardedVideo("RV_Offline", rewards.Add);
        app.App.Run(watchSeconds);
        Assert.Contains("Kelpkettle", app.App.ScreenText, StringComparison.Ordinal);
        app.App.ClickOn("Close");
        app.App.Run(2);
        Assert.Equal([false, isRewarded], rewards);
        // Time must run at normal speed again once the video is gone.
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void Banners_change_their_kind_while_the_strip_stays()
    {
        using var app = new PromoApp(withGame: true);
        SDKManager.Manager.CheckInitialized();
        app.WaitUntil(() => UiInput.SafeArea.Bottom > 0);
        // The first banner must not wait for the selector's time-out of 5 s.
        Assert.InRange(Clock.Realtime, 0, 4.5);
        var strip = UiInput.SafeArea;
        var kinds = new List<bool>();
        // The strip is compared at each check, so even a brief jump during a change fails. A kind
        // is noted only when it differs from the last: false, false, true, true, false becomes the
        // three entries expected below. If the wait times out, the list is too short and the
        // comparison fails.
        app.App.RunUntil(
            () =>
            {
                Assert.Equal(strip, UiInput.SafeArea);
                var isPromotion = app.Phone.WebViews.Banner is { Ad.IsShown: true };
                if (kinds.Count == 0 || kinds[^1] != isPromotion)
                    kinds.Add(isPromotion);
                return kinds.Count == 3;
            },
            atMost: 110
        );
        Assert.Equal([false, true, false], kinds);
        // One promotional phase means one impression, however long the banner stays.
        Assert.Single(app.ImpressionsOf("banner"));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [ExpectsError("Cannot connect to config", "from remote config")]
    public void Videos_come_although_the_backend_is_down_or_remote_values_are_silent(bool isBackendDown, bool isRemoteSilent)
    {
        using var app = new PromoApp(app =>
        {
            // Set before the SDK starts, so that its first request already fails.
            if (isBackendDown)
                LocalBackend.Current.SetState(ServiceState.Absent);
            app.Phone.Settings.remoteValues.isSilent = isRemoteSilent;
        });
        // The limit is above the default 20 s and leaves room for a slow fallback, but not for an
        // endless wait.
        app.WaitUntil(() => app.Videos.IsReady, atMost: 35);
        // The banner does not wait forever for the values, nor do interstitials, which need some time in the game.
        SDKManager.Manager.CheckInitialized();
        app.WaitUntil(() => app.Ads.GetBannerController()!.IsShowing && SDKManager.Manager.timeInGame > 0);
    }

    [Theory]
    [InlineData("BANNER_ACTIVE", "false", false)]
    [InlineData("BANNER_ACTIVE", "false", true)]
    [InlineData("REVIEW_MODE", "1.4.0", false)]
    [ExpectsError("from remote config", "in time")]
    public void Values_that_arrive_late_still_switch_the_banner_off(string key, string value, bool isDuringVideo)
    {
        using var app = new PromoApp(
            app =>
            {
                app.Phone.RemoteValues.Values[key] = value;
                app.Phone.Settings.remoteValues.delaySeconds = 25;
            },
            withGame: true
        );
        SDKManager.Manager.CheckInitialized();
        // The strip has to appear before the values do, which take 25 s. Only then does the test
        // show that a visible banner is taken away.
        app.WaitUntil(() => UiInput.SafeArea.Bottom > 0);
        if (isDuringVideo)
            SDKManager.Ads.ShowRewardedVideo("RV_Offline", null);
        // The video stays open until the values have arrived, so the banner is switched off while
        // it is covered and must not return when the video closes.
        app.WaitUntil(() => SDKManager.RemoteConfig.isReady);
        if (isDuringVideo)
            app.CloseFullscreenAd();
        app.App.Run(30);
        Assert.Equal(0, UiInput.SafeArea.Bottom);
    }

    [Fact]
    public void Without_cross_promotion_the_mediation_serves_at_once()
    {
        using var app = new PromoApp(app =>
            app.Configure(
                "{'CrossPromoWaterfallSourceConfigNode':{'queryForBanners':false,'queryForEmbeddedSquare':false,"
                    + "'queryForInterstitials':false,'queryForRewarded':false,'queryForInteractiveIcons':false}}"
            )
        );
        // With these queries switched off there is no promotion to wait for, hence 5 s in place of
        // the default 20.
        app.WaitUntil(() => app.Videos.IsReady, atMost: 5);
        Assert.Equal("m", PromoApp.Letter(app.Show(app.Videos)));
    }

    [Fact]
    public void A_purchase_starts_the_payer_pattern_which_goes_on_after_a_restart()
    {
        static void Prepare(PromoApp app) =>
            app.ChangeUnit(
                "interstitial",
                unit => unit with { SelectorData = unit.SelectorData! with { DefaultPattern = "m", PayerPattern = "ccm" } }
            );
        using var first = new PromoApp(Prepare);
        // The purchase happens when the first ad is already chosen, so the payer pattern can only
        // begin with the next show.
        first.Show(first.Interstitials, beforeShow: () => Core.GetService<IBusinessLogicService>()!.TrackCustomPurchase(2, "USD", "gems"));
        Assert.Equal("c", first.ShowInterstitials(1));
        Assert.EndsWith("af_sub3=payer-pattern-fill", first.ImpressionsOf("interstitial").Single().Query, StringComparison.Ordinal);
        using var second = first.Restart(Prepare);
        // Of "ccm" the first c was used before the restart, so c and m are left. The m after them
        // shows that the pattern does not start over with c.
        Assert.Equal("cmm", second.ShowInterstitials(3));
    }

    [Fact]
    public void The_documented_remote_values_put_a_unit_on_the_interval_selector()
    {
        static void Prepare(PromoApp app)
        {
            app.Phone.RemoteValues.Values["CPInterstitialInterval"] = "3";
            // The key "1" changes a single entry of the list and leaves its neighbours alone; the
            // shows below prove that it is the interstitial's.
            app.Phone.RemoteValues.Values["CORE_CONFIG_DIFF"] =
                """{"AdvertisementsConfigNode":{"adUnitConfigs":{"1":"""
                + """{"selectorType":"Norvella.Advertisements.Selectors.ZpsdkSelector`1"}}}}""";
        }

        using var first = new PromoApp(Prepare);
        // The first run only receives the values. The changed configuration is checked on the next
        // start.
        first.App.Run(3);
        using var second = first.Restart(Prepare);
        Assert.Equal("mmcmmc", second.ShowInterstitials(6));
    }

    [Fact]
    [ExpectsError("No config found for type")]
    public void A_remote_patch_that_breaks_one_unit_leaves_the_others_their_ads()
    {
        // A list with one element touches only the first entry, the banner's, and gives it a
        // result type for which no configuration is found.
        static void Prepare(PromoApp app) =>
            app.Phone.RemoteValues.Values["CORE_CONFIG_DIFF"] =
                """{"AdvertisementsConfigNode":{"adUnitConfigs":[{"adUnitResultType":"IRewardedAdResult"}]}}""";

        using var first = new PromoApp(Prepare);
        first.App.Run(3);
        using var second = first.Restart(Prepare);
        second.WaitUntil(() => second.Interstitials.IsReady && second.Videos.IsReady);
        Assert.False(second.Ads.GetBannerController()!.IsReady);
    }

    [Fact]
    public void The_first_ready_selector_finds_the_mediation_before_cross_promotion()
    {
        using var app = new PromoApp(_ =>
            ResourceStore.Register("Core/config", ResourceStore.Text("Core/config")!.Replace("PatternSelector`", "FirstReadySelector`"))
        );
        app.App.Run(5);
        // Both are ready at the second choice, whoever was first at the start.
        Assert.Contains('m', app.ShowInterstitials(2));
    }

    [Fact]
    public void A_banner_that_the_mediation_refreshes_keeps_its_placement()
    {
        using var app = new PromoApp(app => app.SetPattern("banner", "m"));
        var placements = new List<string?>();
        // Subscribed before Show, so that the first impression is caught too. In 70 s it is
        // followed by two refreshes, which must carry the same placement.
        app.Ads.AdImpression += impression => placements.Add(impression.Placement);
        app.Ads.GetBannerController()!.Show("bottom");
        app.App.Run(70);
        Assert.Equal(["bottom", "bottom", "bottom"], placements);
    }

    [Fact]
    public void The_ad_service_shows_more_games()
    {
        using var app = new PromoApp();
        Assert.Equal("c", PromoApp.Letter(app.Show(app.Ads.GetCrossPromoMoreGamesController()!)));
        // Compares the raw query, because ImpressionsOf looks for an ampersand after the unit's
        // name and would find none here. A single show counts six impressions.
        Assert.Equal(6, app.Backend.Impressions.Count(request => request.Query == "?unit=moreGames"));
    }

    [Fact]
    [ExpectsError("No ad to show")]
    public void A_banner_without_an_ad_only_fails()
    {
        using var app = new PromoApp(app => app.Backend.State = ServiceState.Absent);
        // Used directly, without the service and its selector, so that the provider's own states
        // can be seen: one failure, and no exception.
        var provider = new Norvella.Advertisements.CrossPromoProvider.CrossPromoBannerProvider();
        var states = new List<AdState>();
        provider.StateChanged += states.Add;
        provider.Show("default");
        Assert.Equal([AdState.ShowFailed], states);
        Assert.False(provider.CurrentResult.WasSuccess);
    }
}
