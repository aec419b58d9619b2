using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Privacy;

namespace Norvella.Firebase;

/// <summary>Base class of the platforms' remote config implementations. Starts the fetches and stores the values.</summary>
/// <typeparam name="TFetchData">The type of a fetch result from the native side.</typeparam>
/// <typeparam name="TProxy">The type of the listener for native callbacks.</typeparam>
public abstract class NativeFirebaseRemoteConfig<TFetchData, TProxy> : IFirebaseRemoteConfig, IFirebaseFetchCallbacksHandler<TFetchData>
    where TProxy : INativeProxy<TFetchData>, new()
{
    protected const string Tag = "[FirebaseRemoteConfig]";

    private IFrameHostService? frameHost;
    private FirebaseAsyncFetchOperation? operation;
    private bool isStarted;
    private bool delayFetchUntilConsent;
    private bool isWaitingForConsent;

    /// <summary>Whether the last fetch failed, so that its callers still have to learn of newer values.</summary>
    private bool hasFetchFailed;

    public event Action? FirebaseRemoteConfigInitializedSuccessful;

    public event Action<Dictionary<string, string>>? RemoteConfigLoadingSucceeded;

    public event Action? RemoteConfigLoadingFailed;

    public event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated;

    public bool IsInitialized { get; private set; }

    public bool IsRemoteConfigInitialized { get; private set; }

    public bool IsRemoteConfigLoaded => RemoteConfig.Count > 0;

    public Dictionary<string, string> RemoteConfig { get; } = new(StringComparer.Ordinal);

    public bool IsFetching => operation is { IsCompleted: false };

    // Not cached: this object outlives the services, and a restart of the SDK creates a new node.
    private static FirebaseRemoteConfigConfigNode ConfigNode =>
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.ConfigKey);

    /// <summary>The shared analytics implementation, which provides the consent and exists before the services start.</summary>
    private static IConsentConsumer ConsentConsumer => (IConsentConsumer)FirebaseWrapper.Firebase;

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

    public void FetchRemoteConfig()
    {
        LogCall(nameof(FetchRemoteConfig));
        _ = FetchAndRaiseEvents();
    }

    public void FetchRemoteConfig(Action<IReadOnlyDictionary<string, string>>? successCallback, Action? failCallback)
    {
        LogCall(nameof(FetchRemoteConfig));
        var fetch = PrepareFetchOperation();
        fetch.Succeeded += successCallback;
        fetch.Failed += failCallback;
        StartFetchOperation();
    }

    public Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync()
    {
        var fetch = PrepareFetchOperation();
        StartFetchOperation();
        return fetch.Task;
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

    public virtual void OnFetchSucceeded(TFetchData result)
    {
        LogCall(nameof(OnFetchSucceeded));
        if (!ParseDataFromResult(result))
        {
            SignalFail();
            return;
        }

        ChekUseOverrideValues();
        operation?.SignalSuccess(RemoteConfig);
        if (!hasFetchFailed)
            return;
        hasFetchFailed = false;
        OnFirebaseRemoteConfigUpdate([.. RemoteConfig.Keys]);
    }

    public virtual void OnFetchFailed(string? error)
    {
        Log.ErrorFormat("{0} {1}.", Tag, nameof(OnFetchFailed));
        if (!string.IsNullOrEmpty(error))
            Log.Error(error);
        SignalFail();
    }

    public virtual void OnValuesUpdated(TFetchData result) { }

    /// <summary>Initializes the native side. The default, for platforms without one, succeeds immediately.</summary>
    protected virtual void OnInitialize(TProxy proxy) => OnInitializeSucceeded();

    protected virtual void OnDeinitialize() { }

    /// <summary>Starts a fetch on the native side.</summary>
    protected abstract void NativeFetchCall();

    /// <summary>Copies a fetch result into <see cref="RemoteConfig"/>, and returns whether the values are usable.</summary>
    protected abstract bool ParseDataFromResult(TFetchData result);

    protected void OnFirebaseRemoteConfigUpdate(IReadOnlyList<string> changedKeys)
    {
        LogCall(nameof(OnFirebaseRemoteConfigUpdate));
        ApplyOverrideValues();
        Guard.Raise(RemoteConfigUpdated, RemoteConfig, changedKeys);
    }

    protected static void LogCall(string method) => Log.InfoFormat("{0} {1}.", Tag, method);

    private void SubscribeToQuit()
    {
        Core.InitializationSucceeded -= SubscribeToQuit;
        if (frameHost != null)
            frameHost.ApplicationQuit -= CancelFetchOperation;
        frameHost = Core.GetService<IFrameHostService>();
        if (frameHost != null)
            frameHost.ApplicationQuit += CancelFetchOperation;
    }

    private void CancelFetchOperation() => operation?.Cancel();

    private async Task FetchAndRaiseEvents()
    {
        if (await FetchRemoteConfigAsync() == null)
        {
            OnFirebaseRemoteConfigFetchFailed();
            return;
        }

        ChekUseOverrideValues();
        OnFirebaseRemoteConfigFetchSuccessful();
    }

    private FirebaseAsyncFetchOperation PrepareFetchOperation() =>
        operation is { IsCompleted: false } current ? current : operation = new FirebaseAsyncFetchOperation(NativeFetchCall);

    private void StartFetchOperation()
    {
        if (operation is not { Status: FetchStatus.Ready })
            return;
        Log.InfoFormat("{0} Called {1}.", Tag, nameof(FetchRemoteConfigAsync));
        if (!delayFetchUntilConsent || ConsentConsumer.HasConsent)
        {
            operation.Start();
        }
        else if (!isWaitingForConsent)
        {
            isWaitingForConsent = true;
            ConsentConsumer.HasConsentChanged += StartFetchOperationOnHasConsentChanged;
            Log.WarningFormat("{0} Waiting for consent. Fetch will be started when consent is granted.", Tag);
        }
    }

    private void StartFetchOperationOnHasConsentChanged(bool hasConsent)
    {
        if (!ConsentConsumer.HasConsent)
            return;
        isWaitingForConsent = false;
        ConsentConsumer.HasConsentChanged -= StartFetchOperationOnHasConsentChanged;
        StartFetchOperation();
    }

    private void SignalFail()
    {
        hasFetchFailed = true;
        operation?.SignalFail();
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
