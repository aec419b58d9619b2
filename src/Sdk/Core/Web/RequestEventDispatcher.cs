using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Web;

/// <summary>Raises a request's events, either on the main thread or on the calling thread.</summary>
internal static class RequestEventDispatcher
{
    public static void Raise(Action? listeners, bool inMainThread)
    {
        if (listeners == null)
            return;
        if (inMainThread)
            ThreadUtility.ExecuteOnMainThread(() => Guard.Raise(listeners));
        else
            Guard.Raise(listeners);
    }
}
