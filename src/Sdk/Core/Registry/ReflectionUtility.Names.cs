using System.IO;
using System.Text.RegularExpressions;

namespace Norvella.Utility;

public static partial class ReflectionUtility
{
    /// <summary>Leaves the type's and the assembly's name, without version, culture and key.</summary>
    public static string StripAssemblyFullyQualifiedTypeName(string typeName) => AssemblyDetails().Replace(typeName, "");

    public static void AddFormerTypeName(Type type, string formerName) => Registry.FormerNames.Add(type, formerName);

    public static void AddFormerTypeName(string typeName, string formerName)
    {
        if (GetType(typeName) is { } type)
            AddFormerTypeName(type, formerName);
    }

    /// <param name="typeName">A type's present or former full name, alone or with its assembly's.</param>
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

    /// <summary>The class of a name from the configuration; null when the name is malformed, or none of a class that can be made.</summary>
    /// <param name="typeName">Any text.</param>
    /// <param name="baseType">What the class must be. An open generic type asks for an open generic class.</param>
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
            // The runtime has many exceptions for a name that it can't parse or load.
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
