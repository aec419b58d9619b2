/*
 * Translates ad units and stores into the strings used in queries and responses, and picks the
 * click target that fits the store. GetPlatformID is the base: an emulated store therefore also
 * changes GetSupportedClickTargets and ChooseStoreTarget, and GetVendorBundleId when no installer
 * is known. No state is kept here; the settings and the installer are read on each call.
 */
using Driftrow.Engine;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Maps platforms, stores and ad units to the backend's names.</summary>
public static class CrossPromoWaterfallSourceUtils
{
    private const string Android = "android";
    private const string Amazon = "amazon";
    private const string Samsung = "samsung";

    /// <exception cref="ArgumentException">An unknown store is emulated.</exception>
    public static string GetPlatformID()
    {
        var settings = CrossPromoWaterfallSourceConfigNode.Current;
        // Emulation needs both the setting and a development build, so a release build ignores the
        // setting.
        if (settings.emulateTargetStore && Utility.Application.IsDevelopmentBuild)
        {
            return settings.emulatedTargetStore switch
            {
                EmulatedStore.GooglePlay => Android,
                EmulatedStore.AmazonApps => Amazon,
                EmulatedStore.SamsungGalaxy => Samsung,
                var other => throw new ArgumentException($"Could not match store {other}."),
            };
        }

        // Without emulation there are two answers: Amazon's installer gives "amazon", and any
        // other or missing installer gives "android".
        return AppInfo.Installer == StorePackages.Amazon ? Amazon : Android;
    }

    /// <summary>
    /// Distinct removes the repeat: "android" gives android and web, while "amazon" gives android,
    /// amazon and web. Android stays in because ChooseStoreTarget falls back to Google Play.
    /// </summary>
    public static List<string> GetSupportedClickTargets() => [.. new[] { Android, GetPlatformID(), "web" }.Distinct()];

    /// <summary>The package of the store that installed this app.</summary>
    public static string GetVendorBundleId() =>
        string.IsNullOrEmpty(AppInfo.Installer) ? StorePackageOf(GetPlatformID()) : AppInfo.Installer;

    /// <summary>
    /// GetQueueForAdUnit compares these strings exactly, including case, so a changed spelling here
    /// means that the queue is no longer found.
    /// </summary>
    public static string GetAdUnitTypeString(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.EmbeddedSquare => "embedded",
            AdUnit.Banner => "banner",
            AdUnit.Interstitial => "interstitial",
            AdUnit.Rewarded => "rewarded",
            AdUnit.InteractiveIcon => "interactiveIcons",
            _ => "unknown",
        };

    /// <summary>
    /// The first matching queue wins. A null response, a null list or no match gives null, and null
    /// elements are passed over.
    /// </summary>
    public static CrossPromoQueue? GetQueueForAdUnit(CrossPromoWaterfallResponse? response, AdUnit adUnit) =>
        response?.queues?.Find(queue => queue?.adUnit == GetAdUnitTypeString(adUnit));

    public static QueueAsset? GetFromAssets(IEnumerable<QueueAsset?> assets, string format) =>
        assets.FirstOrDefault(asset => string.Equals(asset?.adUnitFormat, format, StringComparison.CurrentCultureIgnoreCase));

    public static Asset CreateFromQueueModel(QueueAsset asset) =>
        new()
        {
            RemoteUri = asset.url,
            AssetInfo = new AssetInfo
            {
                adUnitFormat = asset.adUnitFormat,
                assetId = asset.assetId,
                originalName = asset.originalName,
                size = asset.size,
                isSplitScreen = asset.isSplitScreen,
                isMoreGames = asset.isMoreGames,
            },
        };

    /// <returns>The target for the store that this app came from, else the one for Google Play; null without either.</returns>
    internal static (CrossPromoAndroidTarget Target, string StorePackage)? ChooseStoreTarget(
        CrossPromoClickTarget? targets,
        string logPreamble
    )
    {
        var platform = GetPlatformID();
        var storeTarget = platform switch
        {
            Amazon => targets?.amazonStore,
            Samsung => targets?.samsungStore,
            _ => targets?.googlePlay,
        };
        // The package belongs to the returned target, not to the device: on "amazon" with only a
        // Google Play target, the fallback below returns Google Play's package.
        if (storeTarget != null)
            return (storeTarget, StorePackageOf(platform));
        // On "android" the store target already was the Google Play one, so a null ends here. Only
        // Amazon and Samsung get as far as the fallback.
        if (targets?.googlePlay == null)
            return null;
        Log.Info(
            $"{logPreamble} Source platform is {platform}, but click targets for this platform were not included. "
                + "Defaulting to Google Play Store."
        );
        return (targets.googlePlay, StorePackages.GooglePlay);
    }

    private static string StorePackageOf(string platform) =>
        platform switch
        {
            Amazon => StorePackages.Amazon,
            Samsung => StorePackages.Samsung,
            _ => StorePackages.GooglePlay,
        };
}
