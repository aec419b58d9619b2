using System.Reflection;
using Driftrow.Engine;

namespace Norvella.Utility;

/// <summary>Finds types by name or base type, and creates instances of them.</summary>
public static partial class ReflectionUtility
{
    private static readonly PerHost<TypeRegistry> Current = new(() => new TypeRegistry());

    public static IReadOnlyCollection<string> IgnoredAssemblies => Registry.IgnoredAssemblies;

    public static IReadOnlyDictionary<string, string> FormerTypeNamesMap => Registry.FormerNames.Map;

    /// <summary>All registered types. Services without dependencies between them start in this order.</summary>
    public static IReadOnlyList<Type> Types => Registry.Types;

    private static TypeRegistry Registry => Current.Value;

    /// <summary>
    /// Sets the assemblies that are searched for services, tester pages and platform classes. The default is the SDK's own.
    /// </summary>
    public static void UseAssemblies(params IEnumerable<Assembly> assemblies) => Registry.Use(assemblies);

    /// <summary>Restricts the search to exactly these types.</summary>
    public static void UseTypes(params IEnumerable<Type> types) => Registry.Use(types);

    public static Type? GetType(string fullName) => Registry.Find(fullName) ?? Type.GetType(fullName);

    /// <returns>Whether the assembly was added to the ignored ones; this fails once the type cache is built.</returns>
    public static bool TryRegisterIgnoredAssembly(string assemblyName)
    {
        if (!Registry.IsBuilt)
            return Registry.Ignore(assemblyName);
        Log.WarningFormat(
            "Failed to register assembly '{0}' to be ignored because type cache is already loaded. "
                + "Make sure you call '{1}' before Core is initialized",
            assemblyName,
            nameof(TryRegisterIgnoredAssembly)
        );
        return false;
    }

    public static object? CreateInstance(Type? type, params object?[]? arguments) =>
        type == null ? null : Activator.CreateInstance(type, arguments);

    public static object? CreateInstance(string typeName, params object?[]? arguments) =>
        CreateInstance(GetTypeIncludingFormerNames(typeName), arguments);

    public static IEnumerable<Type> GetInheritingTypes(
        Type baseType,
        bool includeAbstract = false,
        bool includeInterfaces = false,
        Assembly? customAssembly = null,
        IEnumerable<Type>? excludingDerivingFrom = null,
        bool includeBaseType = false
    )
    {
        var excluded = excludingDerivingFrom?.ToList() ?? [];
        return (customAssembly?.GetTypes() ?? Registry.Types).Where(type =>
            (includeAbstract || !type.IsAbstract || type.IsInterface)
            && (includeInterfaces || !type.IsInterface)
            && (includeBaseType || type != baseType)
            && InheritsOrImplements(type, baseType)
            && !excluded.Exists(other => InheritsOrImplements(type, other))
        );
    }

    public static bool InheritsOrImplements(Type? checkedType, Type baseType)
    {
        if (checkedType == null)
            return false;
        if (baseType.IsAssignableFrom(checkedType))
            return true;
        if (!baseType.IsGenericTypeDefinition)
            return false;
        return BasesOf(checkedType)
            .Concat(checkedType.GetInterfaces())
            .Any(type => type.IsGenericType && type.GetGenericTypeDefinition() == baseType);
    }

    private static IEnumerable<Type> BasesOf(Type type)
    {
        for (var current = type; current != null; current = current.BaseType)
            yield return current;
    }
}
