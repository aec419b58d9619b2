using System.IO;
using System.Text.RegularExpressions;

namespace Norvella.Utility;

public static partial class ReflectionUtility
{
    /// <summary>Removes the version, culture and public key token from an assembly-qualified type name.</summary>
    public static string StripAssemblyFullyQualifiedTypeName(string typeName) => AssemblyDetails().Replace(typeName, "");

    public static void AddFormerTypeName(Type type, string formerName) => Registry.FormerNames.Add(type, formerName);

    public static void AddFormerTypeName(string typeName, string formerName)
    {
        if (GetType(typeName) is { } type)
            AddFormerTypeName(type, formerName);
    }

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
}
