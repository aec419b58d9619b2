using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Firebase;

/// <summary>
/// Brings the native side's callbacks to the main thread: through the frame host once that has started. Before it, when the
/// SDK's start waits for remote values, only the engine's own queue is there.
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
