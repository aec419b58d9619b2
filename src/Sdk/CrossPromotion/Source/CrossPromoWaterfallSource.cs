/*
 * Runs the cross-promotion queries from start to stop. Initialize stores the controller lookup,
 * config node and app id, then ProcessConsentStatus fetches the advertising id, goes on with the
 * zero id, or waits. Both querying paths end in QueryServiceForAds, which starts one SendQuery per
 * queue name. ProcessResponse records each response in lastResponses, which
 * GetPatternSelectorDataAsync polls, and delivers the queues to the controllers. Deinitialize sets
 * the lookup and config node to null, and the later steps test for those nulls.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Privacy;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>
/// Fetches the queues from the publisher's backend and passes their games to the controllers. "default" and the ad units' own default queues
/// are requested whenever advertising-id consent is resolved or changes; the others when the service requests them.
/// </summary>
public sealed partial class CrossPromoWaterfallSource : IWaterfallsSource, IMoreGamesWaterfallSource
{
    public const string LogPreamble = "[CPWaterfallSource]";
    public const string DefaultUtm = "vexmoor_crosspromo";

    private const string DefaultQueueName = "default";
    /// <summary>
    /// A timeout is noticed up to about one interval late. The default 30 s allows roughly 300
    /// checks.
    /// </summary>
    private const int SelectorDataPollMs = 100;

    /// <summary>The most games that one response adds to a queue. A lookup may scan the whole queue on the main thread.</summary>
    private const int MaxItemsPerQueue = 100;

    private static readonly TimeSpan selectorDataTimeout = TimeSpan.FromSeconds(30);

    /// <summary>
    /// The order in which controllers receive their queues from one response. Units that are not
    /// queried are filtered out without changing it.
    /// </summary>
    private static readonly AdUnit[] deliveryOrder =
    [
        AdUnit.Banner,
        AdUnit.EmbeddedSquare,
        AdUnit.InteractiveIcon,
        AdUnit.Interstitial,
        AdUnit.Rewarded,
    ];

    /// <summary>
    /// Static, so the texts are not tied to one instance of this class.
    /// </summary>
    private static readonly PerHost<Dictionary<string, string?>> responseTexts = new(() => []);

    /// <summary>
    /// By queue name. A present key means that a response was parsed, even if its value is null; a
    /// query that failed adds no key.
    /// </summary>
    private readonly Dictionary<string, CrossPromoWaterfallResponse?> lastResponses = [];

    /// <summary>Returns the controller that receives the games of an ad unit; null before the start and after a stop.</summary>
    private Func<AdUnit, IAdUnitController?>? GetAdController;
    /// <summary>
    /// Doubles as the running flag: null means not started or stopped.
    /// </summary>
    private CrossPromoWaterfallSourceConfigNode? configNode;
    private MoreGamesWaterfallSource? moreGamesWaterfallSource;
    /// <summary>
    /// Stays at the zero id until a fetch succeeds. Each query copies the value it finds when it is
    /// built.
    /// </summary>
    private string advertisingId = CrossPromoService.ZeroAdvertisingId;

    /// <summary>Apple's vendor id; always null here.</summary>
    private string? idfv;
    /// <summary>
    /// Sent with each query and compared with the product id in the response.
    /// </summary>
    private string? appId;
    private ConsentStatus lastConsentStatus = ConsentStatus.Unknown;
    /// <summary>
    /// Lets the first status after each Initialize through, even if it equals lastConsentStatus.
    /// That field starts as Unknown and keeps its value over a restart.
    /// </summary>
    private bool isFirstConsentCallback = true;

    /// <summary>
    /// Becomes true with the first response that is processed to the end, not when Initialize
    /// returns.
    /// </summary>
    public bool IsInitialized { get; private set; }

    /// <summary>The last response text by queue name; null after a failed query.</summary>
    public static Dictionary<string, string?> CachedWaterfallsResponsesDict => responseTexts.Value;

    public void Initialize(Func<AdUnit, IAdUnitController?> getAdController)
    {
        // This and the fields below must be set before the consent step, which can reach
        // QueryServiceForAds before Initialize returns.
        moreGamesWaterfallSource = new MoreGamesWaterfallSource();
        GetAdController = getAdController;
        configNode = CrossPromoWaterfallSourceConfigNode.Current;
        // The length pattern rejects both null and an empty store identifier, and the app's own
        // identifier is used instead.
        appId = Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier is { Length: > 0 } storeId
            ? storeId
            : AppInfo.Identifier;
        idfv = null;
        isFirstConsentCallback = true;
        // Both services are needed for the consent path. If either is missing, no handler is
        // subscribed and the query starts at once.
        if (Core.GetService<IConsentService>() is not { } consent || Core.GetService<IAdvertisingIdService>() is not { } ids)
        {
            Log.Warning(
                $"{LogPreamble} Consent Service implementation is not available in project. App might be liable for using IDFA w/o consent."
            );
            _ = FetchAdvertisingIdAndQuery();
            return;
        }

        // Started early, so that the id is there once the player has consented.
        _ = ids.GetAdvertisingIdInfoAsync();
        // The present status is handled directly, so that an answer given earlier starts the
        // queries without waiting for an event.
        ProcessConsentStatus(CrossPromoService.AdvertisingIdConsent);
        consent.ConsentChanged += OnConsentChanged;
    }

    /// <summary>Stops sending queries. Responses to pending queries are discarded.</summary>
    public void Deinitialize()
    {
        // With both fields null, PrepareQueueByName and QueryServiceForAds send nothing. A pending
        // response is still recorded in lastResponses, but no controller receives it.
        GetAdController = null;
        configNode = null;
    }

    /// <summary>
    /// Has no effect before Initialize has created the source. Each Initialize creates a new source
    /// without a controller, so attach after it.
    /// </summary>
    public void AttachMoreGamesController(IMoreGamesController? controller) => moreGamesWaterfallSource?.AttachController(controller);

    /// <summary>Returns an empty signature; only Apple's store needs one.</summary>
    public Task<IAdSignature> GetSkAdNetworkSignatureAsync(string promotedAppId, AdUnit adUnit, ushort fidelityType) =>
        Task.FromResult<IAdSignature>(new SignResponse());

    /// <summary>Waits for the named queue's response and returns its selector data. The default timeout is 30 s.</summary>
    public async Task<SelectorData?> GetPatternSelectorDataAsync(
        AdUnit adUnit,
        string? queueName,
        CancellationToken cancellationToken,
        TimeSpan? timeout = null
    )
    {
        // Counted in seconds on the realtime clock: a call at 12.0 with the default timeout gives
        // up at 42.0.
        var deadline = Clock.Realtime + (timeout ?? selectorDataTimeout).TotalSeconds;
        CrossPromoWaterfallResponse? response;
        // The lookup comes before the cancellation and timeout checks, so a response that is
        // already there is returned even with a zero timeout. A null name is replaced because a
        // dictionary lookup throws on a null key.
        while (!lastResponses.TryGetValue(queueName ?? "", out response))
        {
            // No queue is requested while all ad units are switched off.
            if (configNode?.GetSupportedAdUnits().Count == 0)
                return null;
            if (cancellationToken.IsCancellationRequested)
            {
                Log.Info($"{LogPreamble} Cancellation requested, stopping waiting for selector data.");
                return null;
            }

            if (Clock.Realtime >= deadline)
            {
                Log.Info($"{LogPreamble} Timeout waiting for selector data for queue {queueName}");
                return null;
            }

            await Advertisements.AdvertisementsExtensions.DelayOrCancel(SelectorDataPollMs, cancellationToken);
        }

        // Null here means that the response was null, had no queue for this ad unit, or had one
        // without selector data. Callers cannot tell these from a timeout or a cancellation.
        return CrossPromoWaterfallSourceUtils.GetQueueForAdUnit(response, adUnit)?.selectorData;
    }

    /// <summary>Sends the query at once, with the advertising id known so far.</summary>
    public void PrepareQueueByName(string queueName, bool cache)
    {
        // GetSupportedAdUnits is called once, and the same list goes into the query that was
        // checked here.
        if (configNode?.GetSupportedAdUnits() is { Count: > 0 } adUnits)
            _ = SendQuery(configNode.ServiceUrl, queueName, adUnits, cache);
        else
            Log.Warning($"{LogPreamble} No ad units are supported. Please check the configuration.");
    }

    /// <summary>
    /// Other consent types are ignored. The status is read afresh, since the event carries only the
    /// type.
    /// </summary>
    private void OnConsentChanged(ConsentType type)
    {
        if (type == ConsentType.AdvertisingIdentifier)
            ProcessConsentStatus(CrossPromoService.AdvertisingIdConsent);
    }

    /// <summary>
    /// Granted fetches the id and then queries, Unknown waits for the next change, and any other
    /// status queries with the zero id.
    /// </summary>
    private void ProcessConsentStatus(ConsentStatus status)
    {
        // Stops repeated events from sending the queries again. Granted followed by Granted is
        // ignored, but Granted after a new Initialize passes because of the flag.
        if (status == lastConsentStatus && !isFirstConsentCallback)
        {
            Log.Info($"{LogPreamble} consent status not actually changed");
            return;
        }

        isFirstConsentCallback = false;
        lastConsentStatus = status;
        Log.Info($"{LogPreamble} Processing consent status change, new status is {status}.");
        if (status == ConsentStatus.Granted)
            _ = FetchAdvertisingIdAndQuery();
        else if (status == ConsentStatus.Unknown)
        {
            Log.Info($"{LogPreamble} Ads will not be initialized yet. Waiting for advertising identifier consent resolution...");
        }
        else
        {
            if (status == ConsentStatus.Unavailable)
            {
                Log.Warning(
                    $"{LogPreamble} Advertising identifier consent is unavailable. Ads will be initialized without advertising identifier."
                );
            }

            // Drops an id fetched under an earlier grant. This has to happen before the query,
            // which reads the field while it is being built.
            advertisingId = CrossPromoService.ZeroAdvertisingId;
            QueryServiceForAds();
        }
    }

    private async Task FetchAdvertisingIdAndQuery()
    {
        // If fetching the id throws, QueryServiceForAds is skipped and no query goes out in this
        // round.
        try
        {
            // Without a current service the field keeps its value and the query is still sent.
            if (CrossPromoService.Current is { } service)
                advertisingId = await service.GetAdvertisingId();
            QueryServiceForAds();
        }
        catch (Exception error)
        {
            Log.Error($"{LogPreamble} Error fetching Advertising Identifier. {error}.");
        }
    }

    private void QueryServiceForAds()
    {
        Log.Info($"{LogPreamble} Querying service for ads ");
        if (string.IsNullOrEmpty(appId))
        {
            Log.Warning($"{LogPreamble} App Id is not set . Won't query service for ads.");
            return;
        }

        // A null configNode makes this comparison false, so nothing is requested after a stop.
        if (configNode?.GetSupportedAdUnits().Count > 0)
        {
            // Distinct keeps a queue from being requested twice: the names "a" and "default" give
            // "default", "a". The queries are not awaited, so responses may arrive in any order,
            // and the last to arrive sets a controller's data last.
            foreach (var name in (CrossPromoService.Current?.UnitQueueNames ?? []).Prepend(DefaultQueueName).Distinct())
                PrepareQueueByName(name, cache: false);
        }

        // Independent of the ad units above: the More Games catalogue is requested even when none
        // is supported.
        if (configNode?.queryForMoreGames == true)
            moreGamesWaterfallSource?.QueryForMoreGames(appId, advertisingId, idfv);
    }

    /// <summary>Requests a queue, keeps its response for offline starts, and passes it to the controllers.</summary>
    private async Task SendQuery(string serviceUrl, string queueName, List<string> adUnits, bool cache)
    {
        try
        {
            // Built before the first await, so a consent change while the request is pending does
            // not alter this query.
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
            var text = received ?? (cache ? FileUtility.ReadTextFile(CacheFileOf(queueName), TargetDirectory.PersistentDataPath) : null);
            // Stored before parsing, so text that turns out to be malformed is kept too, and a
            // failure replaces an earlier text with null.
            CachedWaterfallsResponsesDict[queueName] = text;
            if (text == null)
                return;

            var tree = Json.GetPropertyTreeFromJson(text);
            var response = Json.DeserializeFromPropertyTree<CrossPromoWaterfallResponse>(tree);
            // Overwrite the cache file only with a response that parsed and has a list of queues.
            if (cache && received != null && tree.PropertyTrees.ContainsKey(nameof(response.queues)))
            {
                FileUtility.WriteTextFile(received, CacheFileOf(queueName), TargetDirectory.PersistentDataPath);
            }

            ProcessResponse(queueName, response);
        }
        catch (Exception error)
        {
            Log.Error($"{LogPreamble} Exception occured while querying for ads. Exception: {error}.");
        }
    }

    /// <summary>Returns the name of a queue's cache file. The queue name is sanitised, because it may come from a remote patch.</summary>
    private static string CacheFileOf(string queueName) =>
        $"cross-promo-{string.Concat(queueName.Select(c => char.IsAsciiLetterOrDigit(c) || c == '-' ? c : '_'))}-cached-response.json";

    private void ProcessResponse(string queueName, CrossPromoWaterfallResponse? response)
    {
        lastResponses[queueName] = response;
        if (response == null)
        {
            Log.Info($"{LogPreamble} Queue response was successful, but the response body is null!");
            return;
        }

        // A mismatch is only logged; the response is still delivered.
        if (response.productId != appId)
        {
            Log.Warning(
                $"{LogPreamble} Queue response has a different app id than queried!. Queried: `{appId}` Got: `{response.productId}`"
            );
        }

        if (configNode == null)
        {
            Log.Warning(
                $"{LogPreamble} Service has been de-initialized before the response has arrived from the server, "
                    + "therefore it cannot be processed."
            );
            return;
        }

        // IsQueried is bound to the node as the loop starts, so the filter goes on working if a
        // controller stops this source during delivery.
        foreach (var adUnit in deliveryOrder.Where(configNode.IsQueried))
        {
            if (CrossPromoWaterfallSourceUtils.GetQueueForAdUnit(response, adUnit)?.queue is { Count: > 0 } items)
            {
                BuildWaterfall(adUnit, items, response.waterfallId, queueName);
            }
            else
                Log.Warning($"{LogPreamble} No Fill. Response for {adUnit} was successful, but the queue is empty.");
        }

        // Reached even when each queue was empty. A null response or a stopped source returns
        // earlier.
        IsInitialized = true;
    }

    private void BuildWaterfall(AdUnit adUnit, List<QueueItem?> items, string? campaignId, string queueName)
    {
        Log.Info($"{LogPreamble} processing {adUnit} response {items.Count} count.");
        // Null either because the source was stopped or because the lookup has no controller for
        // this ad unit. The items are dropped in both cases.
        if (GetAdController?.Invoke(adUnit) is not { } controller)
        {
            Log.Error($"{LogPreamble} Could not communicate with Ad Controller to set waterfalls data");
            return;
        }

        if (items.Count > MaxItemsPerQueue)
            Log.Warning($"{LogPreamble} Only the first {MaxItemsPerQueue} items of the {adUnit} queue are used.");
        var entries = new List<WaterfallEntry>();
        foreach (var item in items.Take(MaxItemsPerQueue))
        {
            try
            {
                // A null result was already logged during conversion, so the item is left out
                // silently here. Accepted entries keep the backend's order.
                if (ConvertToWaterfallEntry(item, adUnit, campaignId, queueName) is { } entry)
                    entries.Add(entry);
            }
            catch (Exception error)
            {
                Log.Warning($"{LogPreamble} Malformed ad metadata. The ad will be skipped. Error: {error.Message}");
            }
        }

        Log.Info($"{LogPreamble} {adUnit} processing queue of items {items.Count} found {entries.Count} waterfall items.");
        // Called even when all items were rejected, in which case the controller gets an empty
        // list.
        controller.SetWaterfallsData(entries);
    }
}
