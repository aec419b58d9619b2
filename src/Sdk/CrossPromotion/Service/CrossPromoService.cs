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

    private readonly IAdUnitController embeddedSquareController = new EmbeddedSquareController();
    private readonly IAdUnitController interstitialController = new InterstitialController();
    private readonly IAdUnitController bannerController = new BannerController();
    private readonly IAdUnitController rewardedController = new RewardedController();
    private readonly MoreGamesController moreGamesController = new();
    private readonly IAdUnitController interactiveIconsController = new InteractiveIconsController();
    private CrossPromoConfigNode? configNode;
    private string lastAdvertisingId = ZeroAdvertisingId;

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

    private static IEnumerable<T> CreateAll<T>() =>
        ReflectionUtility.GetInheritingTypes(typeof(T)).Select(type => ReflectionUtility.CreateInstance(type)).OfType<T>();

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
}
