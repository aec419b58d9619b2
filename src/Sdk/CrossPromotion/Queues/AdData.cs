/*
 * Holds a promoted game's store, tracking and creative data, built from a waterfall entry by
 * FromWaterfallEntry. ContentIndex picks the current content, and the asset URLs, readiness flags
 * and tracking URLs are computed from it on each read, so they change when RotateContent moves on.
 * AdQueue reads them to decide whether the game can be shown or needs downloads, and rotates the
 * content when it advances. AssetsDownloadManager reports finished files through SetLocalPath,
 * which makes the readiness flags true.
 */
namespace Norvella.CrossPromo;

/// <summary>One promoted game in one queue. The computed properties refer to its current content.</summary>
public sealed class AdData
{
    public const string AssetIdParam = TrackingEvents.AssetIdParam;
    public const string AssetUnitFormatParam = TrackingEvents.AssetUnitFormatParam;

    private readonly HashSet<Content> rejectedContents = [];

    public string? internalIdentifier;
    public string? name;
    public List<Content> contents = [];
    public string? creationId;
    public string? mediaType;
    public string? appStoreProductPageId;
    public string? alternativeClickUrl;
    public string? bundleId;
    public string? vendorBundleId;
    public string? appStoreId;
    public bool useDefaultPage;
    public string? storeUrl;
    public string? webUrl;
    public string? utmSource;
    public AdUnit adUnit;
    public string? campaignId;
    public string? creativeId;
    public string? creativeName;
    public bool ignoreWhitelist;
    public string? deeplink;
    public string? directClickLink;
    public List<string>? impressionUrlsRaw;
    public List<string>? clickUrlsRaw;

    public int ContentIndex { get; private set; }

    /// <summary>
    /// Null when there are no contents. Both asset URLs are then null too, so the game counts as
    /// downloaded, and AdQueue skips it only if a page or video is required.
    /// </summary>
    public Content? CurrentContent => ContentIndex < contents.Count ? contents[ContentIndex] : null;

    internal bool IsContentRejected => CurrentContent is { } content && rejectedContents.Contains(content);

    public string? remoteHostAssetUrl => CurrentContent?.HtmlAsset?.RemoteUri;

    public string? localHostAssetUrl => CurrentContent?.HtmlAsset?.LocalUri;

    public string? remoteContentAssetUrl => CurrentContent?.VideoAsset?.RemoteUri;

    public string? localContentAssetUrl => CurrentContent?.VideoAsset?.LocalUri;

    /// <summary>Whether the page is downloaded or there is none to download.</summary>
    public bool HostAssetReady => string.IsNullOrEmpty(remoteHostAssetUrl) || !string.IsNullOrEmpty(localHostAssetUrl);

    /// <summary>Whether the video is downloaded or there is none to download.</summary>
    public bool ContentAssetReady => string.IsNullOrEmpty(remoteContentAssetUrl) || !string.IsNullOrEmpty(localContentAssetUrl);

    public bool IsSplit => CurrentContent?.IsSplitAd == true;

    public bool IsMoreGames => CurrentContent?.IsMoreGames == true;

    /// <summary>
    /// Starts with an ampersand, so the tracking URLs need a query already. With assetId 7, the
    /// suffix begins with the asset ID parameter, "=7" and another ampersand.
    /// </summary>
    public string AdditionalAssetParams =>
        CurrentContent?.VideoAsset?.AssetInfo is { } info
            ? $"&{AssetIdParam}={info.assetId}&{AssetUnitFormatParam}={info.originalName}"
            : "";

    public List<string>? ClickUrls => WithAssetParams(clickUrlsRaw);

    public List<string>? ImpressionUrls => WithAssetParams(impressionUrlsRaw);

    public List<string>? clickUrls => ClickUrls;

    public List<string>? impressionUrls => ImpressionUrls;

    /// <summary>
    /// Null or empty vendorBundleId falls back to the Google Play package. The URL lists are
    /// assigned without copying.
    /// </summary>
    public static AdData FromWaterfallEntry(WaterfallEntry entry) =>
        new()
        {
            internalIdentifier = entry.internalId,
            name = entry.displayName,
            contents = ContentsOf(entry),
            creationId = entry.creationId,
            mediaType = entry.mediaType,
            appStoreProductPageId = entry.appStoreProductPageId,
            alternativeClickUrl = entry.alternativeClickUrl,
            bundleId = entry.bundleId,
            vendorBundleId = string.IsNullOrEmpty(entry.vendorBundleId) ? StorePackages.GooglePlay : entry.vendorBundleId,
            appStoreId = entry.appStoreId,
            useDefaultPage = entry.useDefaultPage,
            storeUrl = entry.storeUrl,
            webUrl = entry.webUrl,
            utmSource = entry.utmSource,
            adUnit = entry.adUnit,
            campaignId = entry.campaignId,
            creativeId = entry.creativeId,
            creativeName = entry.creativeName,
            ignoreWhitelist = entry.ignoreWhitelist,
            deeplink = entry.deeplink,
            directClickLink = entry.directClickLink,
            impressionUrlsRaw = entry.impressionUrls,
            clickUrlsRaw = entry.clickUrls,
        };

    public void RotateContent()
    {
        // At most one full turn: with three contents at index 2, the next is (2 + 1) % 3 = 0, or 1
        // if 0 is rejected. If all are rejected, the index ends where it began and
        // IsContentRejected stays true, so AdQueue skips the game. An empty list never reaches the
        // modulo.
        for (var left = contents.Count; left > 0; left--)
        {
            ContentIndex = (ContentIndex + 1) % contents.Count;
            if (!IsContentRejected)
                return;
        }
    }

    /// <summary>
    /// Excludes the current content for the rest of the run, after the web view failed to show it. A failed show advances neither the queue
    /// nor the pattern, so the content would otherwise fail every later show of its unit.
    /// </summary>
    internal void RejectCurrentContent()
    {
        if (CurrentContent is not { } content)
            return;
        // Must precede the rotation, which would otherwise stop again at a sole content.
        rejectedContents.Add(content);
        RotateContent();
    }

    /// <summary>Sets the local path on all assets with this URL; the current content may have changed since the request.</summary>
    internal void SetLocalPath(string remoteUrl, string path)
    {
        foreach (var asset in contents.SelectMany(content => new[] { content.HtmlAsset, content.VideoAsset }))
        {
            if (asset?.RemoteUri == remoteUrl)
                asset.LocalUri = path;
        }
    }

    private static List<Content> ContentsOf(WaterfallEntry entry)
    {
        // A filled contents list wins over the single-asset fields. With neither, the game gets an
        // empty list.
        if (entry.contents is { Count: > 0 } || entry.contentAssetsUrl == null)
            return entry.contents ?? [];
        // A missing video key leaves RemoteUri null, which ContentAssetReady treats as nothing to
        // download.
        var video = new Asset { RemoteUri = entry.contentAssetsUrl.GetValueOrDefault(Content.VideoAssetKey) };
        return [new Content(new Asset { RemoteUri = entry.hostAssetUrl }, video)];
    }

    /// <summary>
    /// Builds a new list when there is a suffix; otherwise returns the raw list itself, so changing
    /// the result would change the game. Null stays null.
    /// </summary>
    private List<string>? WithAssetParams(List<string>? urls) =>
        AdditionalAssetParams is { Length: > 0 } suffix ? urls?.ConvertAll(url => url + suffix) : urls;
}
