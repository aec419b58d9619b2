namespace Driftrow.Engine;

/// <summary>Runs callbacks so that their exceptions are logged instead of propagated.</summary>
public static class Guard
{
    public static bool Run(Action action, object? context = null) => Run(static call => call(), action, context);

    /// <summary>Runs a callback with an argument, avoiding a closure in per-frame code. Returns false if it threw.</summary>
    public static bool Run<T>(Action<T> action, T argument, object? context)
    {
        try
        {
            action(argument);
            return true;
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, context);
            return false;
        }
    }

    /// <summary>Raises an event, catching each listener's exceptions and skipping listeners on destroyed objects.</summary>
    public static void Raise(Action? raised) => Each(raised, 0, static (call, _) => call());

    public static void Raise<T>(Action<T>? raised, T value) => Each(raised, value, static (call, argument) => call(argument));

    public static void Raise<T1, T2>(Action<T1, T2>? raised, T1 first, T2 second) =>
        Each(raised, (first, second), static (call, a) => call(a.first, a.second));

    public static void Raise<T1, T2, T3>(Action<T1, T2, T3>? raised, T1 first, T2 second, T3 third) =>
        Each(raised, (first, second, third), static (call, a) => call(a.first, a.second, a.third));

    /// <summary>Invokes each listener without allocating a closure, as some events are raised every frame.</summary>
    private static void Each<TCall, TArguments>(TCall? raised, TArguments arguments, Action<TCall, TArguments> invoke)
        where TCall : Delegate
    {
        if (raised == null)
            return;
        foreach (var call in Delegate.EnumerateInvocationList(raised))
        {
            try
            {
                if (!Lifetime.IsOrphan(call))
                    invoke(call, arguments);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, call.Target);
            }
        }
    }
}
