/*
 * Holds the settings that the app-open provider and the mobile ads service read through Current,
 * next to values for the build.
 */
namespace Norvella.Advertisements.GoogleMobileAds;

/// <summary>Settings of the mobile ads SDK.</summary>
public sealed class GoogleMobileAdsConfigNode : ConfigNode
{
    public const string ConfigKey = "GoogleMobileAds";
    public const string DefaultNodeFileName = "Google Mobile Ads Config Node";

    /// <summary>Only for the build.</summary>
    public string? adMobAppId = "";
    public string? admobAppOpenAdId = "";

    /// <summary>Only for the build.</summary>
    public bool delayAppMeasurementInit;
    /// <summary>
    /// When this is false, GoogleMobileAdsService sends no test device ids to the SDK.
    /// </summary>
    public bool registerTestDevices;
    public List<string>? testAndroidDevices = [];
    public List<string>? testIosDevices = [];

    public override string Key => ConfigKey;

    /// <summary>
    /// Looks the node up on each read instead of keeping a reference.
    /// </summary>
    internal static GoogleMobileAdsConfigNode Current => Core.Config.GetConfigNode<GoogleMobileAdsConfigNode>(ConfigKey);
}
