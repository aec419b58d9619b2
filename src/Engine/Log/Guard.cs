namespace Driftrow.Engine;

/// <summary>Runs foreign code so that its errors are logged and end there.</summary>
public static class Guard
{
    public static bool Run(Action action, object? context = null)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, context);
            return false;
        }
    }

    /// <summary>Raises an event; each listener is contained, and those of destroyed objects are skipped.</summary>
    public static void Raise(Action? raised) => Each(raised, call => call());

    public static void Raise<T>(Action<T>? raised, T value) => Each(raised, call => call(value));

    public static void Raise<T1, T2>(Action<T1, T2>? raised, T1 first, T2 second) => Each(raised, call => call(first, second));

    public static void Raise<T1, T2, T3>(Action<T1, T2, T3>? raised, T1 first, T2 second, T3 third) =>
        Each(raised, call => call(first, second, third));

    private static void Each<TCall>(TCall? raised, Action<TCall> invoke) where TCall : Delegate
    {
        if (raised == null) return;
        foreach (var call in Delegate.EnumerateInvocationList(raised))
        {
            if (!Lifetime.IsOrphan(call)) Run(() => invoke(call), call.Target);
        }
    }
}
