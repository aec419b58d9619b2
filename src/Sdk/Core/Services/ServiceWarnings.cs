namespace Norvella;

internal static class ServiceWarnings
{
    public static void AlreadyInitialized(object service) =>
        Log.WarningFormat("Cannot initialize service of type '{0}'. It's already initialized.", service.GetType().FullName);

    public static void NotInitialized(object service) =>
        Log.WarningFormat("Cannot deinitialize service of type '{0}'. It is not initialized.", service.GetType().FullName);
}
