/*
 * Checks how ad revenue, and a few purchases, turn into analytics, attribution and social events.
 * A typical test builds a ServicesApp whose callback prepares the phone before the services start,
 * runs it, reports impressions through Track and compares the recorded events. The lifetime total
 * is kept in Preferences as text, so a test can start part way along the thresholds and can see
 * progress carried over a restart. A restart also begins a fresh event list, so later checks see
 * what the new run recorded. The validation test works on a config node alone.
 */
using System.Globalization;
using Driftrow.StandIns;
using Driftrow.StandIns.Ads;
using Norvella.Advertisements;
using Norvella.Attribution;
using Norvella.BusinessLogic;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class AdRevenueTests
{
    /// <summary>
    /// Key of the lifetime ad revenue. The tests write it before the start to give the player a
    /// history, as with 0.15, from which an impression of 0.3 leads to 0.45.
    /// </summary>
    private const string RevenueKey = "ZP_LIFETIME_REVENUE";

    /// <summary>
    /// Parsed anew at each access. The invariant culture keeps the dot as decimal separator
    /// whatever language the machine uses.
    /// </summary>
    private static double StoredRevenue => double.Parse(Preferences.GetText(RevenueKey), CultureInfo.InvariantCulture);

    [Fact]
    public void Passed_thresholds_fire_in_order_and_never_again()
    {
        using var app = new ServicesApp(_ => Preferences.SetText(RevenueKey, "0.15")).Run();
        // 0.15 + 0.3 = 0.45 jumps over 0.2, 0.3 and 0.4 at once, so a single impression has to
        // send three events, lowest first.
        Track(0.3);
        Assert.Equal(["ad_revenue_over_0_2", "ad_revenue_over_0_3", "ad_revenue_over_0_4"], app.Events("analytics", "ad_revenue"));
        Assert.Equal(["ad_revenue_0_20_usd", "ad_revenue_0_30_usd", "ad_revenue_0_40_usd"], app.Events("social", "ad_revenue"));
        Assert.Equal(0.45, StoredRevenue, 2);

        // Attribution is switched on at 0.45. The next impression makes 0.55 and reports 0.5;
        // steps passed before the switch are not sent late.
        app.Push("AF_TRACKING_IMPRESSION", "true");
        Track(0.1);
        Assert.Equal(["ad_revenue_over_0_5"], app.Events("attribution", "ad_revenue_"));
        app.Restart().Run();
        // 0.56 passes nothing new, so an event here would mean that the restart had forgotten the
        // thresholds already passed.
        Track(0.01);
        Assert.Empty(app.Events("analytics", "ad_revenue").Concat(app.Events("social", "ad_revenue")));
    }

    [Fact]
    public void A_patch_that_switches_threshold_events_on_holds_after_a_restart()
    {
        // Handed to the first start and to the restart. 0.35 passes 0.3 and later 0.45 passes 0.4:
        // without the patch the second run would send nothing, and without the stored progress it
        // would send 0.3 again.
        static void Patch(Phone phone) =>
            phone.RemoteValues.Values["CORE_CONFIG_DIFF"] = """{"businessLogic":{"mmpAdRevenueThresholds":{"eventsEnabled":true}}}""";
        using var app = new ServicesApp(Patch).Run();
        Track(0.35);
        Assert.Equal(["ad_revenue_over_0_3"], app.Events("attribution", "ad_revenue_"));
        app.Restart(Patch).Run();
        Track(0.1);
        Assert.Equal(["ad_revenue_over_0_4"], app.Events("attribution", "ad_revenue_"));
    }

    [Fact]
    public void Thresholds_that_a_replaced_diff_added_send_nothing_and_others_still_fire()
    {
        using var app = new ServicesApp(_ => Preferences.SetText(RevenueKey, "0.35")).Run();
        // The second diff takes the place of the first instead of adding to it. The total ends at
        // 5.45, yet 3, 4 and 5 from this list send nothing.
        app.Push("CORE_CONFIG_DIFF", """{"businessLogic":{"firebaseAdRevenueThresholds":{"thresholds":[0,1,2,3,4,5,6,7,8,9]}}}""");
        app.Push("CORE_CONFIG_DIFF", """{"businessLogic":{"firebaseAdRevenueThresholds":{"thresholds":[0,0.4,0.8]}}}""");
        // 0.35 + 0.1 = 0.45 passes 0.4. The next impression goes on through the list by position,
        // not by value, which is why 0.8 comes before 0.3, and the second 0.4 does not repeat its
        // event.
        Track(0.1);
        Track(5);
        // The list is merged by index: 0, 0.4 and 0.8, then the shipped 0.3, 0.4, 0.5, 1 and 2.
        Assert.Equal(
            [
                "ad_revenue_over_0_4",
                "ad_revenue_over_0_8",
                "ad_revenue_over_0_3",
                "ad_revenue_over_0_5",
                "ad_revenue_over_1",
                "ad_revenue_over_2",
            ],
            app.Events("analytics", "ad_revenue")
        );
    }

    [Fact]
    public void A_list_that_begins_above_0_fires_its_first_threshold_too()
    {
        // No 0 leads this list, so 0.05 itself is the first entry, and 0.06 must still count as
        // passing it.
        const string Config = """{"businessLogic":{"firebaseAdRevenueThresholds":{"thresholds":[0.05]}}}""";
        using var app = new ServicesApp(config: Config).Run();
        Track(0.06);
        Assert.Equal(["ad_revenue_over_0_05"], app.Events("analytics", "ad_revenue"));
    }

    [Theory]
    [InlineData("NaN")]
    [InlineData("Infinity")]
    public void Amounts_that_are_not_finite_spoil_nothing(string amount)
    {
        // Both the stored total and the reported amount are broken here. NaN + 0.25 is NaN again,
        // so one such value let through would spoil the total for good. The expected 0.25 shows
        // that the stored one counts as 0 and the new one is ignored.
        using var app = new ServicesApp(_ => Preferences.SetText(RevenueKey, amount));
        Track(double.Parse(amount, CultureInfo.InvariantCulture));
        Track(0.25);
        // The purchase counts although its amount does not: the payer status is set while no
        // lifetime purchase revenue is stored.
        Purchases.Report("pack", amount);
        Assert.Equal((0.25, false), (StoredRevenue, Preferences.Has("ZP_LIFETIME_IAP_REVENUE")));
        Assert.True(Get<IBusinessLogicService>().PurchaseStatus.WasPurchaseMade);
    }

    /// <summary>
    /// An empty whitelist lets the source through, names are trimmed, a trailing comma does no
    /// harm, and the blacklist wins when both lists name the source.
    /// </summary>
    [Theory]
    [InlineData("", "", true)]
    [InlineData("other, gulls ,", "", true)]
    [InlineData("other", "", false)]
    [InlineData("gulls", "gulls", false)]
    public void The_media_source_must_pass_both_lists(string whitelist, string blacklist, bool isSent)
    {
        using var app = new ServicesApp(phone =>
        {
            phone.Settings.attribution.mediaSource = "gulls";
            phone.Settings.attribution.campaign = "spring";
            phone.RemoteValues.Values["FB_REVENUE_WHITELIST"] = whitelist;
            phone.RemoteValues.Values["FB_REVENUE_BLACKLIST"] = blacklist;
        }).Run(2);
        // 0.15 passes one social threshold, hence 1 or 0 events. The user properties are set in
        // all four rows, whatever the lists decide.
        Track(0.15);
        Assert.Equal(
            ("gulls", "spring"),
            (app.Phone.Analytics.UserProperties["ad_network"], app.Phone.Analytics.UserProperties["campaign"])
        );
        Assert.Equal(isSent ? 1 : 0, app.Events("social", "ad_revenue").Count);
    }

    /// <summary>
    /// 0.11 stays below 0.2 and 0.22 passes it, so the second impression fires. A text that gives
    /// no usable number leaves a threshold that 0.11 already reaches.
    /// </summary>
    [Theory]
    [InlineData("0.2", 2)]
    [InlineData("abc", 1)]
    [InlineData("NaN", 1)]
    public void The_dynamic_event_fires_once_at_its_threshold(string threshold, int firingImpression)
    {
        using var app = new ServicesApp(phone =>
        {
            phone.RemoteValues.Values["AD_REVENUE_DYNAMIC_MMP"] = "TRUE";
            phone.RemoteValues.Values["AD_REVENUE_DYNAMIC_THRESHOLD"] = threshold;
        }).Run();
        for (var impression = 1; impression <= 3; impression++)
        {
            Track(0.11);
            // The count covers the whole run, so staying at 1 after the firing impression proves
            // that the event is not repeated.
            Assert.Equal(impression >= firingImpression ? 1 : 0, app.Events("attribution", "ad_revenue_dynamic_mmp").Count);
        }

        Assert.Empty(app.Events("social", "ad_revenue_dynamic"));
    }

    [Fact]
    public void With_remote_import_off_the_node_alone_decides()
    {
        using var app = new ServicesApp(
            config: """{"businessLogic":{"importFirebaseConfig":false,"useDynamicRevenueFb":true,"mmpCrossPromotionClickedEvents":true}}"""
        ).Run();
        // This TRUE has to be ignored because the node turns the remote import off. The flags set
        // in the node still produce the social event and the click event.
        app.Push("AD_REVENUE_DYNAMIC_MMP", "TRUE");
        Track(0.06);
        Get<BusinessLogicService>().AnalyticsTracking.TrackAdClick(isCrossPromotion: true);
        Assert.Single(app.Events("social", "ad_revenue_dynamic_fb"));
        Assert.Empty(app.Events("attribution", "ad_revenue_dynamic"));
        Assert.Single(app.Events("attribution", "cp_click"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_rewarded_video_is_counted_once(bool restartsCore)
    {
        FullscreenAd? ad = null;
        // Lists merge by index, so the two empty objects leave the first two ad units alone and
        // the selector lands on the third.
        const string MediationOnly =
            """{"AdvertisementsConfigNode":{"adUnitConfigs":[{},{},"""
            + """{"selectorType":"Norvella.Advertisements.Selectors.CrossPromoLastSelector`1"}]}}""";
        using var app = new ServicesApp(Prepare, MediationOnly).Run();
        // Starting the core again within one app would expose handlers left from the first start,
        // since these would count the video, the impression or the click twice.
        if (restartsCore)
            Core.Deinitialize(() => Core.Initialize());
        app.Run(4);
        Get<IAdvertisementsService>().GetRewardedController()!.Show(null, "RV_Offline");
        app.Run();
        // The FullscreenView callback has filled ad by now. The second click on the same ad must
        // not add another mediation_click.
        ad!.Click();
        ad.Click();
        app.Run(5);
        ad.Close();
        app.Run();
        // Single fails on no match as well as on two, so the checks below catch a lost event and a
        // doubled one.
        var events = app.Phone.Events.Latest.Where(e => e.Service == "analytics").ToList();
        Assert.Equal("""{"ad_type":"rewarded","ad_location":"RV_Offline"}""", $"{events.Single(e => e.Name == "ad").Values}");
        Assert.Single(events, e => e.Name == "ad_video");
        Assert.Equal(
            0.012,
            events
                .Single(e =>
                    e.Name == "ad_impression" && e.Values["ad_format"]!.AsText.Contains("reward", StringComparison.OrdinalIgnoreCase)
                )
                .Values["value"]!.AsDouble
        );
        Assert.Single(app.Events("attribution", "mediation_click"));
        Assert.NotEmpty(app.Events("analytics", "ad_fill"));

        void Prepare(Phone phone)
        {
            phone.Ads.FullscreenView = shown => ad = shown;
            phone.RemoteValues.Values["MEDIATION_CLICK_MMP"] = "TRUE";
        }
    }

    [Fact]
    public void Validation_sorts_each_list_and_begins_it_with_zero()
    {
        // One list is unsorted and lacks the 0, the other already begins with 0 and must not get a
        // second one.
        var node = new BusinessLogicConfigNode
        {
            mmpAdRevenueThresholds = { thresholds = [0.5f, 0.1f] },
            mmpIapRevenueThresholds = { thresholds = [0, 0.3f] },
        };
        node.Validate();
        Assert.Equal([0, 0.1f, 0.5f], node.mmpAdRevenueThresholds.thresholds);
        Assert.Equal([0, 0.3f], node.mmpIapRevenueThresholds.thresholds);
    }

    /// <summary>
    /// Looks the service up at each call, so it also works after a restart. The revenue is the one
    /// input that varies.
    /// </summary>
    private static void Track(double revenue) =>
        Get<IBusinessLogicService>()
            .TrackCustomAdImpression(new CustomAdImpressionInfo(AdRevenueMediation.Custom, "place", revenue, "network", "format", "unit"));
}
