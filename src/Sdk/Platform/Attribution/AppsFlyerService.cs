using Driftrow.Engine;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>Attribution of installs. It starts once the player has been asked for every consent, whatever they answered.</summary>
[RequiredServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
[InitializeAfterServices(typeof(IFirebaseService), typeof(IFirebaseMessagingService))]
public sealed partial class AppsFlyerService : CoreService, IAttributionService
{
    private static readonly PerHost<AppsFlyerState> Shared = new(() => new AppsFlyerState());

    private readonly AppsFlyerAdditionalDataController additionalDataController = new();
    private AppsFlyerConfigNode configNode = new();
    private bool hasCustomUserId;

    public event Action? AttributionProviderStarted
    {
        add => State.ProviderStarted += value;
        remove => State.ProviderStarted -= value;
    }

    public bool IsAttributionProviderStarted => State.IsProviderStarted;

    public string UniqueDeviceId => AppsFlyerSdk.GetAppsFlyerId();

    private static AppsFlyerState State => Shared.Value;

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
            UnsubscribeFromConsent();
            var consents = Core.GetService<IConsentService>()!;
            consents.ConsentChanged += ConsentChanged;
            consents.AskForConsentFailed += AskForConsentFailed;
            additionalDataController.CreateDataSources();
            return;
        }

        LogStep(nameof(StartAttributionProvider));
        State.AppsFlyerStarted = true;
        SetDefaultUserId();
        additionalDataController.GetAdditionalData(FinishStart);
    }

    public void SetCustomUserId(string id)
    {
        hasCustomUserId = true;
        AppsFlyerSdk.SetCustomerUserId(id);
        if (configNode is { startAutomatically: true, startRequiresCustomUserId: true })
            StartAttributionProvider();
    }

    public void SetAdditionalData(IReadOnlyDictionary<string, string>? additionalData)
    {
        if (additionalData is not { Count: > 0 })
        {
            Log.WarningFormat("{0} :: {1} :: Additional data is empty.", nameof(AppsFlyerService), nameof(SetAdditionalData));
            return;
        }

        LogStep(nameof(SetAdditionalData), $"Setting  '{additionalData.Count}' additional data parameters.");
        AppsFlyerSdk.SetAdditionalData(additionalData);
    }

    protected override void Initialize()
    {
        configNode = Core.Config.GetConfigNode<AppsFlyerConfigNode>(AppsFlyerConfigNode.ConfigKey);
        var listener = State.AppsFlyerListener;
        listener.ConversionDataSuccess += OnConversionDataSuccess;
        listener.ConversionDataFail += OnConversionDataFail;
        listener.DeepLinkReceived += OnDeepLink;
        AppsFlyerSdk.InitSDK(configNode.devKey, Core.GetService<IApplicationMetadataService>()!.StoreApplicationIdentifier, listener);
        AppsFlyerSdk.SubscribeForDeepLink();
        AppsFlyerSdk.SetIsDebug(configNode.debugMode);
        AppsFlyerSdk.EnableTCFDataCollection(true);
        if (configNode is { startAutomatically: true, startRequiresCustomUserId: false })
            StartAttributionProvider();
    }

    protected override void Deinitialize()
    {
        var listener = State.AppsFlyerListener;
        listener.ConversionDataSuccess -= OnConversionDataSuccess;
        listener.ConversionDataFail -= OnConversionDataFail;
        listener.DeepLinkReceived -= OnDeepLink;
        UnsubscribeFromConsent();
    }

    private static void LogStep(string method, string? step = null) =>
        Log.Info(() => step == null ? $"{nameof(AppsFlyerService)} :: {method}" : $"{nameof(AppsFlyerService)} :: {method} :: {step}");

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

    private void ConsentChanged(ConsentType type)
    {
        LogStep(nameof(ConsentChanged), $"{type}");
        StartIfAsked();
    }

    // A failed question counts as asked, but changes no consent.
    private void AskForConsentFailed(string error) => StartIfAsked();

    private void StartIfAsked()
    {
        if (!HasRequiredConsents())
            return;
        UnsubscribeFromConsent();
        StartAttributionProvider();
    }

    private void UnsubscribeFromConsent()
    {
        if (Core.GetService<IConsentService>() is not { } consents)
            return;
        consents.ConsentChanged -= ConsentChanged;
        consents.AskForConsentFailed -= AskForConsentFailed;
    }

    /// <summary>Uses the analytics instance id as the attribution user id, unless the app sets a custom one.</summary>
    private void SetDefaultUserId()
    {
        if (hasCustomUserId || configNode.startRequiresCustomUserId)
            return;
        if (Core.GetService<IFirebaseService>()?.AppInstanceId is not { Length: > 0 } id)
            return;
        LogStep(nameof(StartAttributionProvider), "Set custom user id");
        AppsFlyerSdk.SetCustomerUserId(id);
    }

    /// <summary>Sends the push token to the provider, which detects an uninstall when a push message can't be delivered.</summary>
    private static void TrackUninstalls()
    {
        if (Core.GetService<IFirebaseMessagingService>() is not { } messages)
            return;
        if (messages.Token is { Length: > 0 } token)
            AppsFlyerSdk.UpdateServerUninstallToken(token);
        else
            messages.TokenReceived += AppsFlyerSdk.UpdateServerUninstallToken;
    }

    private void FinishStart(IReadOnlyDictionary<string, string> additionalData)
    {
        SetAdditionalData(additionalData);
        if (configNode is { userInviteAttribution: true, oneLinkId.Length: > 0 })
        {
            LogStep("SetUserInviteAttribution", configNode.oneLinkId);
            AppsFlyerSdk.SetAppInviteOneLinkID(configNode.oneLinkId);
        }

        AppsFlyerSdk.StartSDK();
        State.IsProviderStarted = true;
        SendPendingReports();
        TrackUninstalls();
        LogStep(nameof(AttributionProviderStarted));
        Guard.Raise(State.ProviderStarted);
    }
}
