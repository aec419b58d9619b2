using Driftrow.Engine;
using Norvella.Privacy;

namespace Norvella.Advertisements.AlMax;

/// <summary>Initialises the mediation once consent, attribution and the media source are all known, in any order.</summary>
internal sealed partial class AlmaxStartup
{
    private bool consentKnown;
    private bool attributionKnown;
    private bool mediaSourceDetected;
    private bool initializationComplete;
    private bool initializationInProgress;
    private Action? firstCallback;
    private Action? deferredInitializationCallback;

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
