/// <summary>A setting that names the class of a handler.</summary>
public class BaseContainer<T>
    where T : class
{
    /// <summary>The full name of the class; "KyrraSDK." may be left out.</summary>
    public string lastSelectedScriptName = "";

    /// <summary>Creates a new handler on every call.</summary>
    /// <exception cref="InvalidOperationException">No class of that name is a <typeparamref name="T"/>.</exception>
    public T GetInstance()
    {
        if (TryCreateExact() is { } handler)
            return handler;
        EngineLog.Info("instancing script: " + lastSelectedScriptName);
        return (T)
            Activator.CreateInstance(
                ClassRegistry.Find<T>("KyrraSDK." + lastSelectedScriptName)
                    ?? throw new InvalidOperationException($"No class '{lastSelectedScriptName}' can be created as {typeof(T).Name}.")
            )!;
    }

    private T? TryCreateExact()
    {
        try
        {
            return ClassRegistry.Find<T>(lastSelectedScriptName) is { } type ? (T?)Activator.CreateInstance(type) : null;
        }
        catch (System.Reflection.TargetInvocationException error)
        {
            EngineLog.Warning($"The constructor of {lastSelectedScriptName} failed: {error.InnerException?.Message}");
            return null;
        }
    }
}
