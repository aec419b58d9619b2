using System.Collections;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Assets;
using Norvella.Privacy;
using Norvella.Utility;

namespace Norvella.CrossPromo;

/// <summary>
/// Promotes the publisher's other games: holds a controller for each <see cref="AdUnit"/>, requests their queues, creates ads and
/// dispatches their clicks and impressions. Main thread only.
/// </summary>
[RequiredServices(typeof(IAssetsService))]
[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
public sealed partial class CrossPromoService : ICoreService
{
    internal const string ZeroAdvertisingId = "00000000-0000-0000-0000-000000000000";

    private const float SecondsPerHour = 3600;

    private static readonly Dictionary<Type, AdUnit> unitsByAdType = new()
    {
        [typeof(Banner)] = AdUnit.Banner,
        [typeof(EmbeddedSquare)] = AdUnit.EmbeddedSquare,
        [typeof(Interstitial)] = AdUnit.Interstitial,
        [typeof(Rewarded)] = AdUnit.Rewarded,
        [typeof(MoreGames)] = AdUnit.MoreGames,
        [typeof(InteractiveIcon)] = AdUnit.InteractiveIcon,
    };

    private readonly IAdUnitController embeddedSquareController = new EmbeddedSquareController();
    private readonly IAdUnitController interstitialController = new InterstitialController();
    private readonly IAdUnitController bannerController = new BannerController();
    private readonly IAdUnitController rewardedController = new RewardedController();
    private readonly MoreGamesController moreGamesController = new();
    private readonly IAdUnitController interactiveIconsController = new InteractiveIconsController();
    private CrossPromoConfigNode? configNode;
    private string lastAdvertisingId = ZeroAdvertisingId;
    private bool areQueuesPrepared;
    private bool isWaterfallRefreshLoopActive;
    private IEnumerator? refreshLoop;

    public bool IsInitialized { get; private set; }

    public IWaterfallsSource? WaterfallsSource { get; private set; }

    /// <summary>The last usable advertising id; all zeros before there is one and while the player denies its use.</summary>
    public string CachedAdvertisingId => AdvertisingIdConsent == ConsentStatus.Denied ? ZeroAdvertisingId : lastAdvertisingId;

    /// <summary>The running service; null where it is not installed.</summary>
    internal static CrossPromoService? Current => Core.GetService<CrossPromoService>();

    internal static ConsentStatus AdvertisingIdConsent =>
        Core.GetService<IConsentService>()?.GetConsents(ConsentType.AdvertisingIdentifier).FirstOrDefault()?.Status
        ?? ConsentStatus.Unknown;

    internal IAdFilter? AdFilter { get; private set; }

    internal AssetsDownloadManager AssetsDownloadManager { get; } = new();

    /// <summary>The queues, besides "offline", that ad units use by default. The source requests them once it may use the advertising id.</summary>
    internal IEnumerable<string> UnitQueueNames =>
        Enum.GetValues<AdUnit>()
            .Select(DefaultPlacementOf)
            .OfType<string>()
            .Where(static name => name is not ("" or CrossPromoConfigNode.OfflineQueueName));

    private IAdUnitController[] Controllers =>
        [
            embeddedSquareController,
            bannerController,
            interstitialController,
            rewardedController,
            moreGamesController,
            interactiveIconsController,
        ];

    public void Initialize()
    {
        var settings = CrossPromoConfigNode.Current;
        AssetsDownloadManager.MaximumActiveDownloads = settings.maximumConcurrentDownloads;
        if (string.IsNullOrEmpty(settings.waterfallsSource))
        {
            Log.Error("Could not initialize Cross-Promotion service. The waterfall source is not set!");
            return;
        }

        AdFilter = CreateAll<IAdFilter>().FirstOrDefault();
        if (AdFilter == null)
            Log.Error("Could not find IAdFilter type in cross promotion service.");
        WaterfallsSource = CreateSource(settings.waterfallsSource);
        if (WaterfallsSource == null)
            return;

        configNode = settings;
        InitializeImpressionTargets();
        AdFilter?.Initialize();
        InitializeClickTargets();
        moreGamesController.SetClickTarget(clickTargets.InOrder.FirstOrDefault());
        foreach (var controller in Controllers)
            controller.Initialize();
        IsInitialized = true;
        Log.Info(settings.prepareQueuesOnInit ? "[CP] Initialized." : "[CP] Initialized without queues.");
        if (settings.prepareQueuesOnInit)
            PrepareQueues();
    }

    /// <summary>Stops the service. The controllers keep their queues.</summary>
    public void Deinitialize()
    {
        StopRefreshLoop();
        WaterfallsSource?.Deinitialize();
        if (!IsInitialized)
            return;
        DeinitializeTargets();
        foreach (var controller in Controllers)
            controller.Deinitialize();
        AdFilter?.Deinitialize();
        AssetsDownloadManager.StopAllDownloads();
        configNode = null;
        areQueuesPrepared = false;
        IsInitialized = false;
    }

    /// <summary>Requests the queues, once for each start of the service.</summary>
    public void PrepareQueues()
    {
        if (configNode == null || WaterfallsSource is not { IsInitialized: false } source || areQueuesPrepared)
            return;
        Log.Info("[CP] Queues preparation has been requested...");
        areQueuesPrepared = true;
        source.Initialize(GetController);
        RequestQueues(source, configNode.AdditionalQueueNames);
        if (source is IMoreGamesWaterfallSource moreGamesSource)
            moreGamesSource.AttachMoreGamesController(moreGamesController);
        else
            Log.Info("[CP] current waterfallSource does not support MoreGames.");
        StartRefreshLoop(configNode.waterfallsRefreshDelayHours * SecondsPerHour);
    }

    /// <summary>Waits for the selector data of the unit's default queue.</summary>
    public Task<SelectorData?> GetPatternSelectorDataAsync(AdUnit adUnit, CancellationToken cancellationToken, TimeSpan? timeout = null) =>
        GetPatternSelectorDataAsync(adUnit, DefaultPlacementOf(adUnit), cancellationToken, timeout);

    /// <returns>Null when the queue has none or did not arrive in time.</returns>
    public async Task<SelectorData?> GetPatternSelectorDataAsync(
        AdUnit adUnit,
        string? queueName,
        CancellationToken cancellationToken,
        TimeSpan? timeout = null
    )
    {
        if (WaterfallsSource == null)
        {
            Log.Error("[CP] Waterfall source is not initialized.");
            return null;
        }

        var data = await WaterfallsSource.GetPatternSelectorDataAsync(adUnit, queueName, cancellationToken, timeout);
        if (data == null)
            Log.Warning($"[CP] Waterfall source returned null selector data for ad unit {adUnit} and queue {queueName}.");
        return data;
    }

    public bool IsAdAvailable(AdUnit adUnit) => IsAdAvailable(adUnit, DefaultPlacementOf(adUnit));

    /// <summary>Whether an ad is ready. Not cached: the check also skips games that are not ready and starts their downloads.</summary>
    public bool IsAdAvailable(AdUnit adUnit, string? placement) =>
        !string.IsNullOrEmpty(placement)
        && GetController(adUnit).IsAdAvailableForPlacement(OfflineQueueIf(NetworkHandler.Offline, placement));

    public bool IsAdAvailable<T>()
        where T : class, IAd => IsAdAvailable(UnitOf<T>());

    public bool IsAdAvailable<T>(string? placement)
        where T : class, IAd => !string.IsNullOrEmpty(placement) && IsAdAvailable(UnitOf<T>(), placement);

    public IAd? GetAd(AdUnit adUnit) => DefaultPlacementOf(adUnit) is { } placement ? GetAd(adUnit, placement) : null;

    /// <summary>Returns an ad wherever <see cref="IsAdAvailable(AdUnit, string?)"/> promises one.</summary>
    /// <returns>Null when no ad is ready.</returns>
    public IAd? GetAd(AdUnit adUnit, string? placement)
    {
        // An ad needs its placement to advance the queue.
        if (string.IsNullOrEmpty(placement))
            placement = DefaultPlacementOf(adUnit);
        // There are two signals for being offline, as neither is enough: the device can have a network while no server answers, and
        // NetworkHandler.Offline changes only with the next request, which can be half a minute late.
        var first = OfflineQueueIf(NetworkHandler.IsNetworkNotReachable, placement);
        var promised = OfflineQueueIf(NetworkHandler.Offline, placement);
        var controller = GetController(adUnit);
        return controller.GetAdForPlacement(first) ?? (promised == first ? null : controller.GetAdForPlacement(promised));
    }

    public T? GetAd<T>()
        where T : class, IAd => GetAd(UnitOf<T>()) as T;

    public T? GetAd<T>(string? placement)
        where T : class, IAd => GetAd(UnitOf<T>(), placement) as T;

    /// <returns>One entry per requested ad; null where no ad was available.</returns>
    public T?[] GetAdsInBulk<T>(int count)
        where T : class, IAd => [.. Enumerable.Range(0, count).Select(_ => GetAd<T>())];

    public bool IsFullscreenAdCurrentlyDisplayed() =>
        Controllers.Any(controller => controller is IFullscreenAdController { IsCurrentlyDisplayingFullscreenAd: true });

    /// <summary>Reads the device's advertising id. An invalid result leaves <see cref="CachedAdvertisingId"/> unchanged.</summary>
    public async Task<string> GetAdvertisingId()
    {
        if (Core.GetService<IAdvertisingIdService>() is not { } service)
        {
            Log.Info("[CP] Advertisement service was not available.");
            return CachedAdvertisingId;
        }

        var info = await service.GetAdvertisingIdInfoAsync();
        if (info.IsSupported && string.IsNullOrEmpty(info.ErrorMessage) && !string.IsNullOrEmpty(info.Id))
            lastAdvertisingId = info.Id;
        return CachedAdvertisingId;
    }

    /// <summary>Whether the last request to the backend found no connection.</summary>
    public bool IsAppOffline() => NetworkHandler.Offline;

    internal AdUnitConfiguration? GetAdUnitConfiguration(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.EmbeddedSquare => configNode?.embeddedSquareConfiguration,
            AdUnit.Banner => configNode?.bannerConfiguration,
            AdUnit.Interstitial => configNode?.interstitialConfiguration,
            AdUnit.Rewarded => configNode?.rewardedConfiguration,
            AdUnit.MoreGames => configNode?.moreGamesConfiguration,
            AdUnit.InteractiveIcon => configNode?.interactiveIconsConfiguration,
            _ => throw new ArgumentOutOfRangeException(nameof(adUnit), adUnit, null),
        };

    /// <summary>Whether a game may be promoted: true unless it is installed.</summary>
    internal bool CanShowAd(AdFilterArgs args) => AdFilter?.IsTargetAppNotInstalled(args) ?? true;

    internal bool CanShowAd(AdData adData) =>
        adData.ignoreWhitelist
        || CanShowAd(
            new AdFilterArgs
            {
                bundleId = adData.internalIdentifier,
                numericId = adData.internalIdentifier,
                name = adData.name,
            }
        );

    private static IWaterfallsSource? CreateSource(string typeName)
    {
        // The name may come from a remote patch, so the class is checked before its constructor runs.
        Type? type = null;
        Guard.Run(() => type = ReflectionUtility.GetTypeIncludingFormerNames(typeName));
        if (type is { IsAbstract: false } && typeof(IWaterfallsSource).IsAssignableFrom(type))
        {
            return (IWaterfallsSource?)ReflectionUtility.CreateInstance(type);
        }

        Log.Error(
            "Could not initialize Cross-Promotion service. The waterfall source instance type is not assignable to IWaterfallsSource!"
        );
        return null;
    }

    private static IEnumerable<T> CreateAll<T>() =>
        ReflectionUtility.GetInheritingTypes(typeof(T)).Select(type => ReflectionUtility.CreateInstance(type)).OfType<T>();

    private IAdUnitController GetController(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.EmbeddedSquare => embeddedSquareController,
            AdUnit.Banner => bannerController,
            AdUnit.Interstitial => interstitialController,
            AdUnit.Rewarded => rewardedController,
            AdUnit.MoreGames => moreGamesController,
            AdUnit.InteractiveIcon => interactiveIconsController,
            _ => throw new ArgumentOutOfRangeException(nameof(adUnit), adUnit, null),
        };

    private string? DefaultPlacementOf(AdUnit adUnit) => GetAdUnitConfiguration(adUnit)?.defaultPlacementIdentifier;

    private static AdUnit UnitOf<T>() =>
        unitsByAdType.TryGetValue(typeof(T), out var adUnit) ? adUnit : throw new ArgumentException($"Unsupported ad type: {typeof(T)}");

    private static string? OfflineQueueIf(bool isOffline, string? placement) =>
        isOffline ? CrossPromoConfigNode.OfflineQueueName : placement;

    private static void RequestQueues(IWaterfallsSource source, IEnumerable<string> names)
    {
        foreach (var name in names.Distinct().ToList())
            source.PrepareQueueByName(name, cache: false);
        source.PrepareQueueByName(CrossPromoConfigNode.OfflineQueueName, cache: true);
    }

    private void StartRefreshLoop(float delaySeconds)
    {
        if (isWaterfallRefreshLoopActive)
            return;
        if (delaySeconds <= 0)
            Log.Info("[CP] Waterfall refresh loop is disabled.");
        else if (Core.GetService<IFrameHostService>() is not { } frameHost)
            Log.Warning("[CP] Waterfall refresh loop could not start. Host service is missing.");
        else
        {
            isWaterfallRefreshLoopActive = true;
            frameHost.StartRoutine(refreshLoop = RefreshEvery(delaySeconds));
        }
    }

    private IEnumerator RefreshEvery(float seconds)
    {
        while (isWaterfallRefreshLoopActive)
        {
            yield return Wait.RealSeconds(seconds);
            if (isWaterfallRefreshLoopActive)
                RefreshQueues();
        }
    }

    private void RefreshQueues()
    {
        if (!areQueuesPrepared || WaterfallsSource == null || configNode == null)
            return;
        var additional = configNode.AdditionalQueueNames.Where(static name => name is not ("" or CrossPromoConfigNode.OfflineQueueName));
        RequestQueues(WaterfallsSource, additional.Concat(UnitQueueNames));
    }

    /// <summary>Also stops the routine; left waiting, it would run alongside the new routine after a restart of the service.</summary>
    private void StopRefreshLoop()
    {
        isWaterfallRefreshLoopActive = false;
        if (refreshLoop != null)
            Core.GetService<IFrameHostService>()?.StopRoutine(refreshLoop);
        refreshLoop = null;
    }
}
