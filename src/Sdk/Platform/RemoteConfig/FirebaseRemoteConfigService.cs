/*
 * Exposes the shared remote config implementation as an SDK service. Events, properties and
 * fetches are passed straight to that object, which holds the state, so code using the wrapper
 * directly sees the same values and the same running fetch. The service itself adds only its
 * start, its stop and the lookup of the core diff key.
 */
using System.Threading.Tasks;

namespace Norvella.Firebase;

/// <summary>
/// NativeFirebaseRemoteConfig looks up the frame host service to cancel a running fetch when the
/// app quits.
/// </summary>
[RequiredServices(typeof(IFirebaseService), typeof(IFrameHostService))]
public sealed class FirebaseRemoteConfigService : CoreService, IFirebaseRemoteConfigService
{
    private readonly IFirebaseRemoteConfig remoteConfig = FirebaseRemoteConfigWrapper.FirebaseRemoteConfig;

    /// <summary>
    /// Handlers are attached to the shared object and not to this service, so they stay subscribed
    /// after the service stops until they are removed.
    /// </summary>
    public event Action? FirebaseRemoteConfigInitializedSuccessful
    {
        add => remoteConfig.FirebaseRemoteConfigInitializedSuccessful += value;
        remove => remoteConfig.FirebaseRemoteConfigInitializedSuccessful -= value;
    }

    public event Action<Dictionary<string, string>>? RemoteConfigLoadingSucceeded
    {
        add => remoteConfig.RemoteConfigLoadingSucceeded += value;
        remove => remoteConfig.RemoteConfigLoadingSucceeded -= value;
    }

    public event Action? RemoteConfigLoadingFailed
    {
        add => remoteConfig.RemoteConfigLoadingFailed += value;
        remove => remoteConfig.RemoteConfigLoadingFailed -= value;
    }

    public event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated
    {
        add => remoteConfig.RemoteConfigUpdated += value;
        remove => remoteConfig.RemoteConfigUpdated -= value;
    }

    public bool IsRemoteConfigInitialized => remoteConfig.IsRemoteConfigInitialized;

    public bool IsRemoteConfigLoaded => remoteConfig.IsRemoteConfigLoaded;

    public bool IsFetching => remoteConfig.IsFetching;

    public Dictionary<string, string> RemoteConfig => remoteConfig.RemoteConfig;

    /// <summary>
    /// The outcome is reported through RemoteConfigLoadingSucceeded or RemoteConfigLoadingFailed,
    /// as there is no callback or task to return it.
    /// </summary>
    public void FetchRemoteConfig() => remoteConfig.FetchRemoteConfig();

    public void FetchRemoteConfig(Action<IReadOnlyDictionary<string, string>>? successCallback, Action? failCallback) =>
        remoteConfig.FetchRemoteConfig(successCallback, failCallback);

    public Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync() => remoteConfig.FetchRemoteConfigAsync();

    public string GetCoreDiffKey() =>
        Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.ConfigKey).coreDiffKey;

    /// <summary>
    /// Does nothing if the start-up handler has already initialized the shared object. Returning
    /// doesn't mean it is ready: IsRemoteConfigInitialized turns true once the native side
    /// confirms.
    /// </summary>
    protected override void Initialize() => remoteConfig.Initialize();

    /// <summary>
    /// Cancels a running fetch but leaves the values already loaded in RemoteConfig.
    /// </summary>
    protected override void Deinitialize() => remoteConfig.Deinitialize();
}
