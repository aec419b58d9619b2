using Driftrow.Engine;

namespace Norvella.Firebase;

/// <summary>Base class of the platforms' remote config implementations. Stores the values and handles initialization.</summary>
/// <typeparam name="TFetchData">The type of a fetch result from the native side.</typeparam>
/// <typeparam name="TProxy">The type of the listener for native callbacks.</typeparam>
public abstract partial class NativeFirebaseRemoteConfig<TFetchData, TProxy>
    : IFirebaseRemoteConfig,
        IFirebaseFetchCallbacksHandler<TFetchData>
    where TProxy : INativeProxy<TFetchData>, new()
{
    protected const string Tag = "[FirebaseRemoteConfig]";

    private IFrameHostService? frameHost;
    private bool isStarted;

    public event Action? FirebaseRemoteConfigInitializedSuccessful;

    public event Action<Dictionary<string, string>>? RemoteConfigLoadingSucceeded;

    public event Action? RemoteConfigLoadingFailed;

    public event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated;

    public bool IsInitialized { get; private set; }

    public bool IsRemoteConfigInitialized { get; private set; }

    public bool IsRemoteConfigLoaded => RemoteConfig.Count > 0;

    public Dictionary<string, string> RemoteConfig { get; } = new(StringComparer.Ordinal);

    // Not cached: this object outlives the services, and a restart of the SDK creates a new node.
    private static FirebaseRemoteConfigConfigNode ConfigNode =>
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.ConfigKey);

    /// <summary>
    /// Starts the initialization, which the native side confirms asynchronously. Until then, another call starts it again.
    /// </summary>
    public virtual void Initialize()
    {
        if (IsInitialized)
            return;
        isStarted = true;
        if (Core.IsInitialized)
            SubscribeToQuit();
        else
            Core.InitializationSucceeded += SubscribeToQuit;
        delayFetchUntilConsent = ConfigNode.delayFetchUntilConsent;
        var proxy = new TProxy();
        proxy.Build(this);
        OnInitialize(proxy);
    }

    public virtual void Deinitialize()
    {
        CancelFetchOperation();
        Core.InitializationSucceeded -= SubscribeToQuit;
        if (frameHost != null)
            frameHost.ApplicationQuit -= CancelFetchOperation;
        frameHost = null;
        isStarted = false;
        IsInitialized = false;
        IsRemoteConfigInitialized = false;
        OnDeinitialize();
    }

    public virtual void OnInitializeSucceeded()
    {
        // The native side may answer after a stop. If that counted as initialized, the next start would do nothing.
        if (!isStarted)
            return;
        LogCall(nameof(OnInitializeSucceeded));
        IsInitialized = true;
        IsRemoteConfigInitialized = true;
        Guard.Raise(FirebaseRemoteConfigInitializedSuccessful);
    }

    public virtual void OnValuesUpdated(TFetchData result) { }

    protected static void LogCall(string method) => Log.InfoFormat("{0} {1}.", Tag, method);

    /// <summary>Initializes the native side. The default, for platforms without one, succeeds immediately.</summary>
    protected virtual void OnInitialize(TProxy proxy) => OnInitializeSucceeded();

    protected virtual void OnDeinitialize() { }

    protected void OnFirebaseRemoteConfigUpdate(IReadOnlyList<string> changedKeys)
    {
        LogCall(nameof(OnFirebaseRemoteConfigUpdate));
        ApplyOverrideValues();
        Guard.Raise(RemoteConfigUpdated, RemoteConfig, changedKeys);
    }

    private void SubscribeToQuit()
    {
        Core.InitializationSucceeded -= SubscribeToQuit;
        if (frameHost != null)
            frameHost.ApplicationQuit -= CancelFetchOperation;
        frameHost = Core.GetService<IFrameHostService>();
        if (frameHost != null)
            frameHost.ApplicationQuit += CancelFetchOperation;
    }

    /// <summary>Applies the tester's local override values over the fetched ones.</summary>
    private void ChekUseOverrideValues()
    {
        if (!ApplyOverrideValues())
            return;
        Log.InfoFormat("{0} Loaded {1} override values.", Tag, RemoteConfig.Count);
        OnFirebaseRemoteConfigFetchSuccessful();
    }

    /// <returns>Whether override values are in use.</returns>
    private bool ApplyOverrideValues()
    {
        if (!ConfigNode.UseOverrideValues)
            return false;
        foreach (var local in ConfigNode.overrideValues.Where(o => o.Enabled))
            RemoteConfig[local.key] = local.value ?? "";
        return true;
    }

    private void OnFirebaseRemoteConfigFetchSuccessful()
    {
        LogCall(nameof(OnFirebaseRemoteConfigFetchSuccessful));
        Guard.Raise(RemoteConfigLoadingSucceeded, RemoteConfig);
    }

    private void OnFirebaseRemoteConfigFetchFailed()
    {
        LogCall(nameof(OnFirebaseRemoteConfigFetchFailed));
        Guard.Raise(RemoteConfigLoadingFailed);
    }
}
