/*
 * Translates the types a service declares into the initializers that must precede it. Find gathers
 * the matches for both lists, using the configurable types as a default, and
 * ValidateRequiredServices then checks the required ones. ServiceDiscovery calls Find for each
 * service and sorts by the results, so a null result stops the whole start.
 */
namespace Norvella;

/// <summary>Resolves the services that must start before a given service.</summary>
internal static class ServiceDependencies
{
    /// <returns>Null when a required service is missing or has several implementations; the reason has been logged.</returns>
    public static List<CoreServiceInitializer>? Find(
        CoreServiceInitializer service,
        List<CoreServiceInitializer> services,
        List<Type> configurableTypes
    )
    {
        // A service without dependency attributes starts after all services that have a ServiceTypeKey.
        var declaresNothing = service.RequiredServices == null && service.InitializeAfterServices == null;
        // An empty required list counts as a declaration and yields no dependencies, while two
        // null lists yield all configurable services. The service itself is filtered out, as it
        // would otherwise form a cycle with itself.
        var found = FindMatching(services, service.InitializeAfterServices)
            .Concat(FindMatching(services, declaresNothing ? configurableTypes : service.RequiredServices))
            .Where(other => other != service)
            .ToList();
        // Only required types can fail the lookup; an InitializeAfterServices type without a match
        // is ignored.
        return service.RequiredServices == null || ValidateRequiredServices(service, found) ? found : null;
    }

    private static IEnumerable<CoreServiceInitializer> FindMatching(List<CoreServiceInitializer> services, IReadOnlyList<Type>? types) =>
        services.SelectMany(other => (types ?? []).Where(type => IsMatch(other, type)).Select(_ => other));

    /// <summary>
    /// Matches the class itself or its identifying type. A base type matches only if it is marked
    /// obsolete, so naming some other shared base interface finds nothing.
    /// </summary>
    private static bool IsMatch(CoreServiceInitializer service, Type type)
    {
        var identifyingType = service.ServiceIdentifyingType;
        if (type == service.ServiceType || type == identifyingType)
            return true;
        // An obsolete alias of the interface matches too.
        return type.IsDefined(typeof(ObsoleteAttribute), inherit: false)
            && (type.IsAssignableFrom(identifyingType) || identifyingType.IsAssignableFrom(type));
    }

    private static bool ValidateRequiredServices(CoreServiceInitializer service, List<CoreServiceInitializer> found)
    {
        var matches = service
            .RequiredServices!.Select(type => (Type: type, Services: found.Where(s => IsMatch(s, type)).ToList()))
            .ToList();
        // Each required type needs exactly one entry: 0 is reported as missing, 2 or more as
        // redundant.
        if (matches.All(m => m.Services.Count == 1))
            return true;
        Log.Error(() =>
            DescribeErrors(service, matches.Where(m => m.Services.Count == 0).Select(m => m.Type), matches.Where(m => m.Services.Count > 1))
        );
        return false;
    }

    /// <summary>
    /// Adds a section only for the kind of error that occurred, so one message can name both
    /// missing and redundant services.
    /// </summary>
    private static string DescribeErrors(
        CoreServiceInitializer service,
        IEnumerable<Type> missing,
        IEnumerable<(Type Type, List<CoreServiceInitializer> Services)> duplicates
    )
    {
        var text = $"Cannot Initialize Core. Services required by '{service.ServiceType.FullName}' are not set up correctly.";
        if (missing.Any())
            text += $"\nMissing required services: {string.Join(", ", missing.Select(t => $"'{t}'"))}.";
        if (duplicates.Any())
        {
            text +=
                "\nRedundant implementations found of required service types:"
                + string.Concat(duplicates.Select(d => $"\n'{d.Type}': {string.Concat(d.Services.Select(s => $"'{s.ServiceType}', "))}"));
        }

        return text + "\nCheck Service Facade Config Node, install missing services or remove redundant implementations of services.";
    }
}
