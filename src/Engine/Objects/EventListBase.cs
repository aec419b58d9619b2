namespace Driftrow.Engine;

/// <summary>
/// An ordered list of listeners. Persistent ones belong to scene content and stay; the others can all be removed at once. Listeners may
/// change the list during an invocation, and one that throws does not stop the rest.
/// </summary>
public abstract class EventListBase<TCall>
    where TCall : Delegate
{
    private Listener[] listeners = [];

    /// <summary>Adds a listener that belongs to the scene's content and can't be removed.</summary>
    public void AddPersistent(TCall call) => listeners = [.. listeners, new Listener(call, IsPersistent: true)];

    public void Add(TCall call) => listeners = [.. listeners, new Listener(call, IsPersistent: false)];

    /// <summary>Removes every non-persistent occurrence of a listener.</summary>
    public void Remove(TCall call) => KeepWhere(l => l.IsPersistent || !l.Call.Equals(call));

    /// <summary>Removes all listeners except the persistent ones.</summary>
    public void RemoveAll() => KeepWhere(l => l.IsPersistent);

    protected void InvokeEach<TValue>(Action<TCall, TValue> invoke, TValue value)
    {
        foreach (var listener in listeners)
        {
            if (listener.IsRemoved || Lifetime.IsTargetDestroyed(listener.Call))
                continue;
            Guard.Run(static one => one.invoke(one.Call, one.value), (invoke, listener.Call, value), listener.Call.Target);
        }
    }

    private void KeepWhere(Func<Listener, bool> predicate)
    {
        foreach (var listener in listeners)
            listener.IsRemoved |= !predicate(listener);
        listeners = listeners.Where(l => !l.IsRemoved).ToArray();
    }

    private sealed record Listener(TCall Call, bool IsPersistent)
    {
        public bool IsRemoved { get; set; }
    }
}
