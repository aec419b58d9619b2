/*
 * Shows full-screen ads with a rewarded countdown, so "hidden" carries true if the ad was watched.
 */
using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

internal sealed class WebViewRewarded(WebViewHost host) : FullscreenWebView(host)
{
    public void ShowRewarded(string adId, string? pagePath, string? replacements) => Show(adId, pagePath, replacements);

    protected override FullscreenAd StartCountdown() => new(isRewarded: true);
}
