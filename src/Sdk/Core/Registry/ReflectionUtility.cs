using System.Collections;
using System.IO;
using System.Reflection;
using System.Text.RegularExpressions;
using Driftrow.Engine;

namespace Norvella.Utility;

/// <summary>Finds types by name or base type, creates instances of them, and lists their fields.</summary>
public static partial class ReflectionUtility
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly PerHost<TypeRegistry> current = new(() => new TypeRegistry());

    public static IReadOnlyCollection<string> IgnoredAssemblies => Registry.IgnoredAssemblies;

    public static IReadOnlyDictionary<string, string> FormerTypeNamesMap => Registry.FormerNames.Map;

    /// <summary>All registered types. Services without dependencies between them start in this order.</summary>
    public static IReadOnlyList<Type> Types => Registry.Types;

    private static TypeRegistry Registry => current.Value;

    /// <summary>
    /// Sets the assemblies that are searched for services, tester pages and platform classes. The default is the SDK's own.
    /// </summary>
    public static void UseAssemblies(params IEnumerable<Assembly> assemblies) => Registry.Use(assemblies);

    /// <summary>Restricts the search to exactly these types.</summary>
    public static void UseTypes(params IEnumerable<Type> types) => Registry.Use(types);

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

    public static Type? GetType(string fullName) => Registry.Find(fullName) ?? Type.GetType(fullName);

    /// <param name="typeName">A type's current or former full name, with or without the assembly name.</param>
    public static Type? GetTypeIncludingFormerNames(string? typeName)
    {
        if (string.IsNullOrEmpty(typeName))
            return null;
        var (type, assembly) = SplitAssembly(StripAssemblyFullyQualifiedTypeName(typeName));
        var needsAssembly = typeName.EndsWith("]]", StringComparison.Ordinal);
        try
        {
            var found = assembly.Length == 0 ? GetType(typeName) : Type.GetType(typeName);
            found ??= needsAssembly ? null : Registry.FormerNames.Resolve(type, assembly);
            if (found == null && needsAssembly)
                ReportIncompleteName(typeName);
            return found;
        }
        catch (Exception error) when (!needsAssembly && error is TypeLoadException or FileLoadException)
        {
            if (Registry.FormerNames.Resolve(type, assembly) is { } former)
                return former;
            throw;
        }
    }

    public static void AddFormerTypeName(Type type, string formerName) => Registry.FormerNames.Add(type, formerName);

    public static void AddFormerTypeName(string typeName, string formerName)
    {
        if (GetType(typeName) is { } type)
            AddFormerTypeName(type, formerName);
    }

    /// <summary>Removes the version, culture and public key token from an assembly-qualified type name.</summary>
    public static string StripAssemblyFullyQualifiedTypeName(string typeName) => AssemblyDetails().Replace(typeName, "");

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

    /// <summary>Returns the type's own instance fields, then those of its base classes.</summary>
    public static IEnumerable<FieldInfo> GetAllFieldsForType(Type? type) =>
        type == null ? [] : BasesOf(type).SelectMany(t => t.GetFields(OwnFields));

    public static bool IsListOrArray(Type type) => type.IsArray || (type.IsGenericType && typeof(IList).IsAssignableFrom(type));

    public static bool IsDictionary(Type type) => type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type);

    public static Type GetArrayTypeElementType(Type type)
    {
        if (!IsListOrArray(type))
            throw new ArgumentException("Give type is not an array type");
        return type.GetElementType() ?? type.GetGenericArguments()[0];
    }

    /// <summary>Returns a dummy field of the dictionary's value type, for code that treats dictionary values like fields.</summary>
    public static FieldInfo GetDictionaryValueFieldInfo(Type type)
    {
        if (!IsDictionary(type))
            throw new ArgumentException("Give type is not an dictionary type");
        return typeof(ValueHolder<>).MakeGenericType(type.GetGenericArguments()[1]).GetField(nameof(ValueHolder<>.Value))!;
    }

    public static object? GetDefaultValue(Type? type)
    {
        if (type is not { IsValueType: true } || type == typeof(void))
            return null;
        if (type.ContainsGenericParameters)
        {
            throw new ArgumentException(
                $"The supplied value type <{type}> contains generic parameters, so the default value cannot be retrieved"
            );
        }

        if (!type.IsPrimitive && !type.IsVisible)
        {
            throw new ArgumentException(
                $"The supplied value type <{type}> is not a publicly-visible type, so the default value cannot be retrieved"
            );
        }

        return Activator.CreateInstance(type);
    }

    /// <summary>
    /// Resolves a class name from the configuration. Returns null when the name is malformed, or the class has the wrong base type or can't
    /// be instantiated.
    /// </summary>
    /// <param name="typeName">The class name; any string is safe to pass.</param>
    /// <param name="baseType">The required base type. If it is an open generic type, the class must be open generic too.</param>
    internal static Type? FindImplementation(string? typeName, Type baseType)
    {
        try
        {
            var type = GetTypeIncludingFormerNames(typeName);
            if (type is not { IsAbstract: false } || !InheritsOrImplements(type, baseType))
                return null;
            if (type.ContainsGenericParameters != baseType.IsGenericTypeDefinition)
                return null;
            return baseType.IsGenericTypeDefinition || type.GetConstructor(Type.EmptyTypes) != null ? type : null;
        }
        catch (Exception error) when (error is SystemException)
        {
            // The runtime throws many different exception types for a name that it can't parse or load.
            return null;
        }
    }

    internal static (string Type, string Assembly) SplitAssembly(string name)
    {
        var comma = name.LastIndexOf(',');
        return comma > 0 ? (name[..comma], name[(comma + 1)..].Trim()) : (name, "");
    }

    private static void ReportIncompleteName(string typeName) =>
        Exceptions.Throw(
            new ArgumentException(
                $"Invalid type name exception for type '{typeName}'. Generic types names are required to have assembly name specified"
            )
        );

    [GeneratedRegex(@", ((Culture|PublicKeyToken)=\w*)|(, Version=\d+\.\d+\.\d+\.\d+)")]
    private static partial Regex AssemblyDetails();

    private static IEnumerable<Type> BasesOf(Type type)
    {
        for (var current = type; current != null; current = current.BaseType)
            yield return current;
    }

    private sealed class ValueHolder<T>
    {
        public T? Value = default;
    }
}
