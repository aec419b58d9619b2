/*
 * Shows full-screen ads with an unrewarded countdown, so the base class sends "hidden" with false
 * even after watching.
 */
using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

internal sealed class WebViewInterstitial(WebViewHost host) : FullscreenWebView(host)
{
    public void ShowInterstitial(string adId, string? pagePath, string? replacements) => Show(adId, pagePath, replacements);

    protected override FullscreenAd StartCountdown() => new(isRewarded: false);
}
