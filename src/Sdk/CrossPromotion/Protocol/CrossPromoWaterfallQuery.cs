/*
 * Carries the app, device and locale data of a request. Create reads the screen size, platform and
 * region at the moment of the call. It leaves queueName, osVersion, deviceMemory and userAgent at
 * their defaults, so a caller that needs them must set them afterwards.
 */
using Driftrow.Engine;
using Norvella.ApplicationMetadata;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>The body of a request for a queue or for the More Games catalogue.</summary>
public sealed class CrossPromoWaterfallQuery
{
    public string? productId;
    public string? queueName;
    public string? idfa = "";
    public string? idfv;
    /// <summary>
    /// Create puts the same advertising id here and in idfa, whatever the platform.
    /// </summary>
    public string? gaid;
    public string? userCountry;
    /// <summary>
    /// Create fills this with the same two-letter code as userCountry, for example "DE" in both.
    /// </summary>
    public string? userRegion;
    public CrossPromoScreenResolution? resolution;
    public string? osType;
    public string? osVersion;
    public int deviceMemory;
    public string? userAgent;
    public List<string>? supportedClickTargets;
    public List<string>? adUnits;
    public string? deviceModel;

    /// <summary>Creates a query with the app and device fields that both routes need.</summary>
    internal static CrossPromoWaterfallQuery Create(string? appId, string advertisingId, string? idfv, List<string> adUnits) =>
        new()
        {
            productId = appId,
            idfa = advertisingId,
            idfv = idfv,
            gaid = advertisingId,
            userCountry = SystemLocaleProvider.RegionInfo.TwoLetterISORegionName,
            userRegion = SystemLocaleProvider.RegionInfo.TwoLetterISORegionName,
            resolution = CrossPromoScreenResolution.Current,
            osType = CrossPromoWaterfallSourceUtils.GetPlatformID(),
            supportedClickTargets = CrossPromoWaterfallSourceUtils.GetSupportedClickTargets(),
            adUnits = adUnits,
            deviceModel = AppInfo.DeviceModel,
        };
}
