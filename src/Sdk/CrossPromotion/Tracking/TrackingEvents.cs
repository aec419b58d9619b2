using Driftrow.Engine;
using Norvella.ApplicationMetadata;

namespace Norvella.CrossPromo;

/// <summary>Fills the placeholders of an ad's tracking URLs and appends the parameters of one display.</summary>
public class TrackingEvents : ITrackingEvents
{
    public const string AssetIdParam = "af_ad_id";
    public const string AssetUnitFormatParam = "af_ad";
    public const string OsVersionKey = "{OS_VERSION}";

    private readonly AdData? adData;
    private readonly List<string>? clickUrlsRaw;
    private readonly List<string>? impressionUrlsRaw;
    private readonly OrderedDictionary<string, string?> additionalAssetParams = [];

    public TrackingEvents(AdData adData)
    {
        this.adData = adData;
        clickUrlsRaw = adData.clickUrlsRaw;
        impressionUrlsRaw = adData.impressionUrlsRaw;
        if (adData.CurrentContent?.VideoAsset is { } video)
            SetAsset(video.AssetInfo?.assetId, video.AssetInfo?.originalName);
    }

    public TrackingEvents(string? assetId, string? assetOriginalName) => SetAsset(assetId, assetOriginalName);

    /// <summary>The URLs are rebuilt on each read, so parameters added later are included.</summary>
    public virtual List<string> Clicks => ProcessUrls(clickUrlsRaw);

    /// <inheritdoc cref="Clicks"/>
    public virtual List<string> Impressions => ProcessUrls(impressionUrlsRaw);

    /// <summary>Drops empty URLs. Placeholders are filled only in URLs that have a query.</summary>
    public virtual List<string> ProcessUrls(List<string>? urls)
    {
        var replacements = BuildReplaceMap();
        var parameters = string.Concat(additionalAssetParams.Select(pair => $"&{Escape(pair.Key)}={Escape(pair.Value)}"));
        return
        [
            .. (urls ?? [])
                .Where(url => !string.IsNullOrEmpty(url))
                .Select(url => (url.Contains('?') ? Fill(url, replacements) : url + "?") + parameters),
        ];
    }

    public virtual void AddParameter(string key, string? value) => additionalAssetParams[key] = value;

    protected virtual Dictionary<string, string?> BuildReplaceMap() =>
        new()
        {
            ["{SOURCE_APP_ID}"] = Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier,
            ["{CAMPAIGN_ID}"] = adData?.campaignId,
            ["{CREATIVE_ID}"] = adData?.creativeId,
            ["{DEVICE_MODEL}"] = AppInfo.DeviceModel,
            ["{REGION}"] = SystemLocaleProvider.RegionInfo.TwoLetterISORegionName,
            ["{CREATIVE_NAME}"] = adData?.creativeName,
        };

    /// <summary>Replaces placeholders with escaped values; a "#" in the operating system's name would otherwise truncate the URL.</summary>
    private static string Fill(string url, Dictionary<string, string?> replacements) =>
        replacements.Aggregate(url, (text, pair) => text.Replace(pair.Key, Escape(pair.Value), StringComparison.Ordinal));

    private static string Escape(string? text) => Uri.EscapeDataString(text ?? "");

    private void SetAsset(string? assetId, string? originalName)
    {
        additionalAssetParams[AssetIdParam] = assetId;
        additionalAssetParams[AssetUnitFormatParam] = originalName;
    }
}
