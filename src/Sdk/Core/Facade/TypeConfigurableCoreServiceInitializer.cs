/*
 * Chooses the class behind a configurable service interface. Find reads the class name from the
 * configuration, falls back to the attribute's default when that is empty, and returns null if no
 * class is usable; ServiceDiscovery then leaves the service out.
 */
using System.Reflection;
using Norvella.Utility;

namespace Norvella;

/// <summary>The initializer of a service whose implementing class is set in the configuration.</summary>
internal sealed class TypeConfigurableCoreServiceInitializer(Type serviceType, Type serviceIdentifyingType)
    : CoreServiceInitializer(serviceType, serviceIdentifyingType)
{
    /// <returns>Null when the interface has no implementation.</returns>
    public static TypeConfigurableCoreServiceInitializer? Find(Type serviceIdentifyingType, Config config)
    {
        // The attribute must be present; ServiceDiscovery passes only types that carry it.
        var key = serviceIdentifyingType.GetCustomAttribute<ServiceTypeKeyAttribute>()!;
        var configured = config.GetProperty(key.TypeKey, "").Value;
        if (string.IsNullOrEmpty(configured))
        {
            var defaultType = key.DefaultType == null ? null : ReflectionUtility.GetType(key.DefaultType);
            // An unavailable default is not logged, since it simply means that an optional service
            // isn't there.
            return defaultType == null ? null : new TypeConfigurableCoreServiceInitializer(defaultType, serviceIdentifyingType);
        }

        var type = ReflectionUtility.GetType(configured);
        // A configured name that can't be resolved is an error and doesn't fall back to the
        // default.
        if (type == null)
        {
            Log.ErrorFormat(
                "The reflected type {0} was not found in Assembly. This might have happened because of namespace change. "
                    + "Please verify your 'Services Facade Config'",
                configured
            );
            return null;
        }

        if (serviceIdentifyingType.IsAssignableFrom(type) && !type.IsAbstract)
        {
            return new TypeConfigurableCoreServiceInitializer(type, serviceIdentifyingType);
        }

        Log.ErrorFormat("'{0}' is not an implementation of '{1}'. Invalid 'Services Facade Config'.", type, serviceIdentifyingType);
        return null;
    }
}
