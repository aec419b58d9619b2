/*
 * Sends clicks on promoted games through the Android click target and checks which store page, app
 * or link opens and which tracking requests go out. PromoApp records store calls and opened links,
 * while ScriptedServer plays the tracker and answers by a script such as "302>/next". Tests build
 * their ad with Info, and Click runs the app until the target has finished. Most then demand a
 * single opening, so a store page that opens twice fails as well.
 */
using Driftrow.Tests.Sdk;
using Norvella.CrossPromo;
using Norvella.CrossPromo.Android;

namespace Driftrow.Tests.Promo;

public sealed class ClickTests
{
    private const string Tracker = ScriptedServer.Address;
    private const string StorePage = "https://play.store.example/store/apps/details?id=";
    /// <summary>
    /// Info's source "a&amp;b" has to arrive as "a%26b", or the ampersand would split the
    /// parameter.
    /// </summary>
    private const string OpensOwnPage = $"Open(com.android.vending, {StorePage}com.game&utm_source=a%26b)";

    private readonly ClickTargetAndroid target = new();

    [Fact]
    public void A_click_follows_the_redirects_to_the_store_and_is_tracked_only_once()
    {
        using var app = new PromoApp();
        app.WaitUntil(() => app.Service.IsAdAvailable<Interstitial>());
        var ad = app.Service.GetAd<Interstitial>()!;
        for (var click = 1; click <= 2; click++)
        {
            ad.Click();
            app.App.Run(0.5);
            Assert.Equal(("com.android.vending", "com.vexmoor.gullpost"), (app.Phone.Store.Sheet!.Vendor, app.Phone.Store.Sheet.BundleId));
            // The second click opens the store again, but the number of requests for this game
            // stays at two.
            Assert.Equal(
                (click, 2),
                (app.StoreCalls.Count, app.Backend.Requests.Count(request => request.Path.EndsWith("gullpost", StringComparison.Ordinal)))
            );
            app.Phone.Store.Sheet.Close();
        }

        // The redirects are followed only as far as the store's address; the page itself is not
        // fetched, nor handed to the browser.
        Assert.Empty(LocalBackend.Current.Get<Backend.CrossPromotion.StorePageService>().Requests);
        Assert.Empty(app.OpenedLinks);
    }

    [Theory]
    [InlineData("https://deep.example/", "https://direct.example/", null, false, "https://deep.example/")]
    [InlineData(null, "https://direct.example/", "https://page.example/", false, "https://direct.example/")]
    [InlineData(null, null, "https://page.example/", true, "https://page.example/")]
    [InlineData(null, null, null, false, OpensOwnPage)]
    [InlineData(null, null, null, true, "OpenAppDirectly(com.game)")]
    [InlineData("file:///bin/sh", "market://details", "ftp://page.example/", false, OpensOwnPage)]
    [InlineData("kelpkettle://start", null, null, true, "OpenAppDirectly(com.game)")]
    public void The_first_destination_that_applies_is_opened(
        string? deeplink,
        string? direct,
        string? storeUrl,
        bool isInstalled,
        string opened
    )
    {
        using var app = new PromoApp();
        var info = Info() with { Deeplink = deeplink, DirectClickLink = direct, storeUrl = storeUrl, isInstalled = isInstalled };
        Assert.True(Click(app, info));
        // Both lists are joined, so an additional opening of either sort fails the comparison.
        Assert.Equal(opened, string.Join(' ', app.OpenedLinks.Concat(app.StoreCalls)));
    }

    [Theory]
    [InlineData(
        $"302>/next 301>{StorePage}found",
        2,
        "OpenDeeplinkWithIntent(com.android.vending, " + StorePage + "found, False, driftrow)"
    )]
    [InlineData($"307>{StorePage}found", 1, OpensOwnPage)]
    [InlineData("302>/again", 10, OpensOwnPage)]
    [InlineData("302>file:///etc/passwd", 1, OpensOwnPage)]
    [InlineData("silent", 1, OpensOwnPage)]
    public void Whatever_the_tracker_does_the_store_soon_opens_once(string script, int requests, string opened)
    {
        using var app = new PromoApp();
        var server = new ScriptedServer(script);
        // Not waited for, so that the click on the next line meets this one under way. The two
        // together may cause only one round of requests and one opening.
        var click = target.ExecuteClick(AdUnit.Banner, Info(Tracker));
        Assert.True(Click(app, Info(Tracker)));
        Assert.True(app.Outcome(click, atMost: 4));
        Assert.Equal((requests, opened), (server.Paths.Count, Assert.Single(app.StoreCalls)));
    }

