/*
 * Checks how a queue response of the cross-promotion backend becomes waterfall entries, and what
 * the app does when the response is unusable. The conversion tests parse one item and hand it
 * straight to CrossPromoWaterfallSource; the others start a PromoApp, take over a web address or
 * post to the local backend, and run the app's clock. JSON is written here with single quotes,
 * which have to become double quotes before it is parsed or served: Parse does so for an item, and
 * the other tests do it where they use the text.
 */
using System.IO;
using System.Numerics;
using System.Text.Json.Nodes;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.CrossPromo;
using Norvella.CrossPromo.WaterfallSource;
using Norvella.Serialization.Json;

namespace Driftrow.Tests.Promo;

public sealed class QueueSourceTests
{
    /// <summary>
    /// A bare JSON member without braces of its own around it, so it can stand in the middle of an
    /// object. Whoever uses it adds the braces and the commas.
    /// </summary>
    private const string Target = "'clickTargets':{'googlePlay':{'bundleId':'com.game'}}";
    private const string Creatives = "https://creatives.norvella.example";

    /// <summary>
    /// The first value only labels the case, the second is the body that the server sends. The
    /// cases cover text that is not JSON, nulls at several depths, 10,000 items, and films whose
    /// address names a local file, climbs out of its folder or redirects to itself. The climbing
    /// ones all end in "escaped.webp", the name that the test later searches the disk for, so a new
    /// case of that kind should keep it.
    /// </summary>
    public static TheoryData<string, string> HostileResponses =>
        new()
        {
            { "html", "<html><body>Bad gateway</body></html>" },
            { "null list", "{'queues':null}" },
            {
                "null queue",
                "{'queues':[null,{'adUnit':'interstitial','queue':null,'selectorData':{'defaultPattern':null,'timeoutMs':-1}}]}"
            },
            {
                "null items",
                Queue("null", "{'assets':null}", "{'assets':[null]}", Item($"{Creatives}/games/gullpost/film.webp", "'clickTargets':null"))
            },
            { "many items", Queue([.. Enumerable.Repeat(Item($"{Creatives}/missing.webp"), 10_000)]) },
            { "local file", Queue(Item("file:///etc/passwd")) },
            { "parent folder", Queue(Item("../../escaped.webp")) },
            { "dots in the address", Queue(Item($"{Creatives}/..%2f..%2f..%2fescaped.webp")) },
            { "redirect loop", Queue(Item(Sdk.ScriptedServer.Address + "/loop")) },
        };

    /// <summary>An asset is written "format:name", with "+split" or "+more" for such pages. A content is written "page/video".</summary>
    [Theory]
    [InlineData(
        AdUnit.Banner,
        false,
        "sdBannerFormat:sd hdBannerFormat:a hdBannerFormat:b",
        "banner-container.html/a banner-container.html/b"
    )]
    [InlineData(AdUnit.InteractiveIcon, false, "smallInteractiveIconsFormat:s bigInteractiveIconsFormat:b", "banner-container.html/b")]
    [InlineData(AdUnit.EmbeddedSquare, false, "hdEmbeddedFormat:v hdBannerFormat:b", "/v")]
    [InlineData(
        AdUnit.Interstitial,
        false,
        "htmlInterstitialFormat:m+more htmlInterstitialFormat:s+split videoInterstitialFormat:v",
        "m/v s/ m/"
    )]
    [InlineData(AdUnit.Rewarded, false, "htmlRewardedFormat:m+more htmlRewardedFormat:s+split videoRewardedFormat:v", "m/v s/")]
    [InlineData(AdUnit.Rewarded, true, "htmlRewardedFormat:p htmlRewardedFormatLandscape:l videoRewardedFormat:v", "l/v")]
    [InlineData(AdUnit.Rewarded, false, "htmlRewardedFormat:p htmlRewardedFormatLandscape:l videoRewardedFormat:v", "p/v")]
    [InlineData(AdUnit.Rewarded, false, "videoRewardedFormat:v", null)]
    [InlineData(AdUnit.Banner, false, "hdBannerFormat:a hdBannerFormat:", null)]
    public void Creatives_are_picked_by_format_and_orientation(AdUnit adUnit, bool isLandscape, string assets, string? expected)
    {
        using var app = new PromoApp();
        // The orientation comes from the shape of the window: with the same three assets, 960 by
        // 540 picks the page "l" and 540 by 960 picks "p".
        app.App.Window.Size = isLandscape ? new Vector2(960, 540) : new Vector2(540, 960);
        // The item starts with nothing but a click target, since an entry needs one, and gets its
        // assets below.
        var item = Parse($"{{{Target}}}");
        // "htmlRewardedFormat:m+more" splits into the format, the url "m" and the flag "more".
        // Without a flag the last part is the url itself, so a test asset must not be named
        // "split" or "more".
        item.assets =
        [
            .. assets
                .Split(' ')
                .Select(text => text.Split(':', '+'))
                .Select(parts => new QueueAsset
                {
                    adUnitFormat = parts[0],
                    url = parts[1],
                    isSplitScreen = parts[^1] == "split",
                    isMoreGames = parts[^1] == "more",
                }),
        ];
        // A null result means that the item cannot be shown in this unit, as for a rewarded video
        // without a page or a banner list in which one url is empty. In "m/v s/ m/" the page "m"
        // comes with the video, then the split page alone, then "m" again without a video. That
        // last round exists for interstitials but not for rewarded ads, whose list ends at "s/".
        var contents = new CrossPromoWaterfallSource().ConvertToWaterfallEntry(item, adUnit, "campaign", "default")?.contents;
        Assert.Equal(
            expected,
            contents == null
                ? null
                : string.Join(' ', contents.Select(c => $"{Path.GetFileName(c.HtmlAsset?.RemoteUri)}/{c.VideoAsset?.RemoteUri}"))
        );
    }

