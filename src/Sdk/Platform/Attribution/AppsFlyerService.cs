/*
 * Brings the attribution provider from initialization to its start and passes reports and results
 * between it and the app. Initialize attaches the listener and sets up the native SDK;
 * StartAttributionProvider then either waits for consent or collects additional data, after which
 * FinishStart starts the SDK and sends the reports queued so far. Conversion and deep link
 * callbacks are stored and raised as events. Progress, queue and results live in a static
 * AppsFlyerState, so a new service instance does not start the provider again. Deinitialize
 * detaches this instance but leaves that state alone.
 */
using System.Globalization;
using Driftrow.Engine;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>Attribution of installs. It starts once the player has been asked for every consent, whatever they answered.</summary>
[RequiredServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
[InitializeAfterServices(typeof(IFirebaseService), typeof(IFirebaseMessagingService))]
public sealed class AppsFlyerService : CoreService, IAttributionService
{
    /// <summary>
    /// Static, so that successive service instances share one state; the code below reaches it
    /// through State.
    /// </summary>
    private static readonly PerHost<AppsFlyerState> shared = new(() => new AppsFlyerState());

    private readonly AppsFlyerAdditionalDataController additionalDataController = new();
    /// <summary>
    /// Holds the defaults until Initialize loads the configured node. With them, an early
    /// SetCustomUserId starts nothing, because startRequiresCustomUserId is false.
    /// </summary>
    private AppsFlyerConfigNode configNode = new();
    /// <summary>
    /// Keeps SetDefaultUserId from overwriting an id that the app has set while the start was still
    /// waiting.
    /// </summary>
    private bool hasCustomUserId;

    public event Action? AttributionProviderStarted
    {
        // Handlers go into the shared state, so they are also called when the start was begun by
        // an earlier instance. They stay there after Deinitialize until they are removed.
        add => State.ProviderStarted += value;
        remove => State.ProviderStarted -= value;
    }

    /// <summary>
    /// Unlike the handlers of AttributionProviderStarted, those of the four data events belong to
    /// this instance, so subscribers must register again with a new one.
    /// </summary>
    public event Action<IReadOnlyDictionary<string, object?>>? ConversionDataReceived;

    public event Action<string>? ConversionDataFailed;

    public event Action<IReadOnlyDictionary<string, object?>>? DeepLinkDataReceived;

    public event Action<string>? DeepLinkDataFailed;

    public bool IsAttributionProviderStarted => State.IsProviderStarted;

    /// <summary>
    /// Asks the native SDK on each read; empty if it returns no id.
    /// </summary>
    public string UniqueDeviceId => AppsFlyerSdk.GetAppsFlyerId();

    public ConversionStatus ConversionDataStatus => State.ConversionDataStatus;

    public IReadOnlyDictionary<string, object?>? ConversionData => State.ConversionData;

    public DeepLinkStatus DeepLinkDataStatus => State.DeepLinkDataStatus;

    public IReadOnlyDictionary<string, object?>? DeepLinkData => State.DeepLinkData;

    private static AppsFlyerState State => shared.Value;

    /// <summary>
    /// May be called repeatedly. Without the required consents it just subscribes to the consent
    /// events, whose handlers call it again; with them it begins the start, which finishes later in
    /// FinishStart.
    /// </summary>
    public void StartAttributionProvider()
    {
        if (State.AppsFlyerStarted)
        {
            LogStep(nameof(StartAttributionProvider), "already started");
            return;
        }

        if (!HasRequiredConsents())
        {
            LogStep(nameof(StartAttributionProvider), "Waiting for consent");
            // Removes handlers left by an earlier call, which would otherwise be attached twice
            // and run twice for each consent event.
            UnsubscribeFromConsent();
            var consents = Core.GetService<IConsentService>()!;
            consents.ConsentChanged += ConsentChanged;
            consents.AskForConsentFailed += AskForConsentFailed;
            // Uses the waiting time to create the sources, so the later start does not have to.
            additionalDataController.CreateDataSources();
            return;
        }

        LogStep(nameof(StartAttributionProvider));
        // Set before the data is collected, which can take seconds, so that a second call in the
        // meantime does not start the provider twice. IsProviderStarted stays false until
        // FinishStart.
        State.AppsFlyerStarted = true;
        SetDefaultUserId();
        additionalDataController.GetAdditionalData(FinishStart);
    }

    public void SetCustomUserId(string id)
    {
        hasCustomUserId = true;
        AppsFlyerSdk.SetCustomerUserId(id);
        // Initialize leaves the start to this method in this configuration. Consent is still
        // checked, so the call may end in waiting.
        if (configNode is { startAutomatically: true, startRequiresCustomUserId: true })
            StartAttributionProvider();
    }

    public void SetAdditionalData(IReadOnlyDictionary<string, string>? additionalData)
    {
        // Refuses null and empty alike. FinishStart passes an empty dictionary when no source
        // delivered anything, so this warning does not stop the start.
        if (additionalData is not { Count: > 0 })
        {
            Log.WarningFormat("{0} :: {1} :: Additional data is empty.", nameof(AppsFlyerService), nameof(SetAdditionalData));
            return;
        }

        LogStep(nameof(SetAdditionalData), $"Setting  '{additionalData.Count}' additional data parameters.");
        AppsFlyerSdk.SetAdditionalData(additionalData);
    }

    public void SendEvent(string eventName) => SendEvent(eventName, null);

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters)
    {
        // The caller may change the parameters before they are sent.
        var copy = parameters?.ToDictionary();
        // What is queued is the call with its copied parameters; it runs now if the provider has
        // started, otherwise from FinishStart.
        Report(() => AppsFlyerSdk.SendEvent(eventName, copy));
    }

    public void TrackPurchase(double revenue, string currency, string contentId) =>
        SendEvent("af_purchase", DescribePurchase(revenue, currency, contentId));

    public void TrackCustomPurchase(double revenue, string currency, string contentId, string purchaseSource)
    {
        // Each call builds a new dictionary, so adding a key here does not affect other purchases.
        var purchase = DescribePurchase(revenue, currency, contentId);
        purchase["purchase_source"] = purchaseSource;
        SendEvent("af_custom_purchase", purchase);
    }

    public void LogAdRevenue(
        string monetizationNetwork,
        AdRevenueMediation mediation,
        double revenue,
        string revenueCurrency,
        IReadOnlyDictionary<string, string>? revenueParameters
    )
    {
        // The provider's numeric ids of the mediation networks.
        int? mediationNetwork = mediation switch
        {
            AdRevenueMediation.LevelPlay => 2,
            AdRevenueMediation.AppLovinMax => 3,
            AdRevenueMediation.Custom => 13,
            AdRevenueMediation.Direct => 14,
            _ => null,
        };
        // Null stands for a mediation type without a provider id: Other or an undefined value.
        // Direct, for example, passes as 14.
        if (mediationNetwork is { } network)
        {
            var copy = revenueParameters?.ToDictionary();
            Report(() => AppsFlyerSdk.LogAdRevenue(monetizationNetwork, network, revenueCurrency, revenue, copy));
            return;
        }

        Log.WarningFormat(
            "{0} :: {1} :: AppsFlyer will not log ad revenue for mediation type other.",
            nameof(AppsFlyerService),
            nameof(LogAdRevenue)
        );
    }

    protected override void Initialize()
    {
        configNode = Core.Config.GetConfigNode<AppsFlyerConfigNode>(AppsFlyerConfigNode.ConfigKey);
        var listener = State.AppsFlyerListener;
        // Attached before InitSDK, so that a callback arriving during or right after
        // initialization finds its handler.
        listener.ConversionDataSuccess += OnConversionDataSuccess;
        listener.ConversionDataFail += OnConversionDataFail;
        listener.DeepLinkReceived += OnDeepLink;
        // The metadata service is declared in RequiredServices, which is why its result is used
        // without a null check.
        AppsFlyerSdk.InitSDK(configNode.devKey, Core.GetService<IApplicationMetadataService>()!.StoreApplicationIdentifier, listener);
        AppsFlyerSdk.SubscribeForDeepLink();
        AppsFlyerSdk.SetIsDebug(configNode.debugMode);
        AppsFlyerSdk.EnableTCFDataCollection(true);
        // Otherwise the start is left to SetCustomUserId or, with startAutomatically off, to an
        // explicit call by the app.
        if (configNode is { startAutomatically: true, startRequiresCustomUserId: false })
            StartAttributionProvider();
    }

    protected override void Deinitialize()
    {
        // The listener outlives this instance and would go on calling its handlers if they stayed
        // attached. The provider itself is not stopped.
        var listener = State.AppsFlyerListener;
        listener.ConversionDataSuccess -= OnConversionDataSuccess;
        listener.ConversionDataFail -= OnConversionDataFail;
        listener.DeepLinkReceived -= OnDeepLink;
        UnsubscribeFromConsent();
    }

    /// <summary>
    /// Checks that the questions were asked, not how they were answered. With an Unavailable
    /// advertising consent, having asked for Legal is enough and the result is true after a
    /// warning; with any other status, all consents must have been asked for, and Unknown still
    /// gives false.
    /// </summary>
    private static bool HasRequiredConsents()
    {
        var consents = Core.GetService<IConsentService>()!;
        var status = consents.GetConsents(ConsentType.AdvertisingIdentifier).First().Status;
        // An unavailable consent has no view, so the player is never asked for it.
        if (!consents.DidAskForConsent(status == ConsentStatus.Unavailable ? ConsentType.Legal : ConsentType.All))
            return false;
        if (status == ConsentStatus.Unavailable)
        {
            Log.WarningFormat(
                "{0} :: {1} :: Advertising ID Consent Status Unavailable. "
                    + "Check Consent Service configuration AppsFlyer required Advertising Id consent for proper working.",
                nameof(AppsFlyerService),
                nameof(HasRequiredConsents)
            );
        }

        return status != ConsentStatus.Unknown;
    }

    /// <summary>
    /// The type is just logged: whichever consent changed, the whole condition is checked again.
    /// </summary>
    private void ConsentChanged(ConsentType type)
    {
        LogStep(nameof(ConsentChanged), $"{type}");
        StartIfAsked();
    }

    // A failed question counts as asked, but changes no consent.
    private void AskForConsentFailed(string error) => StartIfAsked();

    private void StartIfAsked()
    {
        // One consent can change while others are still open; the handlers then stay attached and
        // wait for the next event.
        if (!HasRequiredConsents())
            return;
        // Detached before the start, so that later consent changes no longer lead here.
        UnsubscribeFromConsent();
        StartAttributionProvider();
    }

    private void UnsubscribeFromConsent()
    {
        // Deinitialize also comes through here, so a missing consent service is tolerated.
        // Removing a handler that was not attached does nothing.
        if (Core.GetService<IConsentService>() is not { } consents)
            return;
        consents.ConsentChanged -= ConsentChanged;
        consents.AskForConsentFailed -= AskForConsentFailed;
    }

    /// <summary>Uses the analytics instance id as the attribution user id, unless the app sets a custom one.</summary>
    private void SetDefaultUserId()
    {
        // With startRequiresCustomUserId, the app is expected to supply the id, so the default
        // must not take its place.
        if (hasCustomUserId || configNode.startRequiresCustomUserId)
            return;
        // A missing Firebase service, a null id and an empty id all end here, and the start goes
        // on without a default user id.
        if (Core.GetService<IFirebaseService>()?.AppInstanceId is not { Length: > 0 } id)
            return;
        LogStep(nameof(StartAttributionProvider), "Set custom user id");
        AppsFlyerSdk.SetCustomerUserId(id);
    }

    /// <summary>
    /// Second half of the start, called on the main thread once the additional data is collected.
    /// The settings are passed to the native SDK before StartSDK, and the handlers are told last,
    /// when the queued reports have been handled.
    /// </summary>
    private void FinishStart(IReadOnlyDictionary<string, string> additionalData)
    {
        SetAdditionalData(additionalData);
        if (configNode is { userInviteAttribution: true, oneLinkId.Length: > 0 })
        {
            LogStep("SetUserInviteAttribution", configNode.oneLinkId);
            AppsFlyerSdk.SetAppInviteOneLinkID(configNode.oneLinkId);
        }

        AppsFlyerSdk.StartSDK();
        // Set after StartSDK, since the provider drops earlier reports, and before the queue is
        // drained, so that a report added during the drain is sent by its own caller.
        State.IsProviderStarted = true;
        SendPendingReports();
        TrackUninstalls();
        LogStep(nameof(AttributionProviderStarted));
        Guard.Raise(State.ProviderStarted);
    }

    /// <summary>Sends the push token to the provider, which detects an uninstall when a push message can't be delivered.</summary>
    private static void TrackUninstalls()
    {
        // Messaging is optional: without the service, uninstalls are not tracked and the start
        // goes on.
        if (Core.GetService<IFirebaseMessagingService>() is not { } messages)
            return;
        // A token that is already there is sent at once. Otherwise the static SDK method is
        // attached as the handler, which sends a token when it arrives and keeps no reference to
        // this instance.
        if (messages.Token is { Length: > 0 } token)
            AppsFlyerSdk.UpdateServerUninstallToken(token);
        else
            messages.TokenReceived += AppsFlyerSdk.UpdateServerUninstallToken;
    }

    /// <summary>
    /// Sends a report, or holds it until the provider has started, which drops all earlier ones. May be called from any thread.
    /// </summary>
    private static void Report(Action send)
    {
        // The order matters: if the flag were tested first, FinishStart could set it and empty the
        // queue before this report was added, leaving it unsent until another one came.
        State.PendingReports.Enqueue(send);
        if (State.IsProviderStarted)
            SendPendingReports();
    }

    private static void SendPendingReports()
    {
        // Can run on the main thread from FinishStart and on a reporting thread at the same time;
        // each report is dequeued once, so it goes out once.
        while (State.PendingReports.TryDequeue(out var send))
            Guard.Run(send);
    }

    /// <summary>
    /// Parameters are strings, and the revenue is formatted independently of the device's language,
    /// so 0.5 is always sent as "0.5".
    /// </summary>
    private static Dictionary<string, string> DescribePurchase(double revenue, string currency, string contentId) =>
        new()
        {
            ["af_currency"] = currency,
            ["af_revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
            ["af_quantity"] = "1",
            ["af_content_id"] = contentId,
        };

    private void OnConversionDataSuccess(string text)
    {
        LogStep(nameof(OnConversionDataSuccess), $"conversionData={text}");
        // Stays empty if the text parses; otherwise it carries the parser's message to
        // ConversionDataFailed.
        var failure = "";
        try
        {
            State.ConversionData = AppsFlyerSdk.CallbackStringToDictionary(text);
        }
        catch (FormatException error)
        {
            failure = error.Message;
            Log.WarningFormat(
                "{0} :: {1} :: Exception while parsing conversion data={2}",
                nameof(AppsFlyerService),
                nameof(OnConversionDataSuccess),
                failure
            );
        }

        // If parsing failed, data from an earlier callback is still used.
        if (State.ConversionData is not { } data)
        {
            // No data now or from before: for example, the first callback of the process brought
            // text that is not a JSON object.
            FailConversion(failure);
            return;
        }

        // Status and data are both stored by now, so a handler that reads the properties sees the
        // same result as its argument.
        State.ConversionDataStatus = ConversionStatus.Received;
        Guard.Raise(ConversionDataReceived, data);
    }

    private void OnConversionDataFail(string error)
    {
        LogStep(nameof(OnConversionDataFail), $"error={error}");
        FailConversion(error);
    }

    /// <summary>
    /// Common end for an error reported by the provider and for text that can't be parsed. The
    /// stored conversion data is not cleared.
    /// </summary>
    private void FailConversion(string error)
    {
        State.ConversionDataStatus = ConversionStatus.Failed;
        Guard.Raise(ConversionDataFailed, error);
    }

    private void OnDeepLink(DeepLinkEvent link)
    {
        // Stored for every outcome and before any event, so handlers of either event can read the
        // current status.
        State.DeepLinkDataStatus = link.Status;
        switch (link.Status)
        {
            case DeepLinkStatus.Found:
                // The other cases leave DeepLinkData untouched, so it keeps the last link found
                // even when the status says otherwise.
                State.DeepLinkData = link.Values;
                Guard.Raise(DeepLinkDataReceived, link.Values);
                break;
            case DeepLinkStatus.NotFound:
                Guard.Raise(DeepLinkDataFailed, "Deep link not found");
                break;
            // Every status but Found and NotFound is reported as an error, with the link's own
            // error text.
            default:
                Guard.Raise(DeepLinkDataFailed, $"Deep link Error:  {link.Error}");
                break;
        }
    }

    /// <summary>
    /// The full line is put together when Log.Info invokes the lambda, but a step passed as an
    /// interpolated string has already been formatted by the caller.
    /// </summary>
    private static void LogStep(string method, string? step = null) =>
        Log.Info(() => step == null ? $"{nameof(AppsFlyerService)} :: {method}" : $"{nameof(AppsFlyerService)} :: {method} :: {step}");
}
