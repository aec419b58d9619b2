/*
 * Names the file kinds that a QueueAsset's adUnitFormat can hold. Interstitial and rewarded ads
 * each have an HTML and a video format, and appending LandscapeSuffix gives the landscape name:
 * InterstitialVideo becomes "videoInterstitialFormatLandscape". The strings are the backend's, so
 * they must match it exactly.
 */
namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>The backend's names for kinds of creative file.</summary>
public static class CreativeFormats
{
    public const string Embedded = "hdEmbeddedFormat";
    public const string HdBanner = "hdBannerFormat";
    public const string SdBanner = "sdBannerFormat";
    public const string InterstitialHtml = "htmlInterstitialFormat";
    public const string InterstitialVideo = "videoInterstitialFormat";
    public const string RewardedHtml = "htmlRewardedFormat";
    public const string RewardedVideo = "videoRewardedFormat";
    public const string GifIcon = "gifInteractiveIconFormat";
    public const string BigIcon = "bigInteractiveIconsFormat";
    public const string SmallIcon = "smallInteractiveIconsFormat";

    /// <summary>Appended to an interstitial or rewarded format.</summary>
    public const string LandscapeSuffix = "Landscape";
}