    [Theory]
    [InlineData("com.amazon.venezia", "'amazonStore':{'bundleId':'a','utmSource':'own'},", "a com.amazon.venezia own")]
    [InlineData("com.amazon.venezia", "", "g com.android.vending vexmoor_crosspromo")]
    [InlineData("", "'amazonStore':{'bundleId':'a'},", "g com.android.vending vexmoor_crosspromo")]
    public void The_store_that_installed_the_app_is_preferred(string installer, string amazon, string expected)
    {
        using var app = new Engine.Headless.HeadlessApp(platform: new HostPlatform { App = new AppDetails { Installer = installer } });
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        // The amazon fragment brings its own trailing comma, so the object stays valid when a case
        // leaves it out.
        var item = Parse(
            Item(
                "film",
                $"'clickTargets':{{{amazon}'googlePlay':{{'bundleId':'g'}}}},"
                    + "'analytics':{'onImpression':[],'onClick':[{'uri':'quiet'},{'uri':'direct','openInForeground':true}]}"
            )
        );
        var entry = new CrossPromoWaterfallSource().ConvertToWaterfallEntry(item, AdUnit.Interstitial, "campaign", "default")!.Value;
        // The Amazon target wins only if that store installed the app and the item has such a
        // target. Otherwise the Google one is taken, and as it names no utmSource of its own, the
        // default "vexmoor_crosspromo" is used.
        Assert.Equal(expected, $"{entry.bundleId} {entry.vendorBundleId} {entry.utmSource}");
        // The link marked openInForeground becomes the direct click link and is left out of
        // clickUrls, where just the quiet one remains. Assert.Single returns that one for the
        // comparison.
        Assert.Equal(("quiet", "direct"), (Assert.Single(entry.clickUrls!), entry.directClickLink));
    }

    [Fact]
    public void The_default_queue_waits_for_consent_and_the_offline_one_carries_no_id()
    {
        var queries = new List<JsonNode>();
        Action? accept = null;
        using var app = new PromoApp(app =>
        {
            // Keeps the dialog's answer for later instead of giving it, so the consent question
            // stays open until the test calls accept.
            app.Phone.Consent.DialogView = dialog => accept = dialog.AcceptAll;
            app.App.Host.Get<WebService>()
                .Serve(
                    PromoApp.QueueAddress,
                    async (request, cancel) =>
                    {
                        // Records the body of each query in the order of arrival. The reply has no
                        // content, so the test looks only at what was asked.
                        queries.Add(JsonNode.Parse(await request.Content!.ReadAsStringAsync(cancel))!);
                        return new System.Net.Http.HttpResponseMessage(System.Net.HttpStatusCode.NoContent);
                    }
                );
        });
        app.App.Run(2);
        // Two seconds without an answer bring one query, which turns out below to be the one for
        // "offline". Without this check the test could not tell that "default" had waited.
        Assert.Single(queries);
        accept!();
        app.App.Run(2);
        Assert.Equal(
            [$"offline {Guid.Empty}", $"default {app.Service.CachedAdvertisingId}"],
            queries.Select(query => $"{query["queueName"]} {query["gaid"]}")
        );
        // Index 1 is the "default" query, as the comparison above has just established.
        Assert.Equal(
            """["banner","embedded","rewarded","interstitial","interactiveIcons"] ["android","web"] android""",
            $"{queries[1]["adUnits"]!.ToJsonString()} {queries[1]["supportedClickTargets"]!.ToJsonString()} {queries[1]["osType"]}"
        );
    }

    [Fact]
    public void A_queue_name_cannot_choose_where_its_file_goes()
    {
        using var app = new PromoApp();
        // The slashes and dots of "/../../" are seven characters, and each becomes an underscore.
        // The name therefore stays a single file name directly in the data folder.
        app.Service.WaterfallsSource!.PrepareQueueByName("/../../x", cache: true);
        app.App.Run(1);
        Assert.True(File.Exists(Path.Combine(AppInfo.PersistentDataPath, "cross-promo-_______x-cached-response.json")));
    }

