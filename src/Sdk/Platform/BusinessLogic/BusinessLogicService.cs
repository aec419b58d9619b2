/*
 * Owns the three trackers and routes outside events to them. Initialize creates the trackers, asks
 * for remote values, then subscribes to purchases, attribution and ads; Deinitialize removes these
 * subscriptions. Remote values are kept in one field and applied to all trackers together. Remote
 * config, attribution and ads are optional, and a missing one only leaves out its own wiring.
 */
using Driftrow.Engine;
using Norvella.Advertisements;
using Norvella.Attribution;
using Norvella.Facebook;
using Norvella.Firebase;

namespace Norvella.BusinessLogic;

/// <summary>Creates the three trackers, and feeds them from ads, purchases, attribution and the remote values.</summary>
[InitializeAfterServices(
    typeof(IAttributionService),
    typeof(IFacebookService),
    typeof(IFirebaseRemoteConfigService),
    typeof(IAdvertisementsService)
)]
public sealed class BusinessLogicService : CoreService, IBusinessLogicService
{
    private BusinessLogicConfigNode? configNode;
    private IapRevenueTracking? iapRevenueTracking;
    private AdImpressionTracking? adImpressionTracking;
    private BasicAnalyticsTracking? analyticsTracking;
    private IFirebaseRemoteConfigService? remoteConfigService;
    private IAttributionService? attributionService;
    /// <summary>
    /// The latest remote values, null until a fetch delivers some. ApplySettings passes them on as
    /// they are.
    /// </summary>
    private IReadOnlyDictionary<string, string>? remoteConfig;
    private AdEventBinding? adEvents;

    public IPurchaseDataSource PurchaseStatus => IapRevenueTracking;

    // The trackers are created lazily, because the ad service may start first and access them.
    public IapRevenueTracking IapRevenueTracking => iapRevenueTracking ??= new(Node);

    public AdImpressionTracking AdImpressionTracking => adImpressionTracking ??= new(Node);

    public BasicAnalyticsTracking AnalyticsTracking => analyticsTracking ??= new(Node);

    /// <summary>
    /// Fetched on first use, since a tracker may be requested before Initialize has run.
    /// </summary>
    private BusinessLogicConfigNode Node =>
        configNode ??= Core.Config.GetConfigNode<BusinessLogicConfigNode>(BusinessLogicConfigNode.ConfigKey);

    public void TrackCustomAdImpression(IAdImpressionInfo impression) => AdImpressionTracking.TrackAdImpression(impression);

    public void TrackCustomPurchase(double revenue, string currency, string contentId) =>
        IapRevenueTracking.TrackCustomPurchase(revenue, currency, contentId);

    protected override void Initialize()
    {
        // Reading the properties forces creation, so the trackers exist and hold local settings
        // before any event can arrive.
        _ = (IapRevenueTracking, AdImpressionTracking, AnalyticsTracking);
        remoteConfigService = Core.GetService<IFirebaseRemoteConfigService>();
        attributionService = Core.GetService<IAttributionService>();
        if (Node.importFirebaseConfig && remoteConfigService != null)
        {
            // The second callback carries no values, so it applies whatever remoteConfig holds,
            // which is null before the first successful fetch.
            remoteConfigService.FetchRemoteConfig(OnRemoteConfigFetched, ApplySettings);
            remoteConfigService.RemoteConfigUpdated += OnRemoteConfigUpdated;
        }

        Purchases.Reported += OnPurchase;
        if (attributionService != null)
            BindAttribution(attributionService);
        // This return must stay behind the other wiring, because it ends the method when there is
        // no ad service.
        if (Core.GetService<IAdvertisementsService>() is not { } ads)
            return;
        // Getting a controller may start the ad service. A failure there must not fail this service, and with it the whole SDK.
        Guard.Run(() => adEvents = new AdEventBinding(ads, AdImpressionTracking, AnalyticsTracking), this);
    }

    protected override void Deinitialize()
    {
        remoteConfigService?.RemoteConfigUpdated -= OnRemoteConfigUpdated;
        Purchases.Reported -= OnPurchase;
        // The handlers are method groups on the same tracker instance that BindAttribution used,
        // which is why the removal finds them. The fields are cleared only after this.
        attributionService?.ConversionDataReceived -= AnalyticsTracking.ConversionDataReceived;
        attributionService?.ConversionDataFailed -= AnalyticsTracking.ConversionDataFail;
        adEvents?.Dispose();
        remoteConfigService = null;
        attributionService = null;
        adEvents = null;
    }

    private void BindAttribution(IAttributionService attribution)
    {
        // The result may have arrived before this service started, and its event is not raised
        // again for a late subscriber, so the current status is handled first.
        switch (attribution.ConversionDataStatus)
        {
            case ConversionStatus.Received:
                AnalyticsTracking.ConversionDataReceived(attribution.ConversionData);
                break;
            case ConversionStatus.Failed:
                AnalyticsTracking.ConversionDataFail("Error conversion status have status failed.");
                break;
            default:
                // A status that is neither received nor failed also sets the network to "unknown".
                // If data comes later, the subscription below replaces it.
                AnalyticsTracking.ConversionDataFail("Unexpected conversion status encountered.");
                break;
        }

        attribution.ConversionDataReceived += AnalyticsTracking.ConversionDataReceived;
        attribution.ConversionDataFailed += AnalyticsTracking.ConversionDataFail;
    }

    /// <summary>
    /// Only the cost text is used for revenue; the product id is ignored.
    /// </summary>
    private void OnPurchase(string productId, string baseCost) => IapRevenueTracking.TrackPurchase(baseCost);

    private void OnRemoteConfigFetched(IReadOnlyDictionary<string, string> values)
    {
        remoteConfig = values;
        ApplySettings();
    }

    /// <summary>
    /// The changed keys are not needed, because the complete set of values is stored and applied
    /// again.
    /// </summary>
    private void OnRemoteConfigUpdated(IReadOnlyDictionary<string, string> values, IReadOnlyList<string> changedKeys) =>
        OnRemoteConfigFetched(values);

    /// <summary>
    /// Runs after each fetch or update, so the SetConfiguration methods must cope with repeated
    /// calls and with null remote values.
    /// </summary>
    private void ApplySettings()
    {
        IapRevenueTracking.SetConfiguration(Node, remoteConfig);
        AdImpressionTracking.SetConfiguration(Node, remoteConfig);
        AnalyticsTracking.SetConfiguration(Node, remoteConfig);
    }
}
