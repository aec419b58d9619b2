namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Picks an item's creative files by their format and combines them into the contents of one ad unit.</summary>
internal sealed class ContentBuilder(List<QueueAsset?> assets, string? bannerContainer, bool isLandscape)
{
    public List<Content> Build(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.EmbeddedSquare => FirstPresent(CreativeFormats.Embedded).ConvertAll(video => new Content(null, video)),
            AdUnit.Banner => InContainer(FirstPresent(CreativeFormats.HdBanner, CreativeFormats.SdBanner)),
            AdUnit.InteractiveIcon => InContainer(
                FirstPresent(CreativeFormats.GifIcon, CreativeFormats.BigIcon, CreativeFormats.SmallIcon)
            ),
            AdUnit.Interstitial =>
            [
                .. Pairs(CreativeFormats.InterstitialHtml, CreativeFormats.InterstitialVideo),
                .. PagesAlone(CreativeFormats.InterstitialHtml).Where(content => content.IsSplitAd),
                .. PagesAlone(CreativeFormats.InterstitialHtml).Where(content => content.IsMoreGames),
            ],
            AdUnit.Rewarded =>
            [
                .. Pairs(CreativeFormats.RewardedHtml, CreativeFormats.RewardedVideo),
                .. PagesAlone(CreativeFormats.RewardedHtml).Where(content => content.IsSplitAd),
            ],
            _ => [],
        };

    private List<Content> InContainer(List<Asset> pictures) =>
        pictures.ConvertAll(picture => new Content(new Asset { RemoteUri = bannerContainer }, picture));

    private IEnumerable<Content> Pairs(string pageFormat, string videoFormat) =>
        ForOrientation(pageFormat).Zip(ForOrientation(videoFormat), (page, video) => new Content(page, video));

    private IEnumerable<Content> PagesAlone(string pageFormat) => ForOrientation(pageFormat).Select(page => new Content(page, null));

    private List<Asset> ForOrientation(string format) =>
        isLandscape ? FirstPresent(format + CreativeFormats.LandscapeSuffix, format) : FirstPresent(format);

    /// <summary>Returns the item's files in the first of the given formats that has any.</summary>
    private List<Asset> FirstPresent(params string[] formats) =>
        formats
            .Select(format => assets.OfType<QueueAsset>().Where(asset => asset.adUnitFormat == format).ToList())
            .FirstOrDefault(found => found.Count > 0, [])
            .ConvertAll(CrossPromoWaterfallSourceUtils.CreateFromQueueModel);
}
