/*
 * Loads the catalogue and builds the ad info of each game from its click targets and analytics.
 * QueryForMoreGames starts Fetch without awaiting it; Fetch takes the text from the static cache
 * or the network, TryParse sets response, and AddGame fills adInfos. The controller may be
 * attached before or after that, because both Fetch and AttachController pass on the data.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Fetches the More Games catalogue once per run, and passes it to the controller that shows it.</summary>
public sealed class MoreGamesWaterfallSource
{
    public const string LogPreamble = "[MoreGames Waterfall Source] ";

    /// <summary>
    /// Static, so a new instance can reuse the text without another request.
    /// </summary>
    private static readonly PerHost<string?> cachedWaterfallsResponse = new();

    /// <summary>
    /// By bundle id. The controller receives this same dictionary, so a later fetch changes the
    /// entries it holds.
    /// </summary>
    private readonly Dictionary<string, IAdInfo> adInfos = [];
    private IMoreGamesController? controller;
    /// <summary>
    /// Non-null marks the catalogue as arrived, for both ContentFetched and AttachController.
    /// </summary>
    private MoreGamesResponse? response;
    private CrossPromoWaterfallQuery? lastQuery;

    public bool ContentFetched => response != null;

    public void QueryForMoreGames(string? appId, string advertisingId, string? idfv) => _ = Fetch(appId, advertisingId, idfv);

    /// <summary>Sets the controller, and passes it the catalogue if that has already arrived.</summary>
    public void AttachController(IMoreGamesController? newController)
    {
        controller = newController;
        if (response != null)
            controller?.SetMoreGamesData(response.htmlUrl, adInfos);
    }

    private async Task Fetch(string? appId, string advertisingId, string? idfv)
    {
        try
        {
            var serviceUrl = CrossPromoWaterfallSourceConfigNode.Current.MoreGamesServiceUrl;
            lastQuery = CrossPromoWaterfallQuery.Create(appId, advertisingId, idfv, ["moreGames"]);
            // The request is sent only when no text is cached.
            var text =
                cachedWaterfallsResponse.Value
                ?? await new NetworkHandler().SendJsonPostAsync(
                    serviceUrl,
                    CrossPromoWaterfallSourceConfigNode.MoreGamesApiRoute,
                    lastQuery,
                    LogPreamble
                );
            if (text == null || !TryParse(text))
                return;
            // Cached only after a successful parse. A failed request or malformed text leaves the
            // cache empty, and the next query asks the network again.
            cachedWaterfallsResponse.Value = text;
            // Nothing is awaited from the parse to the delivery below. An await in between would
            // let AttachController pass on a half-filled dictionary.
            foreach (var (bundleId, targets) in response!.clickTargets ?? [])
                AddGame(bundleId, targets, response.analytics?.GetValueOrDefault(bundleId));
            controller?.SetMoreGamesData(response.htmlUrl, adInfos);
        }
        catch (Exception error)
        {
            Log.Error($"{LogPreamble} Exception occured while querying for ads (More Games). Exception: {error}.");
        }
    }

    /// <summary>
    /// Handles only malformed JSON itself; other exceptions reach the catch in Fetch. On true,
    /// response is non-null, which Fetch relies on.
    /// </summary>
    private bool TryParse(string text)
    {
        try
        {
            response = Json.DeserializeFromString<MoreGamesResponse>(text);
            if (response == null)
                Log.Error($"{LogPreamble} Error on parsing response. Response is null.");
            return response != null;
        }
        catch (InvalidJsonFormatException error)
        {
            Log.Error($"{LogPreamble} Error deserializing response. Error message: {error.Message}.");
            return false;
        }
    }

    /// <summary>
    /// A game without analytics is still added, with empty tracking lists. One without a usable
    /// store target is skipped.
    /// </summary>
    private void AddGame(string bundleId, CrossPromoClickTarget? targets, CrossPromoAnalytics? analytics)
    {
        if (CrossPromoWaterfallSourceUtils.ChooseStoreTarget(targets, LogPreamble) is not var (target, storePackage))
        {
            Log.Error($"{LogPreamble} There is missing a click target. The entry will be skipped!. ProductId: {bundleId}");
            return;
        }

        // The indexer replaces an existing entry, so processing the catalogue a second time does
        // not throw on a known id.
        adInfos[bundleId] = new DisplayedAdInfo
        {
            clickTrackingUrls = CrossPromoWaterfallSource.UrlsOf(analytics?.onClick),
            impressionTrackingUrls = CrossPromoWaterfallSource.UrlsOf(analytics?.onImpression),
            bundleId = target.bundleId,
            useDefaultPage = target.useDefaultPage,
            storeUrl = target.url,
            utmSource = target.utmSource,
            vendorBundleId = storePackage,
        };
    }
}
