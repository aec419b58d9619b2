namespace Driftrow.Backend.CrossPromotion;

/// <summary>Builds the JSON responses for a campaign. They contain no web or deep-link click targets, so no ad opens a browser.</summary>
internal sealed class QueueResponses(Campaign campaign, string address)
{
    /// <summary>For each ad unit: the format and file name of its creative, and the format of its page if it has one.</summary>
    public static readonly Dictionary<string, (string Creative, string File, string? Page)> Formats = new()
    {
        ["banner"] = ("hdBannerFormat", "banner.png", null),
        ["embedded"] = ("hdEmbeddedFormat", "film.webp", null),
        ["interactiveIcons"] = ("gifInteractiveIconFormat", "icon.gif", null),
        ["interstitial"] = ("videoInterstitialFormat", "film.webp", "htmlInterstitialFormat"),
        ["rewarded"] = ("videoRewardedFormat", "film.webp", "htmlRewardedFormat"),
    };

    private const string Placeholders =
        "app={SOURCE_APP_ID}&campaign={CAMPAIGN_ID}&creative={CREATIVE_ID}&name={CREATIVE_NAME}"
        + "&model={DEVICE_MODEL}&region={REGION}&gaid={GAID}&os={OS_VERSION}";

    /// <summary>Builds the queues of the requested ad units. The list is empty for an unknown queue name.</summary>
    public object Queues(QueueQuery query) =>
        new
        {
            query.ProductId,
            WaterfallId = campaign.Id,
            query.QueueName,
            Queues = campaign
                .Units.Where(unit => campaign.QueueNames.Contains(query.QueueName) && query.AdUnits!.Contains(unit.AdUnit))
                .Select(unit => new
                {
                    unit.AdUnit,
                    Queue = unit.Items.Select(id => Item(id, unit.AdUnit)),
                    unit.SelectorData,
                }),
        };

    /// <summary>Builds the More Games response. Its tracking URLs have no placeholders, because the client sends them unchanged.</summary>
    public object MoreGames() =>
        new
        {
            HtmlUrl = campaign.CreativesAddress + campaign.MoreGamesPage,
            ClickTargets = campaign.Games.ToDictionary(game => game.BundleId, ClickTargets),
            Analytics = campaign.Games.ToDictionary(
                game => game.BundleId,
                game =>
                    Analytics(
                        CrossPromotionService.MoreGamesClickPath + game.BundleId,
                        CrossPromotionService.ImpressionPath + game.BundleId,
                        "unit=moreGames"
                    )
            ),
        };

    private static object ClickTargets(PromotedGame game) => new { GooglePlay = new { game.BundleId, UseDefaultPage = true } };

    private object Item(string id, string adUnit)
    {
        var split = campaign.SplitAds.FirstOrDefault(ad => ad.Id == id);
        var game = campaign.Games.First(game => game.Id == (split?.LeadGame ?? id));
        var (creativeFormat, file, pageFormat) = Formats[adUnit];
        List<object> assets = [Asset(creativeFormat, $"/games/{game.Id}/{file}", id, isSplitScreen: false)];
        if (pageFormat != null)
            assets.Add(Asset(pageFormat, split?.Page ?? $"/games/{game.Id}/page.html", id, split != null));
        // A split-screen page reports impressions of its games itself, so this impression uses the split ad's id.
        var impression = CrossPromotionService.ImpressionPath + (split?.Id ?? game.BundleId);
        return new
        {
            ProductName = split?.Name ?? game.Name,
            ProductId = game.BundleId,
            Assets = assets,
            ClickTargets = ClickTargets(game),
            Analytics = Analytics(CrossPromotionService.ClickPath + game.BundleId, impression, $"unit={adUnit}&{Placeholders}"),
            CreativeId = $"{id}-{adUnit}",
            CreativeName = $"{split?.Name ?? game.Name} {adUnit}",
        };
    }

    private object Asset(string format, string path, string itemId, bool isSplitScreen) =>
        new
        {
            Url = campaign.CreativesAddress + path,
            AdUnitFormat = format,
            AssetId = $"{itemId}-{Path.GetFileNameWithoutExtension(path)}",
            OriginalName = Path.GetFileName(path),
            IsSplitScreen = isSplitScreen,
        };

    private object Analytics(string clickPath, string impressionPath, string query) =>
        new
        {
            OnClick = new[] { new { Uri = $"{address}{clickPath}?{query}", Method = "GET" } },
            OnImpression = new[] { new { Uri = $"{address}{impressionPath}?{query}", Method = "GET" } },
        };
}
