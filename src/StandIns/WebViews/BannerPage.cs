using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

/// <summary>An ad page shown as a banner.</summary>
/// <param name="Body">The page's element tree.</param>
/// <param name="Ad">The banner that holds the page's visibility and receives its clicks.</param>
public sealed record BannerPage(PageElement Body, BannerAd Ad);
