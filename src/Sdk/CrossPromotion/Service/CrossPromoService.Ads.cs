namespace Norvella.CrossPromo;

// Availability and ads by unit and placement.
public sealed partial class CrossPromoService
{
    private static readonly Dictionary<Type, AdUnit> UnitsByAdType = new()
    {
        [typeof(Banner)] = AdUnit.Banner,
        [typeof(EmbeddedSquare)] = AdUnit.EmbeddedSquare,
        [typeof(Interstitial)] = AdUnit.Interstitial,
        [typeof(Rewarded)] = AdUnit.Rewarded,
        [typeof(MoreGames)] = AdUnit.MoreGames,
        [typeof(InteractiveIcon)] = AdUnit.InteractiveIcon,
    };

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

    private static string? OfflineQueueIf(bool isOffline, string? placement) =>
        isOffline ? CrossPromoConfigNode.OfflineQueueName : placement;

    private string? DefaultPlacementOf(AdUnit adUnit) => GetAdUnitConfiguration(adUnit)?.defaultPlacementIdentifier;

    private static AdUnit UnitOf<T>() =>
        UnitsByAdType.TryGetValue(typeof(T), out var adUnit) ? adUnit : throw new ArgumentException($"Unsupported ad type: {typeof(T)}");
}
