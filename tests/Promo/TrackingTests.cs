/*
 * Checks the links that report clicks and impressions: how they are filled in, which advertising
 * id they carry and whether they are delivered. Display builds an ad with known values for the
 * click tests, while ScriptedServer and the local backend stand at the other end for the
 * impressions.
 */
using Driftrow.Backend;
using Driftrow.Tests.Sdk;
using Norvella;
using Norvella.CrossPromo;
using Norvella.Privacy;

namespace Driftrow.Tests.Promo;

public sealed class TrackingTests
{
    /// <summary>
    /// Follows from the asset in Display and the tag set in the test: the space of "a b.webp"
    /// becomes %20 and the "&amp;" of "x&amp;y" becomes %26.
    /// </summary>
    private const string AssetParams = "&af_ad_id=7&af_ad=a%20b.webp&tag=x%26y";

    [Theory]
    [InlineData(
        "https://t.example/?c={CAMPAIGN_ID}&n={CREATIVE_NAME}&i={CREATIVE_ID}",
        "https://t.example/?c=summer&n=No.%20%231&i=" + AssetParams
    )]
    [InlineData("https://t.example/{CAMPAIGN_ID}", "https://t.example/{CAMPAIGN_ID}?" + AssetParams)]
    [InlineData("https://t.example/?{campaign_id}", "https://t.example/?{campaign_id}" + AssetParams)]
    public void Placeholders_are_filled_and_parameters_appended(string raw, string expected)
    {
        using var app = new PromoApp();
        var info = Display("", raw);
        // The parameters are added through this variable but read through info, so the two have to
        // share one TrackingEvents. The second "tag" replaces the first.
        IAdInfo copy = info;
        copy.TrackingEvents!.AddParameter("tag", "first");
        copy.TrackingEvents.AddParameter("tag", "x&y");
        // Placeholders are filled only in the query and only in capitals: "{CAMPAIGN_ID}" in the
        // path stays as it is. A link without a query gets a "?" before the parameters.
        Assert.Equal([expected], info.Clicks);
    }

    [Fact]
    public void Once_the_player_denies_it_the_advertising_id_is_sent_no_more()
    {
        using var app = new PromoApp();
        app.App.Run(2);
        var info = Display("https://t.example/?{GAID}");
        Assert.DoesNotContain(Guid.Empty.ToString(), info.Clicks[0], StringComparison.Ordinal);
        var queries = app.Backend.Requests.Count(request => request.Method == "POST");

        // Has to be set before consent is asked again, since that request is what makes the app
        // notice the denial.
        app.Phone.Settings.advertisingId.limitsTracking = true;
        app.Outcome(Core.GetService<IConsentService>()!.AskForConsentAsync(ConsentType.AdvertisingIdentifier));
        app.App.Run(1);
        // The same info gave a real id before, so the link is filled in at each reading and not
        // once when the ad is made.
        Assert.Contains(Guid.Empty.ToString(), info.Clicks[0], StringComparison.Ordinal);
        // The "default" queue is requested anew; the More Games catalogue is only processed again.
        Assert.Equal(queries + 1, app.Backend.Requests.Count(request => request.Method == "POST"));
    }

    [Theory]
    [InlineData("200 404", true, 2)]
    [InlineData("down", false, 2)]
    [InlineData("silent 200", true, 2)]
    public void An_impression_counts_when_any_of_its_links_was_delivered(string script, bool isDelivered, int requests)
    {
        using var app = new PromoApp();
        var server = new ScriptedServer(script);
        // The blank entry and the file address are passed over without a request, which leaves two
        // links for the server.
        List<string> links = [ScriptedServer.Address + "/a", " ", "file:///etc/passwd", ScriptedServer.Address + "/b"];
        var sending = new WebRequestImpressionTarget().ExecuteImpression(default(DisplayedAdInfo), links, processUrls: false);
        // One delivered link is enough, and a failed or silent one does not keep the other from
        // being tried. With "down" both are tried and the result is false.
        Assert.Equal((isDelivered, requests), (app.Outcome(sending, atMost: 11), server.Paths.Count));
    }

    [Fact]
    public void An_impression_during_an_outage_is_delivered_once_afterwards()
    {
        using var app = new PromoApp();
        app.WaitUntil(() => app.Service.IsAdAvailable<Rewarded>());
        app.App.Run(1);
        app.Backend.State = ServiceState.Absent;
        app.Service.GetAd<Rewarded>()!.Impress();
        app.App.Run(5);
        // Confirms that the app has noticed the outage, so the impression must have been kept for
        // later.
        Assert.True(app.Service.IsAppOffline());
        app.Backend.State = ServiceState.Up;
        app.App.Run(20);
        // Exactly one: the impression is neither lost nor sent twice once the backend is back.
        Assert.Single(app.ImpressionsOf("rewarded"));
        Assert.False(app.Service.IsAppOffline());
    }

    private static DisplayedAdInfo Display(params List<string> clicks)
    {
        var video = new Asset
        {
            RemoteUri = "https://t.example/film",
            AssetInfo = new AssetInfo { assetId = "7", originalName = "a b.webp" },
        };
        // No creative id is set, so its placeholder is filled with nothing. The "#" in the name
        // has to be escaped, as it would otherwise end the query.
        var entry = new WaterfallEntry
        {
            contents = [new Norvella.CrossPromo.Content(null, video)],
            clickUrls = clicks,
            campaignId = "summer",
            creativeName = "No. #1",
        };
        return DisplayedAdInfo.FromAdData(AdData.FromWaterfallEntry(entry), "default");
    }
}
