/*
 * Drives the "More games" screen, its catalog and the interactive icons as a player would, by
 * pressing texts and running the clock. What was seen is judged by the impressions that reach the
 * backend, and what was opened by the phone's store and web views. Most tests begin with
 * OpenScreen, whose callback changes the app before it starts, for example by installing games.
 * The campaign has six games and the screen five icon places, which is where the expected counts
 * come from.
 */
using System.IO;
using Driftrow.Backend;
using Driftrow.Backend.Creatives;
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using Norvella.CrossPromo;
using Norvella.Utility;

namespace Driftrow.Tests.Promo.Views;

public sealed class MoreGamesTests
{
    /// <summary>
    /// Looked up anew at each use, so it turns null once the screen is closed and finds the new
    /// screen after a reopening.
    /// </summary>
    private static UIMoreGamesScreen Screen => Scenes.FindFirst<UIMoreGamesScreen>()!;

    [Fact]
    public void From_the_settings_a_player_sees_film_and_icons_and_nothing_counts_after_closing()
    {
        using var app = new PromoApp(withGame: true);
        app.App.Run(3);
        app.Press("gear");
        app.Press("Settings");
        // Nothing may count while the screen is still closed, although the ads have had three
        // seconds to load.
        Assert.Empty(app.ImpressionsOf("embedded").Concat(app.ImpressionsOf("interactiveIcons")));
        app.Press("More games");
        app.App.Run(2);
        Assert.Equal(5, Screen.overlay.FilledSlots + Screen.singleIcons.Icons.Count(icon => icon.IsVisible));
        var single = Screen.singleIcons.Icons[0].image;
        // A changed texture 0.4 seconds later shows that the icon is animated and not a still
        // picture.
        var frame = single.Texture;
        app.App.Run(0.4);
        Assert.NotSame(frame, single.Texture);
        app.App.Run(3);
        Assert.Equal(2, app.ImpressionsOf("embedded").DistinctBy(impression => impression.Id).Count());

        app.App.PressKey(Key.Escape);
        app.App.Run(1);
        // Banner requests are left out because the banner may go on counting after the screen
        // closes. The other units must stay at this number for 12 seconds.
        var counted = app.Backend.Impressions.Count(request => !request.Query.Contains("unit=banner"));
        app.App.Run(12);
        Assert.Null(Screen);
        Assert.Equal(counted, app.Backend.Impressions.Count(request => !request.Query.Contains("unit=banner")));
    }

    /// <summary>
    /// The remote value is a version: "1.4.0" switches review mode on, "9.0" does not.
    /// </summary>
    [Theory]
    [InlineData("1.4.0", false)]
    [InlineData("9.0", true)]
    public void The_settings_offer_no_games_under_review_although_nothing_has_asked_for_an_ad(string reviewed, bool isOffered)
    {
        using var app = new PromoApp(app => app.Phone.RemoteValues.Values["REVIEW_MODE"] = reviewed, withGame: true);
        app.Press("gear");
        app.Press("Settings");
        // Proves that the settings are open, so a missing "More games" cannot come from a screen
        // that never appeared.
        Assert.Contains("Privacy", app.App.ScreenText);
        Assert.Equal(isOffered, app.App.ScreenText.Contains("More games"));
        Assert.Equal(!isOffered, SDKManager.Manager.reviewMode);
        Assert.Equal(0, SDKManager.Manager.timeInGame);
    }

    [Theory]
    [InlineData("Film")]
    [InlineData("Slot 2")]
    [InlineData("Icon 1")]
    public void Everything_on_the_screen_leads_to_the_store(string element)
    {
        using var app = OpenScreen();
        app.Press(element);
        Assert.NotNull(app.Phone.Store.Sheet?.Listing);
        // With the store sheet open the film must not move on, so 11 seconds add no impression.
        // Once Escape closes the sheet, every single icon is visible again, the pressed one
        // included.
        var films = app.ImpressionsOf("embedded").Count();
        app.App.Run(11);
        Assert.Equal(films, app.ImpressionsOf("embedded").Count());
        app.App.PressKey(Key.Escape);
        app.App.Run(1);
        Assert.All(Screen.singleIcons.Icons, icon => Assert.True(icon.IsVisible));
    }

