using Driftrow.Content.Interface;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.StandIns.Ads;
using Norvella.Advertisements;
using Norvella.Advertisements.AlMax;
using Norvella.Advertisements.GoogleMobileAds;

namespace Driftrow.Gallery.Pages;

/// <summary>The test ads, shown over the game.</summary>
public static class Ads
{
    public const double Seconds = 3.5;

    public static void Video() => Show(isRewarded: true);

    public static void Interstitial() => Show(isRewarded: false);

    public static void Banner()
    {
        Scenes.Load(SceneCatalog.First);
        var strip = TestBanner.Build();
        Scenes.KeepAcrossScenes(strip.Object);
        strip.Present(isShown: true, number: 1);
    }

    /// <summary>The short warning before an ad.</summary>
    public static void Break() => Screens.Open(static () => AdCountdown.DoCountdown(8, null));

    /// <summary>An app-open ad from the mediation, loaded and shown by its provider.</summary>
    public static void AppOpenMediation() => ShowWhenReady(new AlmaxAppOpenProvider());

    /// <summary>An app-open ad loaded directly from the mobile ads SDK.</summary>
    public static void AppOpenDirect() => ShowWhenReady(new GoogleAppOpenAdsProvider());

    public static void MediationDebugger() => Screens.Open(AlMaxSdk.ShowMediationDebugger);

    private static void ShowWhenReady(IAdUnitProvider<IAppOpenAdResult> provider)
    {
        const string Placement = "appOpen";
        Scenes.Load(SceneCatalog.First);
        provider.StateChanged += state =>
        {
            if (state == AdState.Ready)
                provider.Show(Placement);
        };
        provider.Initialize();
        provider.Prepare(Placement);
    }

    private static void Show(bool isRewarded)
    {
        Scenes.Load(SceneCatalog.First);
        AdView.Show(new FullscreenAd(isRewarded));
    }
}
