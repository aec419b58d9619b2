namespace Driftrow.Engine;

public static class OwnedTimers
{
    /// <summary>
    /// Runs an action after a delay of real time, unless the component is gone by then. Use it for every delayed call that
    /// touches its owner.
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
