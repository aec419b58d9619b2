// The one-second timer, and the hooks that notify screens when a request for their records begins.
public static partial class UserDataManager
{
    private const float ClockTimer = 1;

    /// <summary>Refreshes every record type after half a second and starts the one-second timer.</summary>
    public static async void RefreshAll()
    {
        await Clock.Delay(500);
        foreach (var slot in DataRequests())
            _ = slot.Do_Get(query: null, requireLogin: true);
        if (state.Value.IsClockStarted)
            return;
        state.Value.IsClockStarted = true;
        CInvoker.InvokeDelayedRepeating(RaiseClock, ClockTimer, int.MaxValue, "SERVER_MANAGER_CLOCK");
    }

    /// <summary>Calls an action every second once <see cref="RefreshAll"/> has started the timer.</summary>
    public static void ListenForClock(Action onClock)
    {
        state.Value.OnClock.RemoveAll(Lifetime.IsTargetDestroyed);
        state.Value.OnClock.Add(onClock);
    }

    /// <summary>Calls an action whenever a request begins that may change one of these record types.</summary>
    /// <exception cref="ArgumentException">This list is registered already.</exception>
    public static void ListenForBuffer(List<Type> types, Action action)
    {
        DataRequests();
        state.Value.BufferActions.Add(types, action);
    }

    public static void BufferDefaults()
    {
        foreach (var (type, _) in defaults)
            ServerDataBaseClass.Buffer(type);
    }

    private static void RaiseClock()
    {
        foreach (var listener in state.Value.OnClock.ToArray())
            Guard.Raise(listener);
    }

    private static void RunBufferActions(ServerDataBaseClass record)
    {
        foreach (var (types, action) in state.Value.BufferActions.ToArray())
        {
            if (types.Contains(record.GetType()))
                Guard.Raise(action);
        }
    }
}
