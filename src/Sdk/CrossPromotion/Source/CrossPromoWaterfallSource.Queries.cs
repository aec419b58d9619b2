/*
 * Posts the query for one named queue and hands on the answer. PrepareQueueByName starts SendQuery
 * without awaiting it; SendQuery chooses between the received and the cached text, parses it and
 * calls ProcessResponse, which runs BuildWaterfall for each queried ad unit that has items. No
 * caller sees a failure, because SendQuery ends it in a log line. The code needs appId and
 * configNode to be set first, and clearing configNode while a query is pending stops the delivery.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.CrossPromo.WaterfallSource;

// Sends a query, caches its response for offline starts, and delivers it to the controllers.
public sealed partial class CrossPromoWaterfallSource
{
    /// <summary>The most games that one response adds to a queue. A lookup may scan the whole queue on the main thread.</summary>
    private const int MaxItemsPerQueue = 100;

    /// <summary>
    /// ProcessResponse walks this list, so an ad unit that is missing here gets no waterfall even
    /// when the backend sends a queue for it.
    /// </summary>
    private static readonly AdUnit[] DeliveryOrder =
    [
        AdUnit.Banner,
        AdUnit.EmbeddedSquare,
        AdUnit.InteractiveIcon,
        AdUnit.Interstitial,
        AdUnit.Rewarded,
    ];

    private static readonly PerHost<Dictionary<string, string?>> ResponseTexts = new(() => []);

    /// <summary>The last response text by queue name; null after a failed query.</summary>
    public static Dictionary<string, string?> CachedWaterfallsResponsesDict => ResponseTexts.Value;

    /// <summary>Sends the query at once, with the advertising id known so far.</summary>
    public void PrepareQueueByName(string queueName, bool cache)
    {
        // A null configNode fails this pattern as well, so a call before Initialize or after
        // Deinitialize only logs the warning.
        if (configNode?.GetSupportedAdUnits() is { Count: > 0 } adUnits)
            _ = SendQuery(configNode.ServiceUrl, queueName, adUnits, cache);
        else
            Log.Warning($"{LogPreamble} No ad units are supported. Please check the configuration.");
    }

    /// <summary>Returns the name of a queue's cache file. The queue name is sanitised, because it may come from a remote patch.</summary>
    private static string CacheFileOf(string queueName) =>
        $"cross-promo-{string.Concat(queueName.Select(c => char.IsAsciiLetterOrDigit(c) || c == '-' ? c : '_'))}-cached-response.json";

    private async Task SendQuery(string serviceUrl, string queueName, List<string> adUnits, bool cache)
    {
        // The task is discarded by its caller, so an exception that left this method would go
        // unnoticed.
        try
        {
            var query = CrossPromoWaterfallQuery.Create(appId, advertisingId, idfv, adUnits);
            query.queueName = queueName;
            query.osVersion = AppInfo.OperatingSystem;
            Log.Info($"{LogPreamble} Querying for ad units, queueName: {queueName}.");
            var received = await new NetworkHandler().SendJsonPostAsync(
                serviceUrl,
                CrossPromoWaterfallSourceConfigNode.QueueApiRoute,
                query,
                LogPreamble,
                returnEarly: cache
            );
            // The file is read only when nothing was received and cache is true. With cache false,
            // a failed request gives null and the method stops below.
            var text = received ?? (cache ? FileUtility.ReadTextFile(CacheFileOf(queueName), TargetDirectory.PersistentDataPath) : null);
            CachedWaterfallsResponsesDict[queueName] = text;
            if (text == null)
                return;

            // The property tree is kept beside the typed response because it shows whether the
            // queues key was in the text at all.
            var tree = Json.GetPropertyTreeFromJson(text);
            var response = Json.DeserializeFromPropertyTree<CrossPromoWaterfallResponse>(tree);
            // Overwrite the cache file only with a response that parsed and has a list of queues.
            if (cache && received != null && tree.PropertyTrees.ContainsKey(nameof(response.queues)))
            {
                // Parsing has succeeded by now, so a broken response leaves the earlier file
                // intact. Text read from the file is not written back, since received is null
                // then.
                FileUtility.WriteTextFile(received, CacheFileOf(queueName), TargetDirectory.PersistentDataPath);
            }

            ProcessResponse(queueName, response);
        }
        catch (Exception error)
        {
            Log.Error($"{LogPreamble} Exception occured while querying for ads. Exception: {error}.");
        }
    }

    private void ProcessResponse(string queueName, CrossPromoWaterfallResponse? response)
    {
        // Recorded before any check, because GetPatternSelectorDataAsync waits for this key.
        // Without it a null response would keep the waiter polling until its timeout.
        lastResponses[queueName] = response;
        if (response == null)
        {
            Log.Info($"{LogPreamble} Queue response was successful, but the response body is null!");
            return;
        }

        if (response.productId != appId)
        {
            Log.Warning(
                $"{LogPreamble} Queue response has a different app id than queried!. Queried: `{appId}` Got: `{response.productId}`"
            );
        }

        // Must precede the loop, which takes IsQueried from configNode and would fail on null.
        if (configNode == null)
        {
            Log.Warning(
                $"{LogPreamble} Service has been de-initialized before the response has arrived from the server, "
                    + "therefore it cannot be processed."
            );
            return;
        }

        foreach (var adUnit in DeliveryOrder.Where(configNode.IsQueried))
        {
            // A missing queue and an empty one are treated alike: the controller is not called at
            // all.
            if (CrossPromoWaterfallSourceUtils.GetQueueForAdUnit(response, adUnit)?.queue is { Count: > 0 } items)
            {
                BuildWaterfall(adUnit, items, response.waterfallId, queueName);
            }
            else
                Log.Warning($"{LogPreamble} No Fill. Response for {adUnit} was successful, but the queue is empty.");
        }

        IsInitialized = true;
    }

    private void BuildWaterfall(AdUnit adUnit, List<QueueItem?> items, string? campaignId, string queueName)
    {
        Log.Info($"{LogPreamble} processing {adUnit} response {items.Count} count.");
        if (GetAdController?.Invoke(adUnit) is not { } controller)
        {
            Log.Error($"{LogPreamble} Could not communicate with Ad Controller to set waterfalls data");
            return;
        }

        // The limit counts items, not entries. Of 130 items the first 100 are converted; if 5 of
        // those are rejected, the controller gets 95, and item 101 does not move up.
        if (items.Count > MaxItemsPerQueue)
            Log.Warning($"{LogPreamble} Only the first {MaxItemsPerQueue} items of the {adUnit} queue are used.");
        var entries = new List<WaterfallEntry>();
        foreach (var item in items.Take(MaxItemsPerQueue))
        {
            // Caught per item, so that one malformed game does not cost the whole queue.
            try
            {
                if (ConvertToWaterfallEntry(item, adUnit, campaignId, queueName) is { } entry)
                    entries.Add(entry);
            }
            catch (Exception error)
            {
                Log.Warning($"{LogPreamble} Malformed ad metadata. The ad will be skipped. Error: {error.Message}");
            }
        }

        Log.Info($"{LogPreamble} {adUnit} processing queue of items {items.Count} found {entries.Count} waterfall items.");
        controller.SetWaterfallsData(entries);
    }
}
