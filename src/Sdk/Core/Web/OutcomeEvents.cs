using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Web;

/// <summary>Raises the events of requests where their owner wants to hear of them.</summary>
internal static class OutcomeEvents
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
