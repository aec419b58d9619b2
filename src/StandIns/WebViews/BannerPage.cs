using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

/// <summary>A page in the banner strip.</summary>
/// <param name="Body">What to draw.</param>
/// <param name="Strip">Tells when it is to be seen, and takes its clicks.</param>
public sealed record BannerPage(PageElement Body, BannerAd Strip);
