/*
 * Checks purchase thresholds, the stored payer status, the tester pages and the events about the
 * device. Remote values are set on the phone before the start or pushed while the app runs, and
 * the outcome is read from the events of one service. A restart keeps stored facts but begins a
 * new event list, which shows whether something is remembered or merely sent once per run.
 */
using Norvella.BusinessLogic;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class PurchaseAndDeviceTests
{
    /// <summary>
    /// Looked up at each access, so that no test goes on using a tracker from before a restart.
    /// </summary>
    private static IapRevenueTracking Tracker => Get<BusinessLogicService>().IapRevenueTracking;

    /// <summary>
    /// Row one totals 4, 7.5 and 10.5, passing 5 and then 10, while the blank, negative and
    /// unreadable entries fire nothing. With "10,5" a total of 7 fires nothing because 10 comes
    /// first and holds back 5; at 11 both fire, 10 before 5.
    /// </summary>
    [Theory]
    [InlineData("5, 10,,-1,abc", "4 3.5 3", "5 10")]
    [InlineData("10,5", "7", "")]
    [InlineData("10,5", "7 4", "10 5")]
    [InlineData("4.99", "five 5", "4_990")]
    public void Purchases_pass_the_remote_thresholds_in_list_order(string list, string prices, string fired)
    {
        using var app = new ServicesApp(phone => phone.RemoteValues.Values["IAP_REVENUE_MMP_THRESHOLD_LIST"] = list).Run();
        foreach (var price in prices.Split(' '))
            Purchases.Report("pack", price);
        // Dropping empty entries turns an empty text into no expected events instead of one
        // without a name.
        Assert.Equal(
            fired.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => $"iap_revenue_over_{name}_mmp"),
            app.Events("attribution", "iap")
        );
        // Reports with an unreadable price, such as "five", are passed on too.
        Assert.Equal(prices.Split(' ').Length, app.Events("social", "custom_iap_fb_sdk").Count);
    }

    [Fact]
    public void The_payer_status_survives_a_restart_until_it_is_cleared()
    {
        using var app = new ServicesApp().Run();
        var raised = 0;
        Tracker.PurchaseMade += () => raised++;
        Get<IBusinessLogicService>().TrackCustomPurchase(50, "USD", "pack");
        var time = Tracker.LastPurchaseTime;
        Assert.Equal((1, false), (raised, Preferences.Has("ZP_LIFETIME_IAP_REVENUE")));
        app.Restart(away: TimeSpan.FromDays(1));
        Assert.True(Tracker.WasPurchaseMade);
        // After a day away the time must still be that of the purchase, not of the restart. The
        // tolerance allows for precision lost in storing.
        Assert.Equal(time, Tracker.LastPurchaseTime, TimeSpan.FromSeconds(1));
        Tracker.ClearPurchaseStatus();
        // The restart proves that the clearing was stored as well; DateTime.MinValue means that no
        // purchase is known.
        app.Restart();
        Assert.Equal((false, DateTime.MinValue), (Tracker.WasPurchaseMade, Tracker.LastPurchaseTime));
    }

    [Fact]
    public void The_tester_pages_report_a_purchase_and_show_the_latest_twenty_events()
    {
        using var app = new ServicesApp().Run();
        var gamePage = TesterPage.Show(new GameFoldout());
        app.App.Step(2);
        app.App.ClickOn("Report Purchase");
        Assert.Equal(["iap_revenue_over_1_fb"], app.Events("social", "iap"));
        gamePage.Clear();

        var page = TesterPage.Show(new BusinessLogicFoldout());
        app.App.Step(2);
        app.App.ClickOn("Track Dummy Ad Fail");
        var tracking = Get<BusinessLogicService>().AnalyticsTracking;
        // Fills the log up to 21 events however many the purchase has already caused. One more
        // than the twenty shown removes just the earliest, so the ad_fail and the purchase event
        // must still be on the screen.
        while (tracking.History.totalEvents < 21)
            tracking.TrackAdFill("dummy_ad");
        app.App.Step(2);
        Assert.All(
            [
                "Basic Analytics Tracking Event Log (21)",
                "(1 earlier entries removed)",
                "ad_fail: dummy_ad - dummy_placement",
                "iap_revenue_over_1_mmp",
            ],
            text => Assert.Contains(text, app.App.ScreenText)
        );
        // Ends the page by hand; events tracked afterwards must no longer reach the screen.
        page.Destroyed!();
        tracking.TrackAdFill("later");
        Assert.DoesNotContain("later", app.App.ScreenText);
    }

    [Theory]
    [InlineData(6.5f, 1)]
    [InlineData(8f, 0)]
    public void A_phone_says_once_that_it_is_no_tablet(float inches, int events)
    {
        using var app = new ServicesApp(phone => phone.Settings.display.diagonalInches = inches).Run();
        Assert.Equal(events, app.Events("analytics", "no_tablet").Count);
        // The phone stays silent because it has already reported, the 8-inch device because it
        // counts as a tablet.
        Assert.Empty(app.Restart(phone => phone.Settings.display.diagonalInches = inches).Run().Events("analytics", "no_tablet"));
    }

    [Fact]
    public void A_listed_device_is_reported_at_each_update_but_only_once_to_analytics()
    {
        using var app = new ServicesApp().Run();
        // A null does not turn the social tracking off. The list naming this device then reports
        // to analytics and social, and the next switch reports to social again and to attribution
        // for the first time. The last two pushes add nothing, which gives 1, 2 and 1.
        app.Push("HIGH_PERFORMANCE_FACEBOOK_TRACKING", null);
        app.Push("HIGH_PERFORMANCE_DEVICES", $"Other,{AppInfo.DeviceModel}");
        app.Push("HIGH_PERFORMANCE_APPSFLYER_TRACKING", "true");
        app.Push("HIGH_PERFORMANCE_DEVICES", "Other");
        app.Push("HIGH_PERFORMANCE_DEVICES", null);
        string[] services = ["analytics", "social", "attribution"];
        Assert.Equal([1, 2, 1], services.Select(service => app.Events(service, "high_performance_device").Count));
    }
}
