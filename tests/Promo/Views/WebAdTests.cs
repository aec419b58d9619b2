/*
 * Shows rewarded, interstitial, banner and catalog ads through the native bridge and checks their
 * events, impressions and effect on the game. A fullscreen ad stops the clock's scale at 0 until
 * it closes. xUnit creates a new instance for each test, so the app field is fresh every time and
 * Dispose ends it. Some tests go below the ads: they send events straight to the controller,
 * replace native classes or record the calls made to them.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Native;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Video;
using Norvella.CrossPromo;

namespace Driftrow.Tests.Promo.Views;

public sealed class WebAdTests : IDisposable
{
    private readonly PromoApp app = new(static app => app.Configure("{'diagnostics': {'throwExceptions': 'true'}}"));

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_film_plays_while_the_game_stands_still_and_an_installed_game_is_remembered()
    {
        var events = app.ShowDirectly<Rewarded>(out var ad);
        var film = Scenes.FindFirst<VideoPlayer>()!.Target!;
        // Copied, because it has to stay as it was while the film plays on.
        var firstFrame = film.Pixels.ToArray();
        app.App.Run(1);
        Assert.NotEqual(firstFrame, film.Pixels);
        Assert.Equal((0, true), (Clock.Scale, app.Service.IsFullscreenAdCurrentlyDisplayed()));
        Assert.Contains("Kelpkettle", app.App.ScreenText);

        app.Press("Play now");
        app.Press("Install");
        // Escape closes the store sheet but not the ad, so the scale is still 0 until the reward
        // is claimed.
        app.App.PressKey(Key.Escape);
        app.App.Run(3);
        Assert.Equal((null, 0), (app.Phone.Store.Sheet, Clock.Scale));
        app.Press("Claim reward");
        Assert.Equal(["shown", "clicked", "hidden"], events);
        Assert.Equal((true, 1, false), (ad.GrantReward, Clock.Scale, app.Service.IsFullscreenAdCurrentlyDisplayed()));
        Assert.Throws<InvalidOperationException>(ad.Show);

        // Kelpkettle was installed from the ad, and that must outlast the restart: the next
        // rewarded ad promotes gullpost.
        using var later = app.Restart();
        later.ShowDirectly<Rewarded>(out var next);
        Assert.Equal("com.vexmoor.gullpost", next.DisplayedAdInfo.PromotedAppId);
    }

    /// <summary>
    /// Both gullpost and lanternreef are installed, yet lanternreef still takes a place on the
    /// page. Each of the three games shown sends its own impression, and the click is recorded for
    /// mangomill alone.
    /// </summary>
    [Fact]
    public void A_split_page_reports_each_game_and_opens_the_clicked_one()
    {
        app.Phone.Store.Install("com.vexmoor.gullpost");
        app.Phone.Store.Install("com.vexmoor.lanternreef");
        app.ShowDirectly<Interstitial>(out var ad);
        Assert.Equal(
            ["com.vexmoor.kelpkettle", "com.vexmoor.lanternreef", "com.vexmoor.mangomill"],
            app.ImpressionsOf("split").Select(i => i.Id).Order()
        );
        app.Press("com.vexmoor.mangomill");
        Assert.Equal("com.vexmoor.mangomill", app.Phone.Store.Sheet?.BundleId);
        Assert.Equal(["com.vexmoor.mangomill"], ad.DisplayedAdInfo.AlreadyClickedSplit!);
    }

    [Fact]
    [ExpectsError("unreadable data", "Unrecognized ad event closed")]
    public void Bad_events_are_ignored_and_the_older_name_of_hidden_grants_the_reward()
    {
        var id = "";
        // Keeps the id passed to ShowRewarded, since HandleAdEvent finds the ad by it. Other calls
        // leave the id as it is. The subscription has to come before the show.
        NativeBridge.Called += call => id = call.Method == "ShowRewarded" ? (string)call.Arguments[0]! : id;
        var events = app.ShowDirectly<Rewarded>(out var ad);
        // A click with unreadable data, the unknown name "closed" and an event for a stale id
        // leave no trace in the list. A repeated "shown" is passed on, but the impression count
        // stays at one. " TRUE " grants the reward, so spaces and case do not matter.
        RewardedController.HandleAdEvent(id, "click", "{");
        RewardedController.HandleAdEvent(id, "impression", null);
        RewardedController.HandleAdEvent(id, "closed", "");
        RewardedController.HandleAdEvent("stale", "hidden", "true");
        RewardedController.HandleAdEvent(id, "shown", "true");
        RewardedController.HandleAdEvent(id, "OnAdHidden", " TRUE ");
        app.App.Run(0.5);
        Assert.Equal(["shown", "shown", "hidden"], events);
        Assert.True(ad.GrantReward);
        Assert.Single(app.ImpressionsOf("rewarded"));
    }

    [Fact]
    [ExpectsError("Exception during show")]
    public void A_failing_native_call_fails_the_show_and_blocks_nothing()
    {
        // A plain object has none of the expected methods, so the native call throws during the
        // show. The second MoreGames attempt proves that the first failure left nothing locked.
        NativeBridge.Register("com.vexmoor.crosspromotion.WebViewInterstitial", static () => new object());
        NativeBridge.Register("com.vexmoor.crosspromotion.WebViewMoreGames", static () => new object());
        Assert.Equal(["failed"], app.ShowDirectly<Interstitial>(out _));
        Assert.Equal(["failed"], app.ShowDirectly<MoreGames>(out _));
        Assert.Equal(["failed"], app.ShowDirectly<MoreGames>(out _));
        Assert.False(app.Service.IsFullscreenAdCurrentlyDisplayed());
    }

    [Fact]
    public void A_banner_hides_and_returns_and_is_retired_when_another_replaces_it()
    {
        var calls = new List<string>();
        // Keeps the calls to the banner class and drops those of other native classes.
        NativeBridge.Called += call =>
            calls.AddRange(call.ClassName.EndsWith("WebViewBanner", StringComparison.Ordinal) ? [call.Method] : []);
        var events = app.ShowDirectly<Banner>(out var first);
        first.Hide();
        Assert.False(app.Phone.WebViews.Banner!.Ad.IsShown);
        first.Show();
        app.App.Run(0.5);
        app.Press("Link");
        Assert.Equal(["shown", "hidden", "shown", "clicked"], events);
        Assert.Single(app.ImpressionsOf("banner"));

        // The new banner takes over with ShowBanner alone, with no second Initialize and no
        // HideBanner. From then on the first ad object refuses to be shown.
        Assert.Equal(["shown"], app.ShowDirectly<Banner>(out _));
        Assert.Throws<InvalidOperationException>(first.Show);
        Assert.Equal(["Initialize", "SetAdEventListener", "ShowBanner", "HideBanner", "ShowBanner", "ShowBanner"], calls);
        app.ShowDirectly<Interstitial>(out _);
        // The interstitial is still open, and a banner cannot be shown while it is.
        Assert.Equal(["failed"], app.ShowDirectly<Banner>(out _));
    }

    [Fact]
    public void Banners_leave_out_mp4_creatives()
    {
        // The type is written in full because inside the Driftrow namespaces the plain name
        // Content finds the namespace Driftrow.Content first.
        static Norvella.CrossPromo.Content Creative(string name) =>
            new(null, new Asset { RemoteUri = $"https://creatives.norvella.example/{name}" });
        List<WaterfallEntry> entries =
        [
            new()
            {
                internalId = "mixed",
                targetPlacement = "test",
                contents = [Creative("a.mp4"), Creative("games/gullpost/banner.png")],
            },
            new()
            {
                internalId = "only",
                targetPlacement = "test",
                contents = [Creative("a.mp4")],
            },
            new()
            {
                internalId = "legacy",
                targetPlacement = "test",
                contentAssetsUrl = new() { ["video"] = "a.mp4" },
            },
        ];
        app.WaitUntil(() => app.Service?.IsInitialized == true);
        new BannerController().SetWaterfallsData(entries);
        // SetWaterfallsData changes the list it is given. "only" and "legacy" have nothing but mp4
        // and are removed, while "mixed" stays with its png.
        Assert.Single(Assert.Single(entries).contents!);
    }

    [Fact]
    public void Creatives_are_shown_from_a_folder_with_special_characters()
    {
        // Makes room for a second app with its own folders. The test class disposes the field
        // again afterwards, so disposing twice has to work.
        app.Dispose();
        // Characters with a meaning in addresses: unescaped, "#" would start a fragment and "%20"
        // would be read as a space, so the files would not be found.
        var folders = new Folders(Path.Combine(Folders.Temporary().Cache, "a #1 %20 & ü"));
        using var other = new HeadlessApp(platform: new HostPlatform { Folders = folders });
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        foreach (var unit in new[] { AdUnit.InteractiveIcon, AdUnit.Banner, AdUnit.Interstitial })
        {
            Assert.True(other.RunUntil(() => Norvella.Core.GetService<CrossPromoService>()?.IsAdAvailable(unit) == true, 10));
            var ad = Norvella.Core.GetService<CrossPromoService>()!.GetAd(unit)!;
            var events = DirectShows.Record(ad);
            ad.Show();
            other.Run(0.5);
            Assert.Equal(["shown"], events);
        }

        // "shown" alone does not prove that the files were opened, so two video targets must also
        // have got past version 0.
        Assert.Equal(2, Scenes.FindAll<VideoPlayer>(includeInactive: true).Count(static player => player.Target!.Version > 0));
    }
}
