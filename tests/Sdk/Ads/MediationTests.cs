/*
 * Runs the configured ads on a simulated phone and checks what the player and the game get to see.
 * The constructor creates the app and plugs in two views that act as the screen: one keeps the
 * banner in strip, the other closes a full-screen ad once it has been watched. A test sets up the
 * phone first, then touches Core or Ads, lets seconds pass with Run, and finally reads heard,
 * strip or the calls the phone recorded.
 */
using Driftrow.Engine;
using Driftrow.StandIns.Ads;
using Driftrow.StandIns.Consent;
using Norvella;
using Norvella.Advertisements;
using Norvella.Privacy;

namespace Driftrow.Tests.Sdk;

/// <summary>The shipped configuration with the phone's ads.</summary>
public sealed class MediationTests : IDisposable
{
    private const double UntilAdsAreLoaded = 6;

    private readonly PhoneApp app = new(null, typeof(AdvertisementsService));
    private readonly List<string> heard = [];
    private BannerAd? strip;

    public MediationTests()
    {
        app.Phone.Ads.BannerView = banner => strip = banner;
        app.Phone.Ads.FullscreenView = ad => ad.Watched += ad.Close;
    }

    /// <summary>
    /// Looked up at each use and not kept in a field, so that after RestartSdk a test talks to the
    /// services of the present start.
    /// </summary>
    private static IAdvertisementsService Ads => Core.GetService<IAdvertisementsService>()!;

    private static IRewardedController Videos => Ads.GetRewardedController()!;

    private static IBannerController Banner => Ads.GetBannerController()!;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The ad is closed 5.1 or 4.1 seconds after it opens. The first is long enough for the reward,
    /// the second is not, yet both must end with one result and the banner back.
    /// </summary>
    [Theory]
    [InlineData(5, "True")]
    [InlineData(4, "False")]
    public void A_video_hides_the_banner_and_rewards_whoever_watched_it_all(int closedAfter, string isRewarded)
    {
        Ads.AdImpression += paid => heard.Add($"{paid.Mediation} {paid.AdFormat} {paid.Placement} {paid.Revenue > 0}");
        app.Run(UntilAdsAreLoaded);
        Banner.Show();
        app.Run(1);
        Assert.True(strip!.IsShown);
        // Replaces the constructor's view, which would close the ad only when watched. The work is
        // posted, so the check that the banner is gone runs after the call that opened the ad.
        app.Phone.Ads.FullscreenView = ad =>
            MainThread.Post(async () =>
            {
                Assert.False(strip.IsShown);
                await Clock.Delay(TimeSpan.FromSeconds(closedAfter + 0.1));
                ad.Close();
            });

        // Drops impressions the banner has already reported, so that heard holds only what the
        // video causes.
        heard.Clear();
        Videos.Show(result => heard.Add($"{result.WasRewarded}"), "RV_Offline");
        app.Run(8);

        // The impression must come before the result. Its "True" means that revenue was above zero
        // and is independent of the reward.
        Assert.Equal(["AlMAX rewarded RV_Offline True", isRewarded], heard);
        Assert.True(strip.IsShown);
        Assert.Single(app.Calls, c => c.Method == "initializeSdk");
        Assert.Empty(app.Errors);
        Assert.True(Videos.IsReady);
    }

    [Fact]
    public void A_hidden_banner_stays_hidden_though_new_ads_arrive()
    {
        _ = Core.IsInitialized;
        app.Run(UntilAdsAreLoaded);
        Banner.Show();
        app.Run(1);
        Banner.Hide();
        app.Run(100);
        Assert.False(strip!.IsShown);
        // Proves that the 100 seconds did bring new ads; otherwise a banner that simply stopped
        // loading would pass too.
        Assert.True(strip.AdNumber > 2);
        Banner.Show();
        app.Run(1);
        Assert.True(strip.IsShown);
    }

    [Fact]
    public void An_interstitial_that_is_not_there_fails_and_the_next_one_is_shown()
    {
        // Set before Core is touched, so that the very first load already finds no ad.
        app.Phone.Settings.ads.interstitial.fills = false;
        _ = Core.IsInitialized;
        app.Run(UntilAdsAreLoaded);
        var provider = Ads.GetInterstitialController()!.Providers[0];
        provider.StateChanged += state => heard.Add($"{state}");
        // Goes to the provider directly, past the controller, to see its raw states. Only the
        // first three are compared, since more may follow.
        provider.Show("I_COLLECT");
        app.Run(2);
        Assert.Equal(["Preparing", "WillShow", "ShowFailed"], heard.Take(3));

        app.Phone.Settings.ads.interstitial.fills = true;
        // Gives the provider time to load again now that ads can be had.
        app.Run(20);
        heard.Clear();
        Ads.GetInterstitialController()!.Show(result => heard.Add($"shown {result.WasSuccess} {result.WasClicked}"), "I_COLLECT");
        app.Run(7);
        // The state listener from above is still attached and adds its own entries, hence Contains
        // and not an exact list.
        Assert.Contains("shown True False", heard);
    }

