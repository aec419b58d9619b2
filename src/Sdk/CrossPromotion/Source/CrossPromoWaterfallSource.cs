using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Privacy;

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
    private const int SelectorDataPollMs = 100;

    private static readonly TimeSpan SelectorDataTimeout = TimeSpan.FromSeconds(30);

    private readonly Dictionary<string, CrossPromoWaterfallResponse?> lastResponses = [];

    /// <summary>Returns the controller that receives the games of an ad unit; null before the start and after a stop.</summary>
    private Func<AdUnit, IAdUnitController?>? GetAdController;
    private CrossPromoWaterfallSourceConfigNode? configNode;
    private MoreGamesWaterfallSource? moreGamesWaterfallSource;
    private string advertisingId = CrossPromoService.ZeroAdvertisingId;

    /// <summary>Apple's vendor id; always null here.</summary>
    private string? idfv;
    private string? appId;
    private ConsentStatus lastConsentStatus = ConsentStatus.Unknown;
    private bool isFirstConsentCallback = true;

    public bool IsInitialized { get; private set; }

    public void Initialize(Func<AdUnit, IAdUnitController?> getAdController)
    {
        moreGamesWaterfallSource = new MoreGamesWaterfallSource();
        GetAdController = getAdController;
        configNode = CrossPromoWaterfallSourceConfigNode.Current;
        appId = Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier is { Length: > 0 } storeId
            ? storeId
            : AppInfo.Identifier;
        idfv = null;
        isFirstConsentCallback = true;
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
        ProcessConsentStatus(CrossPromoService.AdvertisingIdConsent);
        consent.ConsentChanged += OnConsentChanged;
    }

    /// <summary>Stops sending queries. Responses to pending queries are discarded.</summary>
    public void Deinitialize()
    {
        GetAdController = null;
        configNode = null;
    }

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
        var deadline = Clock.Realtime + (timeout ?? SelectorDataTimeout).TotalSeconds;
        CrossPromoWaterfallResponse? response;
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

        return CrossPromoWaterfallSourceUtils.GetQueueForAdUnit(response, adUnit)?.selectorData;
    }

    private void OnConsentChanged(ConsentType type)
    {
        if (type == ConsentType.AdvertisingIdentifier)
            ProcessConsentStatus(CrossPromoService.AdvertisingIdConsent);
    }

    private void ProcessConsentStatus(ConsentStatus status)
    {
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

            advertisingId = CrossPromoService.ZeroAdvertisingId;
            QueryServiceForAds();
        }
    }

    private async Task FetchAdvertisingIdAndQuery()
    {
        try
        {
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

        if (configNode?.GetSupportedAdUnits().Count > 0)
        {
            foreach (var name in (CrossPromoService.Current?.UnitQueueNames ?? []).Prepend(DefaultQueueName).Distinct())
                PrepareQueueByName(name, cache: false);
        }

        if (configNode?.queryForMoreGames == true)
            moreGamesWaterfallSource?.QueryForMoreGames(appId, advertisingId, idfv);
    }
}