    [Fact]
    public void While_a_slow_tracker_delays_the_store_a_click_on_another_game_opens_that_one_instead()
    {
        using var app = new PromoApp();
        _ = new ScriptedServer("silent");
        // A restart of the SDK between the clicks creates new targets.
        _ = new ClickTargetAndroid().ExecuteClick(AdUnit.Banner, Info(Tracker));
        app.App.Run(1);
        Assert.True(Click(app, Info(Tracker) with { bundleId = "com.other" }));
        // Longer than the 4 s allowed for a silent tracker above, so the first click would have
        // opened its page by now if the second had not replaced it.
        app.App.Run(5);
        Assert.Contains("?id=com.other&", Assert.Single(app.StoreCalls), StringComparison.Ordinal);
        Assert.True(Click(app, Info()));
        Assert.Equal(2, app.StoreCalls.Count);
    }

    [Fact]
    public void Links_that_could_not_be_sent_are_replayed_after_the_next_response()
    {
        using var app = new PromoApp();
        var lost = Enumerable.Range(1, 16).Select(number => $"/{number}").ToList();
        var server = new ScriptedServer(string.Concat(lost.Select(_ => "down ")) + "200");
        Click(app, Info([.. lost.Select(path => Tracker + path)]));
        Click(app, Info(Tracker + "/new"));
        app.App.Run(3);
        // Sixteen links fail, "/new" gets the first response, and then the lost ones follow in
        // their old order, but only fifteen: "/16" is not sent again.
        Assert.Equal([.. lost, "/new", .. lost.Take(15)], server.Paths);
    }

    [Fact]
    public void A_click_on_one_game_of_a_split_page_opens_that_game()
    {
        using var app = new PromoApp();
        var server = new ScriptedServer("200");
        // The given id and links take the place of those in the info. That the page counts as
        // clicked already must not hold back the tracking of this game.
        Assert.True(
            app.Outcome(target.ExecuteClick(AdUnit.Interstitial, Info() with { alreadyClicked = true }, "other game", [Tracker + "/other"]))
        );
        Assert.Equal(["/other"], server.Paths);
        Assert.Contains("?id=other%20game&", Assert.Single(app.StoreCalls), StringComparison.Ordinal);
    }

    [Fact]
    [ExpectsError("Store no supported! Vendor bundle id: com.unknown.")]
    public void With_an_unknown_store_the_web_page_is_left()
    {
        using var app = new PromoApp();
        var info = Info() with { vendorBundleId = "com.unknown", webUrl = "https://web.example/" };
        Assert.False(Click(app, info));
        Assert.True(app.Outcome(new ClickTargetWeb().ExecuteClick(AdUnit.Banner, info)));
        // The joined lists hold only the web target's link, which proves that the failed click
        // opened nothing.
        Assert.Equal(["https://web.example/"], app.OpenedLinks.Concat(app.StoreCalls));
    }

    /// <summary>
    /// Without arguments the list is empty, so the click has no tracker to ask and goes straight to
    /// its destination.
    /// </summary>
    private static DisplayedAdInfo Info(params List<string> clicks) =>
        new()
        {
            bundleId = "com.game",
            vendorBundleId = StorePackages.GooglePlay,
            utmSource = "a&b",
            clickTrackingUrls = clicks,
        };

    /// <summary>
    /// Runs the app until the task completes, because the click's waiting times pass only while the
    /// app is running.
    /// </summary>
    private bool Click(PromoApp app, DisplayedAdInfo info) => app.Outcome(target.ExecuteClick(AdUnit.Banner, info));
}
