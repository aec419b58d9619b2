/*
 * Shows the More Games page through the base class without a countdown, so no timer ends it and
 * "hidden" carries false.
 */
using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

internal sealed class WebViewMoreGames(WebViewHost host) : FullscreenWebView(host)
{
    public void ShowMoreGames(string adId, string? pagePath, string? replacements) => Show(adId, pagePath, replacements);

    protected override FullscreenAd? StartCountdown() => null;

    /// <summary>
    /// Replaces the base shape, leaving out the tracking addresses.
    /// </summary>
    protected override object DescribeClick(PageLink link) => new { type = "click", platformId = link.GameId };

    protected override object DescribeImpressions(List<PageLink> games) =>
        new { type = "impression", platformIds = games.Select(static game => game.GameId) };
}
