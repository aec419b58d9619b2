/*
 * Connects the shared fetch logic to a Java wrapper object. OnInitialize obtains the wrapper and
 * registers the proxy, NativeFetchCall asks it for values, and the results come back through the
 * proxy to ParseDataFromResult or OnValuesUpdated, which write them to RemoteConfig.
 */
using Driftrow.Engine.Native;

namespace Norvella.Firebase;

/// <summary>Remote values over the native bridge.</summary>
public sealed class AndroidFirebaseRemoteConfig : NativeFirebaseRemoteConfig<AndroidFetchData, AndroidNativeProxy>
{
    public const string FirebaseRemoteConfigJavaClass = "com.norvella.firebase.remoteconfig.FirebaseRemoteConfigWrapper";

    /// <summary>The minimum time between fetches, in seconds.</summary>
    public const long MinimumFetchInterval = 3600;

    private NativeObject? javaWrapper;

    /// <summary>
    /// Merges a partial update: keys that the result doesn't name keep their values, unlike after a
    /// new fetch, which replaces the whole set.
    /// </summary>
    public override void OnValuesUpdated(AndroidFetchData result)
    {
        foreach (var (key, value) in result.ChangedEntries)
            RemoteConfig[key] = value;
        foreach (var key in result.RemovedKeys)
            RemoteConfig.Remove(key);
        // Union drops duplicates, so changed keys a and b with removed keys b and c are reported
        // as a, b, c.
        OnFirebaseRemoteConfigUpdate(result.ChangedKeys.Union(result.RemovedKeys).ToList());
    }

    protected override void OnInitialize(AndroidNativeProxy proxy)
    {
        using var wrapperClass = NativeBridge.Open(FirebaseRemoteConfigJavaClass);
        javaWrapper = wrapperClass.Call<NativeObject>("getInstance")!;
        // The listener is set before the initialization starts, so that its callback has a
        // receiver.
        javaWrapper.Call("setEngineProxyListener", proxy);
        javaWrapper.Call("initialize", MinimumFetchInterval);
    }

    protected override void OnDeinitialize()
    {
        javaWrapper?.Dispose();
        javaWrapper = null;
    }

    protected override void NativeFetchCall() =>
        RemoteConfigMainThreadHostHandler.InvokeOnMainThread(() =>
        {
            try
            {
                // Checked inside the posted action, because OnDeinitialize may have cleared the
                // wrapper by the time it runs.
                if (javaWrapper == null)
                    OnFetchFailed("Remote configuration has not been started.");
                else
                    javaWrapper.Call("fetch");
            }
            catch (NativeException error)
            {
                // The fetch never started, so no native callback will complete it.
                OnFetchFailed(error.Message);
            }
        });

    protected override bool ParseDataFromResult(AndroidFetchData result)
    {
        Log.InfoFormat("{0} {1}.", nameof(AndroidFirebaseRemoteConfig), nameof(ParseDataFromResult));
        // A cached result adds nothing once values are loaded, so they are kept. With nothing
        // loaded, it is copied like a new one.
        if (!result.Fetched && IsRemoteConfigLoaded)
            return true;
        RemoteConfig.Clear();
        foreach (var (key, value) in result.ChangedEntries)
            RemoteConfig[key] = value;
        // A result without entries leaves the dictionary empty and so counts as a failed fetch.
        return IsRemoteConfigLoaded;
    }
}
