using System.Threading.Tasks;

namespace Norvella.Firebase;

/// <summary>Fetches and exposes the backend's remote key-value configuration.</summary>
public interface IFirebaseRemoteConfigValues
{
    event Action? FirebaseRemoteConfigInitializedSuccessful;

    event Action<Dictionary<string, string>>? RemoteConfigLoadingSucceeded;

    event Action? RemoteConfigLoadingFailed;

    /// <summary>Raised with all values and the keys that changed.</summary>
    event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated;

    bool IsRemoteConfigInitialized { get; }

    bool IsRemoteConfigLoaded { get; }

    bool IsFetching { get; }

    /// <summary>The current values. Later fetches and updates change this same dictionary.</summary>
    Dictionary<string, string> RemoteConfig { get; }

    void FetchRemoteConfig();

    /// <summary>Fetches, or joins the fetch under way. One of the callbacks runs once, on the main thread.</summary>
    void FetchRemoteConfig(Action<IReadOnlyDictionary<string, string>>? successCallback, Action? failCallback);

    /// <returns>The values, or null when the fetch failed or was cancelled.</returns>
    Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync();
}
