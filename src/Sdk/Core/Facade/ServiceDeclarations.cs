/*
 * Turns the attributes on a service class into two lists of types, preferring the current
 * attributes to the obsolete ones. Null means that no such attribute exists, which
 * ServiceDependencies treats differently from an empty list.
 */
using System.Reflection;

namespace Norvella;

/// <summary>Reads the dependency attributes of a service class.</summary>
internal static class ServiceDeclarations
{
    public static (IReadOnlyList<Type>? Required, IReadOnlyList<Type>? After) Read(Type type)
    {
#pragma warning disable CS0618 // Modules that still use the obsolete attributes keep their start order.
        var required = GetAttribute<RequiredServicesAttribute>(type)?.Services ?? GetAttribute<RequiredModulesAttribute>(type)?.Services;
        var after =
            GetAttribute<InitializeAfterServicesAttribute>(type)?.Services ?? GetAttribute<InitializeAfterModulesAttribute>(type)?.Services;
#pragma warning restore CS0618
        return (required, after);
    }

    /// <summary>
    /// Attributes on a base class don't count; each service class declares its own.
    /// </summary>
    private static T? GetAttribute<T>(Type type)
        where T : Attribute => type.GetCustomAttribute<T>(inherit: false);
}
