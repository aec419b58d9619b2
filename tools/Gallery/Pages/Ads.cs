using Driftrow.Content.Interface;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.StandIns.Ads;

namespace Driftrow.Gallery.Pages;

/// <summary>The test ads above the game, as players meet them.</summary>
public static class Ads
{
    public static void Video() => Show(isRewarded: true);

    public static void Interstitial() => Show(isRewarded: false);

    public static void Banner()
    {
        Scenes.Load(SceneCatalog.First);
        var strip = TestBanner.Build();
        Scenes.Keep(strip.Object);
        strip.Present(isShown: true, number: 1);
    }

    /// <summary>The short warning before an ad.</summary>
    public static void Break() => Screens.Open(static () => AdCountdown.DoCountdown(8, null));

    private static void Show(bool isRewarded)
    {
        Scenes.Load(SceneCatalog.First);
        AdView.Show(new FullscreenAd(isRewarded));
    }
}
