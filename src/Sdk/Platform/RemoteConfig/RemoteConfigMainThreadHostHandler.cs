using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Firebase;

/// <summary>
/// Dispatches native callbacks to the main thread, through the frame host once it has started. Before that, when the SDK's start waits for
/// remote values, it uses the engine's own queue.
/// </summary>
public static class RemoteConfigMainThreadHostHandler
{
    public static void InvokeOnMainThread(Action callback)
    {
        if (Core.GetService<IFrameHostService>() is { IsInitialized: true })
            ThreadUtility.ExecuteOnMainThread(callback);
        else
            MainThread.Post(callback);
    }
}
