/*
 * Checks that callers of rewarded videos get their answers when Core.Deinitialize comes before,
 * during or after their request, and that a restart replaces the banner. The video tests collect
 * the answers in a list and run on for 12 seconds after the stop, so a late or doubled answer
 * would show up. The patterns "m" and "c" put the same case to the mediation and to cross
 * promotion.
 */
using Driftrow.StandIns.Ads;
using Norvella;

namespace Driftrow.Tests.Promo;

/// <summary>A stop of the SDK while the app waits for the ad service. Quitting stops it in the same way.</summary>
[ExpectsError("No Cross-Promotion service found", "No cross promo service")]
public sealed class SdkStopTests
{
    [Fact]
    public void Whoever_waits_for_an_ad_hears_false()
    {
        using var app = new PromoApp();
        var answers = new List<bool>();
        app.Videos.Prepare(answers.Add);
        app.Videos.Show(result => answers.Add(result.WasSuccess));
        app.App.Step(3);
        // Both calls must still be open here, or the two false answers could stem from before the
        // stop.
        Assert.Empty(answers);
        Core.Deinitialize();
        app.App.Run(12);
        Assert.Equal([false, false], answers);
    }

    [Theory]
    [InlineData("m")]
    [InlineData("c")]
    public void A_show_after_the_stop_fails_although_an_ad_was_ready(string pattern)
    {
        using var app = new PromoApp(app => app.SetPattern("rewarded", pattern));
        app.WaitUntil(() => app.Videos.IsReady);
        // Fetched while the SDK runs, like a reference that a game still holds after the stop.
        var videos = app.Videos;
        Core.Deinitialize();
        app.App.Run(1);
        var answers = new List<bool>();
        videos.Show(result => answers.Add(result.WasSuccess));
        app.App.Run(12);
        Assert.Equal([false], answers);
    }

    [Theory]
    [InlineData("m")]
    [InlineData("c")]
    public void A_restart_removes_the_banner_and_brings_a_new_one(string pattern)
    {
        BannerAd? strip = null;
        using var app = new PromoApp(
            app =>
            {
                app.SetPattern("banner", pattern);
                var view = app.Phone.Ads.BannerView;
                // Wraps the existing view, which still draws the banner, and notes the last one
                // shown.
                app.Phone.Ads.BannerView = banner => view(strip = banner);
            },
            withGame: true
        );
        SDKManager.Manager.CheckInitialized();
        app.WaitUntil(IsVisible);
        app.App.Run(1);
        Core.Deinitialize(static () => Core.Initialize());
        // The old banner has to be seen gone first. Without this step the next wait could be
        // satisfied by the banner from before the restart.
        app.WaitUntil(() => !IsVisible());
        app.WaitUntil(IsVisible);

        bool IsVisible() => strip is { IsShown: true } || app.Phone.WebViews.Banner is { Ad.IsShown: true };
    }

    [Theory]
    [InlineData("m", 2, false)]
    [InlineData("m", 8, true)]
    [InlineData("c", 2, false)]
    public void A_video_on_the_screen_is_answered_once_and_keeps_an_earned_reward(string pattern, int watchedSeconds, bool isRewarded)
    {
        FullscreenAd? video = null;
        using var app = new PromoApp(app =>
        {
            app.SetPattern("rewarded", pattern);
            // Replaces the view with one that only notes the ad, so the video stays open until the
            // test closes it.
            app.Phone.Ads.FullscreenView = ad => video = ad;
        });
        app.WaitUntil(() => app.Videos.IsReady);
        var answers = new List<bool>();
        var videos = app.Videos;
        videos.Show(
            result =>
            {
                answers.Add(result.WasRewarded);
                // Another one, requested while the SDK stops, only fails.
                videos.Show(other => answers.Add(other.WasRewarded));
            },
            "test"
        );
        app.App.Run(watchedSeconds);
        Assert.Empty(answers);
        Core.Deinitialize();
        app.App.Run(1);
        // Only one of the two exists for a given pattern, and the other call is skipped on null.
        // Closing after the stop must not bring another answer.
        video?.Close();
        app.Phone.WebViews.Fullscreen?.Close();
        app.App.Run(12);
        // Eight watched seconds earn the reward and two do not. The second answer belongs to the
        // inner request, which fails in each case.
        Assert.Equal([isRewarded, false], answers);
    }
}
