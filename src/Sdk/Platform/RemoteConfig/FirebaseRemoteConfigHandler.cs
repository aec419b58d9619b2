/*
 * Fetches the remote values during start-up and stores the one under coreDiffKey as a
 * configuration patch. Initialize chooses when to fetch: after the native side confirms, at once,
 * or after the SDK has started. GetRemoteConfig then makes the request, and either outcome leads
 * to Finish, which tells the caller that start-up may go on.
 */
namespace Norvella.Firebase;

/// <summary>Applies the SDK configuration patch from the remote values, once at each start.</summary>
public sealed class FirebaseRemoteConfigHandler : IRemoteConfigHandler
{
    private readonly IFirebase firebase = FirebaseWrapper.Firebase;
    private readonly IFirebaseRemoteConfig firebaseRemoteConfig = FirebaseRemoteConfigWrapper.FirebaseRemoteConfig;
    private Action? coreConfigPatchingCompletedCallback;
    private string coreDiffKey = "";

    /// <summary>
    /// With delayed consent the fetch may wait indefinitely for the player, so start-up can't
    /// depend on it.
    /// </summary>
    public bool IsAwaitable => !Settings.delayFetchUntilConsent;

    private static FirebaseRemoteConfigConfigNode Settings =>
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.ConfigKey);

    public void Initialize(Action? configDownloadedCallback)
    {
        coreConfigPatchingCompletedCallback = configDownloadedCallback;
        coreDiffKey = Settings.coreDiffKey;
        var isAwaited = Core.Config.GetConfigNode<ServicesFacadeConfigNode>(ServicesFacadeConfigNode.ConfigKey).waitForRemoteConfig;
        if (coreDiffKey.Length == 0)
        {
            const string Message = "Core remote config key is empty in Firebase Remote Config Config Node. Cannot download remote diff.";
            // If start-up waits for the patch, a missing key is an error that stops it. Otherwise
            // the handler warns and completes without a fetch.
            if (isAwaited)
                throw new InvalidOperationException(Message);
            Log.Warning(Message);
            Finish();
        }
        else if (isAwaited)
        {
            Log.Info("Waiting for config.");
            InitializeRemoteConfig();
        }
        else if (Core.IsInitialized)
        {
            GetRemoteConfig();
        }
        else
        {
            // The remote config service initializes the native side when it starts, so only the fetch is needed.
            Core.InitializationSucceeded += GetRemoteConfig;
        }
    }

    public void Deinitialize(Action? callback)
    {
        StopWaiting();
        callback?.Invoke();
    }

    private void InitializeRemoteConfig()
    {
        firebase.Initialize();
        // Subscribed before the call, because an implementation without a native side confirms
        // within Initialize and the event would be missed.
        firebaseRemoteConfig.FirebaseRemoteConfigInitializedSuccessful += GetRemoteConfig;
        firebaseRemoteConfig.Initialize();
    }

    /// <summary>
    /// Removes both possible subscriptions, whichever path Initialize took; removing a handler that
    /// was never added has no effect.
    /// </summary>
    private void StopWaiting()
    {
        Core.InitializationSucceeded -= GetRemoteConfig;
        firebaseRemoteConfig.FirebaseRemoteConfigInitializedSuccessful -= GetRemoteConfig;
    }

    private void GetRemoteConfig()
    {
        // Both events can be raised again after a restart of the services, so unsubscribing first
        // keeps this handler from fetching a second time.
        StopWaiting();
        Log.Info("Fetching remote config.");
        firebaseRemoteConfig.FetchRemoteConfig(OnRemoteConfigLoadingSucceeded, OnRemoteConfigLoadingFailed);
    }

    private void OnRemoteConfigLoadingSucceeded(IReadOnlyDictionary<string, string> values)
    {
        // A missing key gives null. Null and an empty string both lead to the empty patch "{}",
        // but only if an earlier patch is in effect; other text is applied as the new patch.
        var patch = values.GetValueOrDefault(coreDiffKey);
        if (!string.IsNullOrEmpty(patch))
            ConfigTools.ApplyPatch(patch, permanent: true);
        // Without a value, the publisher has withdrawn the patch that an earlier start stored.
        else if (Core.Config.AppliedPatch != null)
            ConfigTools.ApplyPatch("{}", permanent: true);

        if (patch != null)
            Log.Info("Core Config patched with remote diff from Firebase Remote Config.");
        else
            Log.WarningFormat("Cannot apply remote diff from Firebase Remote Config. No Core Config diff with key: {0}", coreDiffKey);
        Finish();
    }

    /// <summary>
    /// A failed download leaves a patch from an earlier start in place, and still finishes so that
    /// start-up isn't blocked.
    /// </summary>
    private void OnRemoteConfigLoadingFailed()
    {
        Log.Error("Downloading Firebase Remote Config failed.");
        Finish();
    }

    private void Finish() => coreConfigPatchingCompletedCallback?.Invoke();
}
