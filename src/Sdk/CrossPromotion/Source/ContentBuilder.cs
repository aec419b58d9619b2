namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Picks an item's creative files by their format and combines them into the contents of one ad unit.</summary>
internal sealed class ContentBuilder(List<QueueAsset?> assets, string? bannerContainer, bool isLandscape)
{
    public List<Content> Build(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.EmbeddedSquare => AssetsOfFirstFormat(CreativeFormats.Embedded).ConvertAll(video => new Content(null, video)),
            AdUnit.Banner => WrapInContainerPage(AssetsOfFirstFormat(CreativeFormats.HdBanner, CreativeFormats.SdBanner)),
            AdUnit.InteractiveIcon => WrapInContainerPage(
                AssetsOfFirstFormat(CreativeFormats.GifIcon, CreativeFormats.BigIcon, CreativeFormats.SmallIcon)
            ),
            AdUnit.Interstitial =>
            [
                .. PagesWithVideo(CreativeFormats.InterstitialHtml, CreativeFormats.InterstitialVideo),
                .. PagesWithoutVideo(CreativeFormats.InterstitialHtml).Where(content => content.IsSplitAd),
                .. PagesWithoutVideo(CreativeFormats.InterstitialHtml).Where(content => content.IsMoreGames),
            ],
            AdUnit.Rewarded =>
            [
                .. PagesWithVideo(CreativeFormats.RewardedHtml, CreativeFormats.RewardedVideo),
                .. PagesWithoutVideo(CreativeFormats.RewardedHtml).Where(content => content.IsSplitAd),
            ],
            _ => [],
        };

    private List<Content> WrapInContainerPage(List<Asset> pictures) =>
        pictures.ConvertAll(picture => new Content(new Asset { RemoteUri = bannerContainer }, picture));

    private IEnumerable<Content> PagesWithVideo(string pageFormat, string videoFormat) =>
        ForOrientation(pageFormat).Zip(ForOrientation(videoFormat), (page, video) => new Content(page, video));

    private IEnumerable<Content> PagesWithoutVideo(string pageFormat) => ForOrientation(pageFormat).Select(page => new Content(page, null));

    private List<Asset> ForOrientation(string format) =>
        isLandscape ? AssetsOfFirstFormat(format + CreativeFormats.LandscapeSuffix, format) : AssetsOfFirstFormat(format);

    /// <summary>Returns the item's files in the first of the given formats that has any.</summary>
    private List<Asset> AssetsOfFirstFormat(params string[] formats) =>
        formats
            .Select(format => assets.OfType<QueueAsset>().Where(asset => asset.adUnitFormat == format).ToList())
            .FirstOrDefault(found => found.Count > 0, [])
            .ConvertAll(CrossPromoWaterfallSourceUtils.CreateFromQueueModel);
}
