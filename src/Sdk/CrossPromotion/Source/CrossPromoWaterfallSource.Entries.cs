/*
 * Turns one queue item into a WaterfallEntry for one ad unit, or rejects it.
 * ConvertToWaterfallEntry checks in a fixed order that the item exists, that its contents are
 * valid, that its analytics are complete and that a store target is found, and only then fills the
 * entry. Most rejections return null, but incomplete analytics throw, so a caller that loops over
 * a queue has to catch per item to keep the others.
 */
namespace Norvella.CrossPromo.WaterfallSource;

// Turning the backend's items into queue entries.
public sealed partial class CrossPromoWaterfallSource
{
    /// <summary>
    /// Falls back to the current config node while configNode is null, as it is before Initialize
    /// and after Deinitialize.
    /// </summary>
    private string? BannerContainer => (configNode ?? CrossPromoWaterfallSourceConfigNode.Current).bannerHtmlContainer;

    /// <returns>Null when the item cannot be shown; the reason has been logged.</returns>
    /// <exception cref="FormatException">The item's analytics are incomplete.</exception>
    public WaterfallEntry? ConvertToWaterfallEntry(QueueItem? item, AdUnit adUnit, string? campaignId, string queueName)
    {
        if (item == null)
        {
            Log.Warning($"{LogPreamble} Malformed ad during processing. Queue returned missing element.");
            return null;
        }

        if (BuildValidContents(item, adUnit) is not { } contents)
            return null;
        // Analytics may be absent altogether: null matches neither pattern, and the entry gets
        // empty URL lists. Once present, both lists are required, so onClick with a null
        // onImpression throws.
        if (item.analytics is { onClick: null } or { onImpression: null })
            throw new FormatException("The analytics need both onClick and onImpression.");
        if (CrossPromoWaterfallSourceUtils.ChooseStoreTarget(item.clickTargets, LogPreamble) is not var (target, storePackage))
        {
            Log.Error($"{LogPreamble} There is missing a click target. The entry will be skipped! {Describe(item)}");
            return null;
        }

        // Clicks are split by openInForeground. With a (false), b (true) and c (true), clickUrls
        // becomes [a], directClickLink becomes b, and c is not used, because Find stops at the
        // first match.
        var clicks = item.analytics?.onClick ?? [];
        return new WaterfallEntry
        {
            internalId = target.bundleId,
            targetPlacement = queueName,
            contents = contents,
            displayName = item.productName,
            creationId = adUnit == AdUnit.Banner ? BannerContainer : null,
            mediaType = "app",
            appStoreProductPageId = item.clickTargets?.appStore?.productPageId,
            bundleId = target.bundleId,
            vendorBundleId = storePackage,
            useDefaultPage = target.useDefaultPage,
            storeUrl = target.url,
            webUrl = item.clickTargets?.web?.url,
            utmSource = string.IsNullOrEmpty(target.utmSource) ? DefaultUtm : target.utmSource,
            impressionUrls = UrlsOf(item.analytics?.onImpression),
            clickUrls = UrlsOf(clicks.Where(click => click is { openInForeground: false })),
            adUnit = adUnit,
            campaignId = campaignId,
            creativeId = item.creativeId,
            creativeName = item.creativeName,
            ignoreWhitelist = target.ignoreWhitelist,
            directClickLink = clicks.Find(click => click is { openInForeground: true })?.uri,
            deeplink = item.deeplink,
        };
    }

    /// <summary>
    /// Null requests and null URIs are dropped, and a null sequence gives an empty list, so callers
    /// need no null check. Empty strings are kept.
    /// </summary>
    internal static List<string> UrlsOf(IEnumerable<CrossPromoAnalyticsItem?>? requests) =>
        [.. (requests ?? []).Select(request => request?.uri).OfType<string>()];

    private static string Describe(QueueItem item) => $"ProductName: {item.productName}. ProductId: {item.productId}";

    /// <summary>
    /// Accepts or rejects the item as a whole: a single invalid content discards its valid ones
    /// too.
    /// </summary>
    private List<Content>? BuildValidContents(QueueItem item, AdUnit adUnit)
    {
        if (item.assets is not { Count: > 0 })
        {
            Log.Warning(
                $"{LogPreamble} Malformed ad during processing id: {item.productId}. "
                    + "The ad does not contain assets, therefore it cannot be displayed and will be skipped."
            );
            return null;
        }

        // The screen orientation is read at this moment, so the contents fit the orientation
        // during conversion.
        var contents = new ContentBuilder(item.assets, BannerContainer, CrossPromoScreenResolution.Current.IsLandscape).Build(adUnit);
        // The empty case has to be tested first. Exists is false for an empty list, which would
        // then reach the last branch and be returned as valid.
        if (contents.Count == 0)
            Log.Warning($"{LogPreamble} The entry does not have video content! The entry will be skipped. {Describe(item)} ");
        else if (contents.Exists(content => !content.IsValid))
            Log.Warning($"{LogPreamble} The entry has malformed data. The entry will be skipped. {Describe(item)}");
        else
            return contents;
        return null;
    }
}
