namespace Driftrow.Engine;

/// <summary>
/// Calls in order. Some are wired by scene content and stay; those added by code can all be removed at once. Listeners
/// may change the list while it runs, and one that throws does not stop the rest.
/// </summary>
public abstract class EventListBase<TCall>
    where TCall : Delegate
{
    private Listener[] listeners = [];

    /// <summary>Adds a call that belongs to the scene's content.</summary>
    public void AddPersistent(TCall call) => listeners = [.. listeners, new Listener(call, IsWired: true)];

    public void Add(TCall call) => listeners = [.. listeners, new Listener(call, IsWired: false)];

    /// <summary>Removes every occurrence of a call added by code.</summary>
    public void Remove(TCall call) => Keep(l => l.IsWired || !l.Call.Equals(call));

    /// <summary>Removes the calls added by code; those of the scene's content stay.</summary>
    public void RemoveAll() => Keep(l => l.IsWired);

    protected void Each<TValue>(Action<TCall, TValue> invoke, TValue value)
    {
        foreach (var listener in listeners)
        {
            if (listener.IsRemoved || Lifetime.IsOrphan(listener.Call))
                continue;
            Guard.Run(static one => one.invoke(one.Call, one.value), (invoke, listener.Call, value), listener.Call.Target);
        }
    }

    private void Keep(Func<Listener, bool> stays)
    {
        foreach (var listener in listeners)
            listener.IsRemoved |= !stays(listener);
        listeners = listeners.Where(l => !l.IsRemoved).ToArray();
    }

    private sealed record Listener(TCall Call, bool IsWired)
    {
        public bool IsRemoved { get; set; }
    }
}
