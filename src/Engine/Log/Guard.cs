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
    public static void Raise(Action? listeners) => InvokeEach(listeners, 0, static (call, _) => call());

    public static void Raise<T>(Action<T>? listeners, T value) => InvokeEach(listeners, value, static (call, argument) => call(argument));

    public static void Raise<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second) =>
        InvokeEach(listeners, (first, second), static (call, a) => call(a.first, a.second));

    public static void Raise<T1, T2, T3>(Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third) =>
        InvokeEach(listeners, (first, second, third), static (call, a) => call(a.first, a.second, a.third));

    /// <summary>Invokes each listener without allocating a closure, as some events are raised every frame.</summary>
    private static void InvokeEach<TCall, TArguments>(TCall? listeners, TArguments arguments, Action<TCall, TArguments> invoke)
        where TCall : Delegate
    {
        if (listeners == null)
            return;
        foreach (var call in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                if (!Lifetime.IsTargetDestroyed(call))
                    invoke(call, arguments);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, call.Target);
            }
        }
    }
}