    [Theory]
    [MemberData(nameof(HostileResponses), DisableDiscoveryEnumeration = true)]
    [ExpectsError(
        "Exception occured while querying",
        "Error deserializing response",
        "Empty content url",
        "missing a click target",
        "Could not download asset"
    )]
    public void After_a_hostile_response_the_mediation_still_serves(string name, string response)
    {
        using var app = new PromoApp(app =>
        {
            // The variable is dropped because the cases reach the server by its static address. It
            // answers "/loop" with a redirect to "/loop", which never leads to a file.
            _ = new Sdk.ScriptedServer("302>/loop");
            app.Serve("https://crosspromo.vexmoor.example/api/", response.Replace('\'', '"'));
        });
        app.WaitUntil(() => app.Interstitials.IsReady, atMost: 35);
        // "mm" stands for two interstitials from the mediation. The label is put on both sides so
        // that a failure tells which case it was.
        Assert.Equal($"{name}: mm", $"{name}: {app.ShowInterstitials(2)}");
        // The search starts one level above the data folder and goes through all subfolders,
        // because a file that got out would lie outside the data folder itself.
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(AppInfo.PersistentDataPath)!, "escaped*", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData("<html>Log in</html>")]
    [InlineData("")]
    public void Games_arrive_without_a_restart_once_the_server_itself_answers(string firstResponse)
    {
        const string Api = "https://crosspromo.vexmoor.example/api/";
        using var app = new PromoApp(app => app.Serve(Api, firstResponse));
        app.App.Run(20);
        // Establishes that the first response gave no games, so that what appears later can only
        // come from the second one.
        Assert.False(app.Service.IsAdAvailable(AdUnit.MoreGames));
        // One text with the fields of both responses.
        var response = "{'htmlUrl':'https://games.example'," + Queue(Item($"{Creatives}/games/gullpost/film.webp"))[1..];
        // The second answer takes the place of the first at the same address. The [1..] above
        // drops the opening brace of the queue text, because the text before it already opens the
        // object. Nothing restarts the app, so it has to ask again by itself within the 50
        // seconds.
        app.Serve(Api, response.Replace('\'', '"'));
        app.WaitUntil(() => app.Service.IsAdAvailable(AdUnit.MoreGames) && app.Service.IsAdAvailable(AdUnit.Interstitial), atMost: 50);
    }

    [Theory]
    [InlineData("{'productId':'driftrow','queueName':'default','adUnits':['banner','unheard-of']}", 200, "banner")]
    [InlineData("{'productId':'driftrow','queueName':'other','adUnits':['banner']}", 200, "")]
    [InlineData("{'productId':'driftrow','queueName':'default'}", 400, null)]
    [InlineData("{'productId':", 400, null)]
    [InlineData("null", 400, null)]
    public void The_backend_serves_the_units_that_were_asked_for(string query, int status, string? units)
    {
        using var app = new PromoApp();
        var call = WebCall.Post(PromoApp.QueueAddress, query.Replace('\'', '"'));
        // The task is not awaited, as the test itself has to keep the app running until the call
        // is done.
        _ = call.Send();
        app.WaitUntil(() => call.IsDone);
        var queues = call.Status == 200 ? JsonNode.Parse(call.Text)!["queues"]!.AsArray() : null;
        // An unknown unit is left out of the reply and an unknown queue gives an empty list, both
        // with status 200. A query without adUnits, cut-off JSON and a JSON null give 400, for
        // which the units are null and not an empty text.
        Assert.Equal((status, units), (call.Status, queues == null ? null : string.Join(' ', queues.Select(queue => queue!["adUnit"]))));
    }

    private static QueueItem Parse(string item) => Json.DeserializeFromString<QueueItem>(item.Replace('\'', '"'))!;

    /// <summary>
    /// The film is placed in the text as it is, next to a valid page. A caller that passes its own
    /// rest replaces the click targets too, and must end it without a comma.
    /// </summary>
    private static string Item(string film, string rest = Target) =>
        $"{{'assets':[{{'adUnitFormat':'htmlInterstitialFormat','url':'{Creatives}/games/gullpost/page.html'}},"
        + $"{{'adUnitFormat':'videoInterstitialFormat','url':'{film}'}}],{rest}}}";

    /// <summary>
    /// The items are joined without being parsed, which is how a case can put a bare null among
    /// them.
    /// </summary>
    private static string Queue(params string[] items) =>
        $"{{'queues':[{{'adUnit':'interstitial','selectorData':{{'defaultPattern':'c','timeoutMs':1000}},"
        + $"'queue':[{string.Join(',', items)}]}}]}}";
}
