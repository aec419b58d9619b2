/*
 * Turns each Java callback into a call on the handler given to Build. Results are parsed on the
 * calling thread, and Post then moves the handler call to the main thread, so the handler receives
 * managed data and no Java object.
 */
using Driftrow.Engine.Native;

namespace Norvella.Firebase;

/// <summary>
/// Receives the native remote configuration's callbacks on any thread, and forwards them to the handler on the main thread.
/// </summary>
public sealed class AndroidNativeProxy()
    : NativeListener("com.norvella.firebase.remoteconfig.engineproxy.JavaNativeProxy"),
        INativeProxy<AndroidFetchData>
{
    /// <summary>
    /// Null until Build is called; callbacks that arrive before that are dropped.
    /// </summary>
    private IFirebaseFetchCallbacksHandler<AndroidFetchData>? handler;

    public void Build(IFirebaseFetchCallbacksHandler<AndroidFetchData> handler) => this.handler = handler;

    public void InitializeSucceeded() => Post(h => h.OnInitializeSucceeded());

    public void FetchSucceeded(NativeObject result)
    {
        try
        {
            var data = AndroidFetchData.Parse(result);
            Post(h => h.OnFetchSucceeded(data));
        }
        catch (NativeException error)
        {
            Log.WarningFormat("Firebase Remote Config failed to fetch. Error: {0}", error);
            // An unreadable result must still be reported as a failure, or the callers waiting for
            // the fetch would never get an answer.
            FetchFailed();
        }
    }

    public void FetchFailed() => Post(h => h.OnFetchFailed(null));

    public void UpdateValues(NativeObject result)
    {
        try
        {
            var data = AndroidFetchData.Parse(result);
            Post(h => h.OnValuesUpdated(data));
        }
        catch (NativeException error)
        {
            // Logging is enough here, because no caller waits for an update and the current values
            // stay as they were.
            Log.WarningFormat("Firebase Remote Config failed to update. Error: {0}", error);
        }
    }

    private void Post(Action<IFirebaseFetchCallbacksHandler<AndroidFetchData>> call)
    {
        if (handler is { } currentHandler)
            RemoteConfigMainThreadHostHandler.InvokeOnMainThread(() => call(currentHandler));
    }
}
