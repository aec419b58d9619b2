/*
 * Checks which games a queue shows and in what order, when it is requested and which files it
 * downloads. Most tests prepare the backend, the configuration or a served address in the callback
 * of PromoApp, run the clock, and then read the impressions or requests that resulted. One test
 * works on AssetsDownloadManager alone, with Url, Request and Game as its helpers.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Backend;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Driftrow.Tests.Sdk;
using Norvella;
using Norvella.CrossPromo;

namespace Driftrow.Tests.Promo;

public sealed class QueueTests
{
    [Fact]
    public void The_queue_is_a_ring_that_skips_installed_games()
    {
        using var app = new PromoApp(app =>
            app.ChangeUnit("rewarded", unit => unit with { Items = ["kelpkettle", "gullpost", "mangomill"] })
        );
        // Gullpost is the middle one of the three items, so the queue has to step over it in each
        // round and not just at its start.
        app.Phone.Store.Install("com.vexmoor.gullpost");
        app.WaitUntil(() => app.Service.IsAdAvailable(AdUnit.Rewarded, "RV_Unknown"));
        var shown = new List<string?>();
        // Four shows for two remaining games make the queue pass its end once and begin again with
        // kelpkettle.
        for (var show = 0; show < 4; show++)
        {
            var ad = app.Service.GetAd(AdUnit.Rewarded, "RV_Unknown")!;
            // "com.vexmoor.kelpkettle" is cut to its last part, "kelpkettle".
            shown.Add(ad.DisplayedAdInfo.BundleId?.Split('.')[^1]);
            ad.Impress();
            app.App.Run(0.5);
        }

        Assert.Equal(["kelpkettle", "mangomill", "kelpkettle", "mangomill"], shown);
    }

    [Theory]
    [InlineData("kelpkettle/film.webp", "gullpost lanternreef crabcanter")]
    [InlineData("kelpkettle/page.html", "gullpost lanternreef crabcanter")]
    [InlineData("kelpkettle/film.webp gullpost/film.webp", "lanternreef crabcanter mangomill")]
    [InlineData("gullpost/film.webp", "kelpkettle lanternreef crabcanter")]
    [ExpectsError("Could not download asset", "Download error")]
    public void Games_whose_files_are_missing_are_passed_over_and_not_asked_for_again(string missing, string shown)
    {
        var files = missing.Split(' ');
        var requests = 0;
        using var app = new PromoApp(app =>
        {
            // With the pattern "c" each rewarded ad is asked from cross promotion, so the
            // mediation cannot fill in for a game that is passed over.
            app.SetPattern("rewarded", "c");
            foreach (var file in files)
                app.App.Host.Get<WebService>().Serve($"https://creatives.norvella.example/games/{file}", NotFound);
        });
        // Ten seconds let the failing downloads happen before the first show.
        app.App.Run(10);
        // The names serve only as a count here: three names, three shows. Which games they were is
        // compared in the next step.
        Assert.All(shown.Split(' '), _ => Assert.Equal("c", PromoApp.Letter(app.Show(app.Videos))));
        // A game needs both its page and its film, so either one missing moves it out of the
        // order. With the films of kelpkettle and gullpost gone, the list starts at lanternreef.
        Assert.Equal(shown, string.Join(' ', app.ImpressionsOf("rewarded").Select(impression => impression.Id.Split('.')[^1])));
        // One request for each missing file, although three shows followed. A repeated download
        // would raise the number.
        Assert.Equal(files.Length, requests);

        Task<HttpResponseMessage> NotFound(HttpRequestMessage request, CancellationToken cancel)
        {
            // The handler may run on another thread than the test, so the counter is raised
            // atomically.
            Interlocked.Increment(ref requests);
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }

    [Fact]
    public void The_split_interstitial_has_its_turn_in_every_round()
    {
        using var app = new PromoApp(app =>
        {
            app.SetPattern("interstitial", "c");
            app.ChangeUnit("interstitial", unit => unit with { Items = ["gullpost", "three-games"] });
            // A page need not show its lead game, whose video and click target its item has.
            var page = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets/Backend/Creatives/pages/split.html"));
            app.Serve("https://creatives.norvella.example/pages/split.html", page.Replace("kelpkettle", "other"));
        });
        Assert.Equal("cccccc", app.ShowInterstitials(6));
        // Six shows over two items are three rounds, and the split page must have appeared once in
        // each.
        Assert.Equal(3, app.ImpressionsOf("interstitial").Count(impression => impression.Id == "three-games"));
    }

    [Fact]
    public void A_queue_that_only_one_unit_uses_serves_it_from_the_start()
    {
        using var app = new PromoApp(app =>
        {
            // The backend has to know the queue "videos" and the configuration has to name it for
            // rewarded ads. One without the other would leave the unit without games.
            app.Backend.Campaign.Value = app.Backend.Campaign.Value with { QueueNames = ["default", "offline", "videos"] };
            app.Configure("{'CrossPromo':{'rewardedConfiguration':{'defaultPlacementIdentifier':'videos'}}}");
            app.SetPattern("rewarded", "c");
        });
        // The limit of five seconds is the point of the test: the queue must be fetched at the
        // start and not upon the first request for a video.
        app.WaitUntil(() => app.Videos.IsReady, atMost: 5);
        Assert.Equal("c", PromoApp.Letter(app.Show(app.Videos)));
    }

    [Theory]
    [InlineData("default", 3)]
    [InlineData("offline", 6)]
    public void A_queue_downloads_as_many_games_in_advance_as_is_configured_but_offline_all(string queue, int icons)
    {
        using var app = new PromoApp(app =>
        {
            // With a single queue left, each icon that is requested belongs to it and the count is
            // not mixed with others.
            app.Backend.Campaign.Value = app.Backend.Campaign.Value with { QueueNames = [queue] };
            app.Configure("{'CrossPromo':{'interactiveIconsConfiguration':{'adsDownloadedInAdvance':3}}}");
        });
        app.App.Run(5);
        var files = LocalBackend.Current.Get<Backend.Creatives.CreativesService>().Requests.Select(request => request.Path);
        // Each game has one icon.gif, so the number of such requests is the number of games
        // downloaded: the configured 3 for "default", but 6 for "offline", which ignores the
        // setting.
        Assert.Equal(icons, files.Count(file => file.EndsWith("icon.gif", StringComparison.Ordinal)));
    }

    [Fact]
    [ExpectsError("Could not download asset", "Download error", "Cannot connect to config")]
    public void Files_that_a_start_without_a_network_lacks_come_once_there_is_one()
    {
        // Only the creatives fail in the first start. The backend still answers the queues, whose
        // files are then lacking in the second start.
        using var first = new PromoApp(_ => LocalBackend.Current.Get<Backend.Creatives.CreativesService>().State = ServiceState.Failing);
        first.App.Run(5);
        using var second = first.Restart(app =>
        {
            app.Phone.Settings.network.isReachable = false;
            LocalBackend.Current.SetState(ServiceState.Absent);
        });
        second.App.Run(5);
        // Shows that the second start begins without a playable video; otherwise the wait at the
        // end would prove nothing.
        Assert.False(second.Service.IsAdAvailable(AdUnit.Rewarded));

        // The phone's network and the backend were both switched off, so both have to return
        // before a download can succeed.
        second.Phone.Settings.network.isReachable = true;
        LocalBackend.Current.SetState(ServiceState.Up);
        second.WaitUntil(() => second.Service.IsAdAvailable(AdUnit.Rewarded), atMost: 60);
    }

    [Fact]
    [ExpectsError("Could not download asset")]
    public void Downloads_take_turns_by_demand_and_a_failed_one_is_not_repeated()
    {
        using var app = new PromoApp();
        // The first request gets 404 and the later ones 200, so the failure falls on whichever
        // file is fetched first.
        var server = new ScriptedServer("404 200") { Body = "$asset_path_0$" };
        // One download at a time makes the order of the waiting files visible in the server's list
        // of paths.
        var downloads = new AssetsDownloadManager { MaximumActiveDownloads = 1 };
        var game = Game("a", "b", "c", "d");
        // "a" starts at once and so is no longer queued. "d" is requested twice and overtakes "b"
        // and "c", which keep their order.
        foreach (var name in new[] { "a", "b", "c", "d", "d" })
            Request(downloads, name, game);
        Assert.Equal((false, true), (downloads.IsQueued(Url("a")), downloads.IsQueued(Url("b"))));
        app.App.Run(1);
        // Asks again for the file that failed. The server must see no fifth request.
        Request(downloads, "a", game);
        app.App.Run(1);

        Assert.Equal(["/a", "/d", "/b", "/c"], server.Paths);
        // Each file went to the content with its address, not to the current one.
        Assert.Equal([false, true, true, true], game.contents.Select(content => File.Exists(content.VideoAsset!.LocalUri)));
    }

    [Fact]
    public void Queues_are_refreshed_in_time_also_after_the_sdk_started_again()
    {
        // 0.005 hours are 18 seconds, so the queues are due between the two checks, at 17 and 19
        // seconds.
        using var app = new PromoApp(app =>
            app.Configure("{'CrossPromo':{'waterfallsRefreshDelayHours':0.005,'additionalQueues':['a','a','']}}")
        );
        int Queries() => app.Backend.Requests.Count(request => request.Path == "/api/runtime/queue");
        app.App.Run(17);
        Assert.Equal(4, Queries());
        app.App.Run(2);
        Assert.Equal(7, Queries());

        app.Service.Deinitialize();
        Assert.False(app.Service.IsAdAvailable(AdUnit.Banner));
        app.Service.Initialize();
        app.App.Run(19);
        // The second start repeats the first: 7 requests before the stop and 4 + 3 after it make
        // 14. A refresh left over from before the stop would raise the number.
        Assert.Equal(14, Queries());
    }

    [Theory]
    [InlineData("System.Text.StringBuilder", "is not assignable")]
    [InlineData("", "is not set")]
    [ExpectsError("Could not initialize Cross-Promotion service", "Waterfall source is not initialized")]
    public void Without_a_proper_source_the_mediation_serves_alone(string source, string error)
    {
        var lines = new List<string>();
        using var app = new PromoApp(app =>
        {
            // Listens from within the callback so that errors logged while the service starts are
            // caught as well.
            Host.Current.Log.Logged += (text, _, _) => lines.Add(text);
            app.Configure($"{{'CrossPromo':{{'waterfallsSource':'{source}'}}}}");
        });
        Assert.Equal("mm", app.ShowInterstitials(2));
        Assert.Contains(lines, line => line.Contains(error, StringComparison.Ordinal));
        // Asking the service directly gives null and does not throw, which lets callers go on
        // without it.
        Assert.Null(app.Service.GetAd(AdUnit.Interstitial));
    }

    private static string Url(string name) => $"{ScriptedServer.Address}/{name}";

    private static void Request(AssetsDownloadManager downloads, string name, AdData game) =>
        downloads.QueueAssetDownload(Url(name), isContent: false, game, 2);

    /// <summary>
    /// One ad with a content for each film and no page. The contents differ only in their address,
    /// which is what a finished download is matched by.
    /// </summary>
    private static AdData Game(params string[] films) =>
        AdData.FromWaterfallEntry(
            new WaterfallEntry
            {
                contents = [.. films.Select(name => new Norvella.CrossPromo.Content(null, new Asset { RemoteUri = Url(name) }))],
            }
        );
}
