namespace Norvella.CrossPromo;

/// <summary>One promoted game of one queue, as a queue source passes it to an ad unit's controller.</summary>
public struct WaterfallEntry
{
    /// <summary>The bundle id that the installed-app filter tests.</summary>
    public string? internalId;

    /// <summary>The name of the queue.</summary>
    public string targetPlacement;

    /// <summary>The host page of an entry without <see cref="contents"/>.</summary>
    public string? hostAssetUrl;

    /// <summary>The creatives of an entry without <see cref="contents"/>, by asset key.</summary>
    public Dictionary<string, string>? contentAssetsUrl;

    /// <summary>The creative variants, shown in rotation.</summary>
    public List<Content>? contents;
    public string? displayName;
    public string? creationId;
    public string? mediaType;
    public string? appStoreProductPageId;
    public string? appStoreId;
    public string? alternativeClickUrl;
    public string? bundleId;

    /// <summary>The package of the store app.</summary>
    public string? vendorBundleId;
    public bool useDefaultPage;
    public string? storeUrl;
    public string? webUrl;
    public string? utmSource;
    public List<string>? impressionUrls;
    public List<string>? clickUrls;
    public AdUnit adUnit;
    public string? campaignId;
    public string? creativeId;
    public string? creativeName;

    /// <summary>Show the ad even if the game is installed.</summary>
    public bool ignoreWhitelist;
    public string? directClickLink;
    public string? deeplink;
}