    [Fact]
    public void The_mediation_follows_consent_although_the_sdk_has_started_again()
    {
        ConsentDialog? question = null;
        app.Phone.Consent.DialogView = dialog => question = dialog;
        RestartSdk();
        question!.AcceptAll();
        Assert.True(app.RunUntil(() => Videos.IsReady, UntilAdsAreLoaded));
        Assert.True(app.Phone.Ads.HasUserConsent);
        // Subscribed after the restart, on the service now in use. The single entry expected below
        // shows that two starts do not report one impression twice.
        Ads.AdImpression += paid => heard.Add($"{paid.AdFormat}");
        Videos.Show();
        app.Run(1);
        Assert.Equal(["rewarded"], heard);

        // Lets the video end and close before the SDK is taken down again.
        app.Run(6);
        RestartSdk();
        _ = Core.GetService<IConsentService>()!.OpenConsentManagementAsync();
        app.Run(1);
        question.DenyAll();
        app.Run(1);
        Assert.False(app.Phone.Ads.HasUserConsent);
    }

    [Theory]
    [InlineData("friends", true, "vip-video")]
    [InlineData("friends", false, "video")]
    [InlineData("strangers", true, "video")]
    [InlineData("", true, "video")]
    public void Players_whom_an_ad_brought_may_have_units_of_their_own(string source, bool isOn, string unit)
    {
        // The constructor's app has to go before another one runs. The test class is disposed at
        // the end as well, so disposing the app twice must be harmless.
        app.Dispose();
        // FirstReady loses its first character because the object is already open here; the rest
        // of it supplies the last settings and the closing brace. Two segments name the same
        // source, and "never" must lose to the earlier "vip-video".
        using var other = new PhoneApp(
            $$"""
            {"consent":{"consentTypeViewConfigurations":[
               {"consentType":1,"consentViewTypeName":"Norvella.Privacy.Usercentrics.UsercentricsConsentView",
                "askForConsentAutomatically":true},
               {"consentType":2,"consentViewTypeName":"Norvella.Privacy.AdvertisingIdentifierConsentView",
                "askForConsentAutomatically":true}]},
             "AlmaxConfigNode":{"appLovinId":"hush-1234","videoId":"video","bannerId":"banner","enableSegmentationByMediaSource":{{(
                isOn ? "true" : "false"
            )}},
               "segments":[{"mediaSource":"friends","videoId":"vip-video"},{"mediaSource":"friends","videoId":"never"}]},
             {{AdsApp.FirstReady[1..]}}
            """,
            typeof(AdvertisementsService)
        );
        other.Phone.Settings.attribution.mediaSource = source;
        _ = Core.IsInitialized;
        other.Run(UntilAdsAreLoaded);
        Assert.Contains(other.Calls, c => c.Method == "load" && Equals(c.Arguments[1], unit));
        Assert.True(other.Phone.Ads.IsAudienceNetworkUnrestricted);
        Assert.Equal(other.Phone.Attribution.GetAppsFlyerId(), other.Phone.Ads.UserId);
        Assert.DoesNotContain(other.Lines, line => line.Text.Contains("hush", StringComparison.Ordinal));
    }

    /// <summary>
    /// What counts is an answer, not a yes: nothing starts during 180 seconds of silence, but after
    /// a refusal ads load with HasUserConsent false.
    /// </summary>
    [Fact]
    public void No_ad_is_asked_for_before_the_player_answered_however_late()
    {
        ConsentDialog? question = null;
        app.Phone.Consent.DialogView = dialog => question = dialog;
        _ = Core.IsInitialized;
        app.Run(180);
        Assert.DoesNotContain(app.Calls, c => c.Method == "initializeSdk");
        Assert.False(Videos.IsReady);
        Assert.False(Banner.IsReady);

        question!.DenyAll();
        app.Run(UntilAdsAreLoaded);
        Assert.True(Videos.IsReady);
        Assert.True(Banner.IsReady);
        Assert.False(app.Phone.Ads.HasUserConsent);
    }

    private void RestartSdk()
    {
        // The value is dropped; Core is touched so that there is a first start to take down.
        // Initialize is passed as the callback of Deinitialize, so it waits for the teardown, and
        // each phase gets two seconds to settle.
        _ = Core.IsInitialized;
        app.Run(2);
        Core.Deinitialize(static () => Core.Initialize());
        app.Run(2);
    }
}
