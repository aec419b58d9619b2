/*
 * Defines what the SDK asks of an attribution provider: results arrive through events, while
 * status and data properties let late callers read them. A consumer that starts late must check
 * the status before it subscribes, as BusinessLogicService does with ConversionDataStatus. The
 * service attribute makes core initialization fail when this service fails to initialize.
 */
namespace Norvella.Attribution;

/// <summary>Provides the source of the install, and reports events and revenue to the attribution provider.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAttributionService : ICoreService
{
    /// <summary>
    /// Carries the raw key-value data; BasicAnalyticsTracking reads keys such as "af_status" and
    /// "media_source" from it and tolerates missing ones.
    /// </summary>
    event Action<IReadOnlyDictionary<string, object?>>? ConversionDataReceived;

    event Action<string>? ConversionDataFailed;

    event Action<IReadOnlyDictionary<string, object?>>? DeepLinkDataReceived;

    event Action<string>? DeepLinkDataFailed;

    event Action? AttributionProviderStarted;

    ConversionStatus ConversionDataStatus { get; }

    bool IsAttributionProviderStarted { get; }

    /// <summary>The provider's own identifier of this device.</summary>
    string UniqueDeviceId { get; }

    IReadOnlyDictionary<string, object?>? ConversionData { get; }

    DeepLinkStatus DeepLinkDataStatus { get; }

    IReadOnlyDictionary<string, object?>? DeepLinkData { get; }

    void StartAttributionProvider();

    void SetCustomUserId(string id);

    void SendEvent(string eventName);

    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters);

    void TrackPurchase(double revenue, string currency, string contentId);

    void TrackCustomPurchase(double revenue, string currency, string contentId, string purchaseSource);

    /// <summary>
    /// AdImpressionTracking calls this once per impression, with the revenue of that impression and
    /// not the lifetime total.
    /// </summary>
    void LogAdRevenue(
        string monetizationNetwork,
        AdRevenueMediation mediation,
        double revenue,
        string revenueCurrency,
        IReadOnlyDictionary<string, string>? revenueParameters
    );

    [Obsolete("Implement IAttributionAdditionalDataSource instead.")]
    void SetAdditionalData(IReadOnlyDictionary<string, string>? additionalData);
}
