using Norvella.Utility;

namespace Norvella;

/// <summary>Finds the services among all registered types and sorts them by their dependencies.</summary>
internal static class ServiceDiscovery
{
    /// <returns>
    /// Null when a required service is missing or ambiguous, or the dependencies form a cycle; the reason has been logged.
    /// </returns>
    public static List<CoreServiceInitializer>? FindInStartOrder(Config config)
    {
        var types = ReflectionUtility.GetInheritingTypes(typeof(ICoreService), includeAbstract: true, includeInterfaces: true).ToList();
        var configurableTypes = types.Where(t => t.IsDefined(typeof(ServiceTypeKeyAttribute), inherit: false)).ToList();
        var services = types
            .Where(t => !t.IsAbstract && !configurableTypes.Exists(k => k.IsAssignableFrom(t)))
            .Select(t => (CoreServiceInitializer)new TypeCoreServiceInitializer(t))
            .Concat(configurableTypes.Select(k => TypeConfigurableCoreServiceInitializer.Find(k, config)).OfType<CoreServiceInitializer>())
            .ToList();
        var dependencies = services.ToDictionary(s => s, s => ServiceDependencies.Find(s, services, configurableTypes));
        return dependencies.Values.Any(d => d == null) ? null : Sort(services, dependencies!);
    }

    private static List<CoreServiceInitializer>? Sort(
        List<CoreServiceInitializer> services,
        Dictionary<CoreServiceInitializer, List<CoreServiceInitializer>> dependencies
    )
    {
        try
        {
            return services.TopologicalSort(s => dependencies[s], throwOnCycle: true);
        }
        catch (InvalidOperationException error)
        {
            Log.ErrorFormat(
                "Core initialization failed. Cyclic dependency between services found. Details can be found in inner exception:\n'{0}'",
                error.Message
            );
            return null;
        }
    }
}
