/*
 * Listens to the mediation SDK's ad events and passes each ad's placement and revenue to
 * SendAdEvent. Interstitials and rewarded ads count when displayed, banners when loaded.
 */
using Norvella.Advertisements.AlMax;

/// <summary>Reports every ad shown by the mediation SDK to the rewards platform.</summary>
public sealed class VXAdTrackerAL : AdReporter
{
    public override void Init()
    {
        // Each handler is removed before it is added, so a repeated Init does not report an ad
        // twice.
        AlMaxSdk.Interstitial.Displayed -= OnInterstitialDisplayed;
        AlMaxSdk.Interstitial.Displayed += OnInterstitialDisplayed;
        AlMaxSdk.Rewarded.Displayed -= OnRewardedDisplayed;
        AlMaxSdk.Rewarded.Displayed += OnRewardedDisplayed;
        AlMaxSdk.Banner.Loaded -= OnBannerLoaded;
        AlMaxSdk.Banner.Loaded += OnBannerLoaded;
    }

    private void OnInterstitialDisplayed(string unitId, AlMaxAdInfo? info) => Track("Intestitial", "INT", info);

    private void OnRewardedDisplayed(string unitId, AlMaxAdInfo? info) => Track("Rewarded", "RV", info);

    private void OnBannerLoaded(string unitId, AlMaxAdInfo? info) => Track("Banner", "BANNER", info);

    private void Track(string format, string type, AlMaxAdInfo? info)
    {
        EngineLog.Detail($"Tracked {format} Revenue: \n{info}");
        // An ad without info is still reported, with an empty placement and zero revenue.
        SendAdEvent(type, info?.Placement ?? "", info?.Revenue ?? 0);
    }
}
