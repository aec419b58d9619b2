namespace Driftrow.Engine;

public static class OwnedTimers
{
    /// <summary>
    /// Runs an action after a real-time delay, unless the component is destroyed by then. Use it for every delayed call that accesses its
    /// owner.
    /// </summary>
    public static void After(this Component owner, float seconds, Action action, string id = "") =>
        CInvoker.InvokeDelayed(
            () =>
            {
                if (owner.IsAlive())
                    action();
            },
            seconds,
            id
        );
}
