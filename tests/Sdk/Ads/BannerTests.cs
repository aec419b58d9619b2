/*
 * Follows a banner through loading, changing, hiding and making way for a video. The script's Load
 * and Show texts list the states a provider goes through, with numbers for the seconds between
 * them, and Happened collects the resulting show and hide calls in order. A text must be set
 * before the step that uses it. Each test gets its own instance of the class and so its own app.
 */
using Driftrow.Engine;
using Norvella.Advertisements;

namespace Driftrow.Tests.Sdk;

public sealed class BannerTests : IDisposable
{
    private readonly AdsApp app = new(AdsApp.FirstReady, typeof(ScriptedBanner), typeof(ScriptedVideo));

    private List<string> Happened => app.Script.Happened;

    public BannerTests() => app.Script.Show = "WillShow Showing";

    public void Dispose() => app.Dispose();

    [Fact]
    public void It_gets_ready_after_a_failed_load_and_then_changes_every_25_seconds()
    {
        app.Script.Load = "Preparing 0.5 PrepareFailed";
        // Fetching the controller is enough to start the loading; nothing has been shown yet.
        _ = app.Banner;
        app.Run(3);
        Assert.False(app.Banner.IsReady);
        app.Script.Load = "Preparing 0.5 Ready";
        Assert.True(app.RunUntil(() => app.Banner.IsReady));

        var turns = 0;
        app.Banner.Finished += _ => turns++;
        app.Banner.Show();
        // Room for four shows, at about 0, 25, 50 and 75 seconds.
        app.Run(80);
        Assert.Equal(4, turns);
        Assert.Equal(Enumerable.Repeat("show default", 4), Happened);
    }

    [Fact]
    public void Hidden_while_its_ad_is_loading_it_stays_away_until_it_is_asked_for_again()
    {
        app.Script.Load = "Preparing 3 Ready";
        app.Banner.Show();
        app.Run(1);
        app.Banner.Hide();
        // The ad is ready after three seconds, long before this ends, and must not appear.
        app.Run(60);
        Assert.Equal(["hide"], Happened);

        app.Banner.Show();
        app.Run(1);
        app.Banner.Hide();
        app.Banner.Show();
        app.Run(4);
        Assert.Equal(["hide", "show default", "hide", "show default"], Happened);
        // Leaves no entry of its own. The next show has to load again, which takes three of the
        // four seconds that follow.
        app.Banner.Destroy();
        app.Banner.Show();
        app.Run(4);
        Assert.Equal("show default", Happened[4]);
    }

    [Fact]
    public void Where_the_settings_say_so_it_goes_while_nobody_looks()
    {
        // Puts the setting in front of an existing key. If that key were renamed, the replacement
        // would silently do nothing.
        using var other = new AdsApp(
            AdsApp.FirstReady.Replace("\"bannerRefresh", "\"destroyBannersOnFocusLost\":true,\"bannerRefresh"),
            typeof(ScriptedBanner)
        );
        other.Script.Show = "WillShow Showing";
        Assert.True(other.RunUntil(() => other.Banner.IsReady));
        other.Banner.Show();
        var window = (NullWindow)Host.Current.Platform.Window;
        Minimise();
        Assert.Equal(["show default", "hide", "show default"], other.Script.Happened);
        // It goes on changing, and one that the game has hidden stays away.
        other.Run(26);
        other.Banner.Hide();
        Minimise();
        // In order: the change after 25 seconds, the game's own hide, and the hide on minimising.
        // No show follows when the window returns.
        Assert.Equal(["show default", "hide", "hide"], other.Script.Happened[3..]);

        void Minimise()
        {
            foreach (var isMinimised in new[] { true, false })
            {
                window.IsMinimised = isMinimised;
                other.Run(1);
            }
        }
    }

    [Theory]
    [InlineData("", "show default, hide, show RV_Map, show default")]
    [InlineData("before", "show default, hide, hide, show RV_Map")]
    [InlineData("during", "show default, hide, show RV_Map, hide, show default")]
    public void A_video_takes_its_place_for_a_while(string hidden, string expected)
    {
        Assert.True(app.RunUntil(() => app.Banner.IsReady && app.Videos.IsReady));
        app.Banner.Show();
        app.Run(1);
        if (hidden == "before")
            app.Banner.Hide();
        app.Script.Show = "WillShow Showing 5 Finished";
        app.Videos.Show((Action<IRewardedAdResult>?)null, "RV_Map");
        app.Run(2);
        // Banner and video share this text, so it must be set back before the banner returns, or
        // that would play as a five-second show.
        app.Script.Show = "WillShow Showing";
        if (hidden == "during")
            app.Banner.Hide();
        app.Run(5);
        // A banner hidden before the video stays away afterwards, while a hide during the video is
        // still followed by a show at its end.
        Assert.Equal(expected, string.Join(", ", Happened));
        Assert.Empty(app.Errors);
    }
}
