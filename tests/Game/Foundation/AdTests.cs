/*
 * Tests when ads may be shown and what their callers are told, with FakeSdk in place of the real
 * services. A test calls StartAds to bring the ad side up with chosen remote values, sets
 * Manager.timeInGame instead of waiting, and ends the fake ads by hand. Callbacks write their
 * answers into a shared list, so both their number and their order can be compared.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using static SDKManager;

namespace Driftrow.Tests.Foundation;

[ExpectsError("from remote config")]
public sealed class AdTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the app exists when FakeSdk begins.
    /// </summary>
    private readonly HeadlessApp app = new();
    private readonly List<string> told = [];

    public AdTests()
    {
        FakeSdk.Begin();
        app.Step();
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void Interstitials_wait_for_the_player_to_settle_and_keep_their_distance()
    {
        StartAds();
        // No remote values were given, so the default start applies: 39 seconds are too early and
        // 40 are enough.
        Manager.timeInGame = 39;
        Assert.False(Ads.IsInterstitialAvailable("I_COLLECT"));
        Manager.timeInGame = 40;
        Ads.ShowInterstitial("I_COLLECT", shown => told.Add($"{shown}"));
        Assert.Equal("I_COLLECT", FakeSdk.Ads.Interstitial.Placement);
        // An ad that failed does not start the waiting time, so the next one is available at once.
        FakeSdk.Ads.Interstitial.End(wasSuccess: false);
        Assert.True(Ads.IsInterstitialAvailable(""));
        Ads.ShowInterstitial("I_COLLECT", shown => told.Add($"{shown}"));
        FakeSdk.Ads.Interstitial.End(wasSuccess: true);
        app.Run(29);
        // Refused, since 29 of the 30 seconds since the last successful ad have passed. The caller
        // is told False without an ad being shown.
        Ads.ShowInterstitial("I_COLLECT", shown => told.Add($"{shown}"));
        // Frames add up to thirty seconds with a little rounding.
        app.Run(1);
        app.Step();
        Assert.True(Ads.IsInterstitialAvailable(""));
        Assert.Equal(["False", "True", "False"], told);
        // Three requests were made, but only the one that ended well counts.
        Assert.Equal(1, Ads.totalAdsWatched);

        // Blocking stops interstitials only; videos the player asks for stay available.
        Manager.BlockAds();
        Assert.False(Ads.IsInterstitialAvailable(""));
        Assert.True(Ads.IsRewardedVideoAvailable(""));
    }

    [Theory]
    [InlineData("-1")]
    [InlineData("-2147483648")]
    [InlineData("NaN")]
    [ExpectsError("broken ad")]
    [ExpectsError("as int")]
    public void Neither_a_strange_pace_nor_a_broken_ad_interrupts_who_asks_for_an_interstitial(string number)
    {
        // With any of these numbers an interstitial must still come at 100 seconds.
        StartAds(("INTERSTITIAL_AD_TIME_INTERVAL", number), ("AD_FREQUENCY_INTERVAL", number), ("TIME_TO_FIRST_INTERSTITIAL", number));
        Manager.timeInGame = 100;
        Ads.ShowInterstitial("I_COLLECT");
        Assert.True(FakeSdk.Ads.Interstitial.IsShowing);
        FakeSdk.Ads.Interstitial.End(wasSuccess: false);
        // Nothing is asserted after this: the test passes if the broken ad's exception does not
        // reach the caller.
        FakeSdk.Ads.Interstitial.IsBroken = true;
        Ads.ShowInterstitial("I_COLLECT");
    }

    [Theory]
    [InlineData("true", false)]
    [InlineData("false", true)]
    [ExpectsError("broken screen")]
    public void A_video_rewards_first_and_then_holds_interstitials_back(string resets, bool isAvailable)
    {
        StartAds(("RV_RESET_INT_QUEUE", resets));
        Manager.timeInGame = 100;
        // Four ads were watched before, so the callback still sees 4 and the event afterwards says
        // 5. That shows the reward comes before the counting, and that the exception thrown by the
        // callback does not prevent it.
        Ads.totalAdsWatched = 4;
        Ads.ShowRewardedVideo(
            "RV_Offline",
            rewarded =>
            {
                told.Add($"{rewarded} {Ads.totalAdsWatched}");
                throw new InvalidOperationException("broken screen");
            }
        );
        FakeSdk.Ads.Rewarded.End(wasRewarded: true);

        Assert.Equal(["True 4"], told);
        Assert.Equal(isAvailable, Ads.IsInterstitialAvailable(""));
        Assert.Contains("Ads_Watched_5", FakeSdk.Analytics.Events.Select(e => e.Name));
        // Without a video ready the caller is told False at once and needn't wait for an ad to
        // end.
        FakeSdk.Ads.Rewarded.IsReady = false;
        Ads.ShowRewardedVideo("RV_Offline", rewarded => told.Add($"{rewarded}"));
        Assert.Equal("False", told[^1]);
    }

    /// <summary>
    /// Ads are held back only if REVIEW_MODE names the running version. A missing last part counts
    /// as zero, so 1.4 equals 1.4.0, and text that is no version matches nothing.
    /// </summary>
    [Theory]
    [InlineData("1.4.0", true)]
    [InlineData("1.4", true)]
    [InlineData("1.4.1", false)]
    [InlineData("soon", false)]
    [InlineData("", false)]
    public void A_build_under_review_shows_no_ads(string reviewed, bool isReviewed)
    {
        StartAds(("REVIEW_MODE", reviewed));

        Assert.Equal("1.4.0", AppInfo.Version);
        Assert.Equal(isReviewed, Manager.reviewMode);
        Assert.Equal(!isReviewed, Ads.IsRewardedVideoAvailable(""));
        Assert.Equal(!isReviewed, FakeSdk.Ads.Banner.IsShowing);
    }

    [Fact]
    public void The_banner_comes_when_it_is_ready_and_is_listened_to_once()
    {
        FakeSdk.Ads.Banner.IsReady = false;
        StartAds();
        Ads.showBanner();
        // StartAds has asked for the banner already, so the second request must not add another
        // listener.
        Assert.Equal((1, false), (FakeSdk.Ads.Banner.Listeners, FakeSdk.Ads.Banner.IsShowing));
        FakeSdk.Ads.Banner.GetReady();
        Assert.True(FakeSdk.Ads.Banner.IsShowing);
        Manager.BlockAds();
        // The listener may still be called after blocking, and must not bring the banner back
        // then.
        FakeSdk.Ads.Banner.GetReady();
        Assert.False(FakeSdk.Ads.Banner.IsShowing);
    }

    [Fact]
    public void Of_three_good_moments_one_brings_an_interstitial()
    {
        StartAds(("AD_FREQUENCY_INTERVAL", "3"));
        Manager.timeInGame = 100;

        // The first two moments are passed over and the third is good. The fourth stays good
        // because no ad was shown in between. The question asked by StartAds does not count, or
        // the second would be good already.
        Assert.Equal([false, false, true, true], Enumerable.Range(0, 4).Select(_ => Ads.IsInterstitialAvailable("")));
    }

    [Fact]
    [ExpectsError("Failed to log event")]
    public void Without_services_there_are_no_ads_and_the_time_in_game_counts_on()
    {
        using var bare = new HeadlessApp();
        FakeSdk.Begin(typeof(FakeAnalytics));
        Ads.ShowRewardedVideo("RV_Offline", rewarded => told.Add($"{rewarded}"));
        Ads.ShowInterstitial("I_COLLECT", shown => told.Add($"{shown}"));
        Ads.hideBanner();
        // Three and a half seconds are stored as 4, so a second counts once it has begun.
        bare.Run(3.5);

        Assert.Equal(["False", "False"], told);
        Assert.Equal(4, Preferences.GetInt("TIME_IN_GAME"));
        // A failing service must cost only a logged error, not an exception in the code that logs
        // an event.
        FakeSdk.Analytics.IsBroken = true;
        Analytics.LogEvent("anything");
    }

    /// <summary>The first question starts the ad side, which waits for values.</summary>
    private void StartAds(params (string Key, string Value)[] values)
    {
        // The order matters: the ad side must exist before the values arrive, and the frame after
        // that lets them take effect before the test goes on. Called without values, it still lets
        // an empty set arrive, which leaves the defaults.
        Ads.IsInterstitialAvailable("");
        FakeSdk.RemoteValues.Arrive(values);
        app.Step();
    }
}
