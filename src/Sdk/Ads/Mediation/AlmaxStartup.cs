using Driftrow.Engine;
using Driftrow.Engine.Native;
using Norvella.Attribution;
using Norvella.Privacy;

namespace Norvella.Advertisements.AlMax;

/// <summary>Initialises the mediation once consent, attribution and the media source are all known, in any order.</summary>
internal sealed class AlmaxStartup
{
    private const string FacebookAudienceNetworkTemplateId = "ax0Nljnj2szF_r";

    private bool consentKnown;
    private bool attributionKnown;
    private bool mediaSourceDetected;
    private bool initializationComplete;
    private bool initializationInProgress;
    private Action? firstCallback;
    private Action? deferredInitializationCallback;
    private IConsentService? consents;
    private IAttributionService? attribution;

    /// <summary>Where the player's install came from; null if that is unknown or not asked for.</summary>
    public string? MediaSource { get; private set; }

    public void EnsureInitialization(Action? onCompleted)
    {
        if (initializationInProgress && Core.GetService<IConsentService>() is { } current && current != consents)
            FollowServices();
        if (initializationComplete)
            onCompleted?.Invoke();
        else if (initializationInProgress)
            deferredInitializationCallback += onCompleted;
        else
            Begin(onCompleted);
    }

    private void Begin(Action? onCompleted)
    {
        initializationInProgress = true;
        firstCallback = onCompleted;
        var settings = AlmaxConfigNode.Current;
        AlMaxSdk.SetSdkKey(settings.appLovinId);
        AlMaxSdk.SetVerboseLogging(settings.enableMediationLogs);
        if (!settings.enableMediationLogs)
            AlMaxSdk.SetExtraParameter("disable_all_logs", "true");
        AlMaxSdk.Initialized += () => Complete(settings);
        FollowServices();
    }

    /// <summary>Follows the running services. A restart of the SDK replaces them.</summary>
    private void FollowServices()
    {
        WaitForConsent();
        WaitForAttribution(AlmaxConfigNode.Current);
    }

    private void WaitForConsent()
    {
        if (consents != null)
        {
            consents.ConsentChanged -= AfterIdfaConsent;
            consents.ConsentChanged -= OnConsentChanged;
            consents.AskForConsentFailed -= OnAskForConsentFailed;
        }

        consents = Core.GetService<IConsentService>();
        if (consents == null)
        {
            Log.Error("[AlmaxInitializer] There is no consent service, so ads can't be asked for.");
            return;
        }

        var status = consents.GetConsents(ConsentType.AdvertisingIdentifier).FirstOrDefault()?.Status ?? ConsentStatus.Unknown;
        if (status != ConsentStatus.Unknown)
            AfterIdfaConsent(ConsentType.AdvertisingIdentifier);
        else
            consents.ConsentChanged += AfterIdfaConsent;
    }

    /// <summary>
    /// Continues once advertising-id consent is resolved. It is requested after legal consent, so both have been asked by then.
    /// </summary>
    private void AfterIdfaConsent(ConsentType type)
    {
        if (type != ConsentType.AdvertisingIdentifier)
            return;
        consents!.ConsentChanged -= AfterIdfaConsent;
        // Consent can change at any time.
        consents.ConsentChanged += OnConsentChanged;
        consents.AskForConsentFailed += OnAskForConsentFailed;
        if (consents.GetConsentStatus(AlmaxInitializer.UsercentricsTemplateId) != ConsentStatus.Unknown)
            SetConsent();
        else
            SetConsentIfAsked();
    }

    private void OnConsentChanged(ConsentType type)
    {
        if (type == ConsentType.Legal)
            SetConsent();
    }

    private void OnAskForConsentFailed(string error) => SetConsentIfAsked();

    private void SetConsentIfAsked()
    {
        if (consents!.DidAskForConsent(ConsentType.Legal))
            SetConsent();
    }

    private void SetConsent()
    {
        var isGranted = IsGranted(AlmaxInitializer.UsercentricsTemplateId);
        consentKnown = true;
        AlMaxSdk.SetHasUserConsent(isGranted);
        AlMaxSdk.SetDoNotSell(!isGranted);
        if (IsGranted(FacebookAudienceNetworkTemplateId))
            AllowAudienceNetwork();
        InitializeIfReady();
    }

    private bool IsGranted(string template) => consents!.GetConsentStatus(template) == ConsentStatus.Granted;

    /// <summary>Turns off Audience Network's limited data use. The native class is missing in builds without that adapter.</summary>
    private static void AllowAudienceNetwork()
    {
        try
        {
            using var settings = NativeBridge.Open("com.facebook.ads.AdSettings");
            settings.Call("setDataProcessingOptions", Array.Empty<string>(), 0, 0);
        }
        catch (NativeException error)
        {
            Log.InfoFormat("[AlmaxInitializer] Audience Network was not told of the consent: {0}", error.Message);
        }
    }

    private void WaitForAttribution(AlmaxConfigNode settings)
    {
        if (attribution != null)
        {
            attribution.AttributionProviderStarted -= AttributionInit;
            attribution.ConversionDataReceived -= SetMediaSource;
            attribution.ConversionDataFailed -= ConversionDataFailed;
        }

        attribution = Core.GetService<IAttributionService>();
        if (attribution is { IsAttributionProviderStarted: false })
            attribution.AttributionProviderStarted += AttributionInit;
        else
            AttributionInit();

        if (attribution == null || !settings.enableSegmentationByMediaSource)
            MediaSourceDetected();
        else if (attribution.ConversionDataStatus != ConversionStatus.Unspecified)
            SetMediaSource(attribution.ConversionData);
        else
        {
            attribution.ConversionDataReceived += SetMediaSource;
            attribution.ConversionDataFailed += ConversionDataFailed;
        }
    }

    private void AttributionInit()
    {
        attributionKnown = true;
        if (attribution != null)
            AlMaxSdk.SetUserId(attribution.UniqueDeviceId);
        InitializeIfReady();
    }

    private void ConversionDataFailed(string error) => SetMediaSource(attribution!.ConversionData);

    private void SetMediaSource(IReadOnlyDictionary<string, object?>? data)
    {
        attribution!.ConversionDataReceived -= SetMediaSource;
        attribution.ConversionDataFailed -= ConversionDataFailed;
        if (data?.GetValueOrDefault("af_status") is "Non-organic" && data.GetValueOrDefault("media_source") is { } source)
        {
            MediaSource = source.ToString();
        }

        MediaSourceDetected();
    }

    private void MediaSourceDetected()
    {
        mediaSourceDetected = true;
        InitializeIfReady();
    }

    /// <summary>Initialises the mediation if all three prerequisites are met and it has not been initialised yet.</summary>
    private void InitializeIfReady()
    {
        if (initializationComplete || !consentKnown || !attributionKnown || !mediaSourceDetected)
            return;
        AlMaxSdk.InitializeSdk();
        initializationComplete = true;
        Guard.Raise(firstCallback);
    }

    private void Complete(AlmaxConfigNode settings)
    {
        if (settings.showMediationDebugOnStart)
            AlMaxSdk.ShowMediationDebugger();
        Log.Info("[AlmaxInitializer] SDK Initialized");
        Guard.Raise(deferredInitializationCallback);
        Guard.Raise(firstCallback);
    }
}