    /// <summary>
    /// Behaviour 2 hides the square on a click. Closing the store sheet does not bring the film
    /// back, and the impression count stays at one; only hiding the screen and opening it again
    /// enables the picture.
    /// </summary>
    [Fact]
    public void A_film_that_a_click_hides_returns_only_with_the_next_visit()
    {
        using var app = OpenScreen(app => app.Configure("{'CrossPromo': {'embeddedSquareConfiguration': {'behaviourOnClick': 2}}}"));
        app.Press("Film");
        app.App.PressKey(Key.Escape);
        app.App.Run(3);
        Assert.False(Screen.videoPlayer.rawImage.Enabled);
        Assert.Single(app.ImpressionsOf("embedded"));

        Screen.HideInstant();
        app.App.Step(1);
        MoreGamesScreen.Open();
        app.App.Run(1);
        Assert.True(Screen.videoPlayer.rawImage.Enabled);
    }

    [Fact]
    public void The_catalog_marks_installed_games_and_counts_each_game_once()
    {
        using var app = OpenScreen(app => app.Phone.Store.Install("com.vexmoor.pearlpeak"));
        // The first round opens the installed game, the second goes to a game that is not
        // installed. Both leave through two layers, first what the press opened and then the
        // catalog, hence two presses of Escape.
        for (var round = 0; round < 2; round++)
        {
            app.Press("See all");
            Assert.Equal(1, app.App.ScreenText.AsSpan().Count("Installed"));
            app.Press(round == 0 ? "Open" : "com.vexmoor.gullpost");
            Assert.Contains(round == 0 ? "Pearlpeak would start now" : "No island is too far!", app.App.ScreenText);
            for (var layer = 0; layer < 2; layer++)
            {
                app.App.PressKey(Key.Escape);
                app.App.Run(1);
            }

            app.App.Run(1);
        }

        // The catalog was opened twice, so six requests for six games mean that the second visit
        // counted nothing again.
        Assert.Equal(6, app.Backend.Impressions.Count(request => request.Query.Contains("unit=moreGames")));
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_catalog_that_does_not_arrive_fails_after_five_seconds_and_can_be_tried_again()
    {
        using var app = new PromoApp();
        var ad = app.Take<MoreGames>();
        var events = DirectShows.Record(ad);
        // Set after the ad is taken, so that only the catalog page is late. Its answer comes at
        // six seconds, past the five-second limit.
        LocalBackend.Current.Get<CreativesService>().Delay = TimeSpan.FromSeconds(6);
        ad.Show();
        // A second call while the first is still waiting must not add another event; the final
        // list holds one "failed".
        ad.Show();
        app.App.Run(4.8);
        Assert.Empty(events);
        app.App.Run(3);
        Assert.Same(ad, app.Take<MoreGames>());
        // The delay is still six seconds, so "shown" within half a second means the page that
        // arrived late is used and not fetched again.
        ad.Show();
        app.App.Run(0.5);
        Assert.Equal(["failed", "shown"], events);
    }

    [Fact]
    public void An_unreadable_icon_leaves_only_its_own_slot_empty()
    {
        using var app = OpenScreen(_ =>
            HostileCreativeTests.ServeBytes("https://creatives.norvella.example/games/gullpost/icon.gif", HostileCreativeTests.HugeGif)
        );
        // One of the five places left empty gives 4; a full 5 is accepted too, as long as gullpost
        // has no impression.
        Assert.InRange(Screen.overlay.FilledSlots + Screen.singleIcons.Icons.Count(icon => icon.IsVisible), 4, 5);
        Assert.DoesNotContain(
            app.ImpressionsOf("interactiveIcons"),
            impression => impression.Id.EndsWith("gullpost", StringComparison.Ordinal)
        );
        // Unloading and showing again must end fully opaque, even though one icon cannot be read.
        Screen.overlay.UnloadAll();
        Screen.overlay.ShowAll();
        app.App.Run(1);
        Assert.Equal(1, Screen.overlay.iconLayoutDocument!.Alpha);
    }

    /// <summary>
    /// With nothing installed the five places set the number. With four of the six games installed,
    /// two are left to show. Comparing the total with the distinct count catches an icon that is
    /// counted twice.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(4, 2)]
    public void Icons_that_arrive_later_take_the_empty_slots_and_each_counts_once(int installed, int icons)
    {
        using var app = OpenScreen(app =>
            app.Backend.Campaign.Value.Games[..installed].ToList().ForEach(game => app.Phone.Store.Install(game.BundleId))
        );
        var seen = app.ImpressionsOf("interactiveIcons").Select(impression => impression.Id).ToList();
        Assert.Equal((icons, icons), (seen.Count, seen.Distinct().Count()));
    }

    [Fact]
    [ExpectsError("Download error")]
    public void See_all_works_again_after_its_page_could_not_be_downloaded()
    {
        using var app = OpenScreen();
        var creatives = LocalBackend.Current.Get<CreativesService>();
        // Fails the service after the screen has loaded, so the page behind "See all" is what
        // cannot be downloaded. The retry comes after three more seconds with the service up.
        creatives.State = ServiceState.Failing;
        app.Press("See all");
        Assert.Null(app.Phone.WebViews.Fullscreen);

        creatives.State = ServiceState.Up;
        app.App.Run(3);
        app.Press("See all");
        Assert.NotNull(app.Phone.WebViews.Fullscreen);
    }

    [Fact]
    public void With_every_game_installed_the_screen_says_so()
    {
        using var app = OpenScreen(app =>
            app.Backend.Campaign.Value.Games.ToList().ForEach(game => app.Phone.Store.Install(game.BundleId))
        );
        Assert.Contains("No games in sight", app.App.ScreenText);
    }

    [Fact]
    public void Live_icons_promote_different_games()
    {
        using var app = new PromoApp();
        var icons = new List<InteractiveIcon> { app.Take<InteractiveIcon>() };
        // Asks for up to 42 more icons, far more than there are games, yet the total must stop at
        // six, one for each game.
        for (var round = 0; round < 6; round++)
        {
            icons.AddRange(app.Service.GetAdsInBulk<InteractiveIcon>(7).OfType<InteractiveIcon>());
            app.App.Run(0.3);
        }

        Assert.Null(app.Service.GetAd(AdUnit.InteractiveIcon, null));
        Assert.Equal((6, 6), (icons.Count, icons.DistinctBy(icon => icon.DisplayedAdInfo.PromotedAppId).Count()));
        // Destroying an icon frees its game, so the next request gets an ad for that same game
        // where it got null before.
        icons[2].Destroy();
        Assert.Equal(
            icons[2].DisplayedAdInfo.PromotedAppId,
            app.Service.GetAd(AdUnit.InteractiveIcon, null)?.DisplayedAdInfo.PromotedAppId
        );
    }

    [Fact]
    public void An_icon_whose_cached_picture_is_damaged_is_downloaded_again_at_the_next_start()
    {
        using var app = new PromoApp();
        var icon = app.Take<InteractiveIcon>();
        var cache = FileUtility.GetGlobalPathToFile("Temp", TargetDirectory.PersistentDataPath);
        var before = Directory.GetFiles(cache, "icon*.gif");
        // Every cached icon is overwritten, so it does not matter which one the ad uses. Showing
        // deletes that file alone; the others stay until they are used.
        foreach (var path in before)
            File.WriteAllText(path, "<html>");
        icon.Show();
        app.App.Run(0.5);
        Assert.False(icon.IsVisible);
        var deleted = Assert.Single(before, static path => !File.Exists(path));

        using var next = app.Restart();
        next.WaitUntil(() => File.Exists(deleted));
    }

    /// <summary>
    /// The area adds what its parent lacks. A parent margin of 0 needs nothing more, while one of
    /// -500 reaches 500 too far and is pulled back by 500. The 50 at the bottom must not be added a
    /// second time.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-500, 500)]
    public void A_safe_area_keeps_clear_of_the_banner_exactly_once(float parentMargin, float expectedMargin)
    {
        using var app = new PromoApp();
        var canvas = UiBuilder.Make<Canvas>();
        var area = UiBuilder.Make<SafeArea>();
        canvas.FixedScale = 0.5f;
        UiInput.SafeArea = (0, 0, 0, 50);
        canvas.Put(UiBuilder.Column(area)).Filling(parentMargin);
        app.App.Step(3);
        Assert.Equal(expectedMargin, area.Margin.Bottom);
    }

    /// <summary>
    /// The caller owns the returned app and disposes it. The two seconds before opening let ads
    /// load, the three after it let icons and film appear.
    /// </summary>
    private static PromoApp OpenScreen(Action<PromoApp>? prepare = null)
    {
        var app = new PromoApp(prepare);
        app.App.Run(2);
        MoreGamesScreen.Open();
        app.App.Run(3);
        return app;
    }
}
