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

    private static IAdvertisementsService Ads => Core.GetService<IAdvertisementsService>()!;

    private static IRewardedController Videos => Ads.GetRewardedController()!;

    private static IBannerController Banner => Ads.GetBannerController()!;

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(5, "True")]
    [InlineData(4, "False")]
    public void AVideoHidesTheBannerAndRewardsWhoeverWatchedItAll(int closedAfter, string isRewarded)
    {
        Ads.AdImpression += paid => heard.Add($"{paid.Mediation} {paid.AdFormat} {paid.Placement} {paid.Revenue > 0}");
        app.Run(UntilAdsAreLoaded);
        Banner.Show();
        app.Run(1);
        Assert.True(strip!.IsShown);
        app.Phone.Ads.FullscreenView = ad => MainThread.Post(async () =>
        {
            Assert.False(strip.IsShown);
            await Clock.Delay(TimeSpan.FromSeconds(closedAfter + 0.1));
            ad.Close();
        });

        heard.Clear();
        Videos.Show(result => heard.Add($"{result.WasRewarded}"), "RV_Offline");
        app.Run(8);

        Assert.Equal(["AlMAX rewarded RV_Offline True", isRewarded], heard);
        Assert.True(strip.IsShown);
        Assert.Single(app.Calls, c => c.Method == "initializeSdk");
        Assert.Empty(app.Errors);
        Assert.True(Videos.IsReady);
    }

    [Fact]
    public void NoAdIsAskedForBeforeThePlayerAnsweredHoweverLate()
    {
        ConsentDialog? question = null;
        app.Phone.Consent.Dialog = dialog => question = dialog;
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
}
