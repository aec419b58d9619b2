using System.Reflection;
using System.Runtime.CompilerServices;
using Driftrow.Engine;
using Norvella.Serialization.Json;
using Norvella.Serialization.JsonSchema;
using Norvella.Utility;

namespace Norvella;

/// <summary>The declared type and constraints of one configuration path: a node, a field or a collection element.</summary>
internal sealed record SettingInfo(string Path, Type Type, bool IsNeededForFetching)
{
    private static readonly PerHost<Dictionary<string, SettingInfo>> byPath = new(FindNodesAndServices);

    public static SettingInfo Root { get; } = new("", typeof(Config), IsNeededForFetching: false);

    /// <summary>Whether the setting is marked with <see cref="JsonDisableRemoteChangesAttribute"/>.</summary>
    public bool IsProtected { get; private init; }

    /// <summary>If the setting is a class name, the type that the class must derive from or implement.</summary>
    public Type? BaseType { get; private init; }

    /// <summary>If the setting is a class name, whether the name may be empty.</summary>
    public bool MayBeEmpty { get; private init; }

    public bool IsList => ReflectionUtility.IsListOrArray(Type);

    /// <summary>Whether this setting contains a protected setting at any depth.</summary>
    public bool ContainsProtected => HasProtectedField(Type, []);

    public string PathOf(string key) => Path.Length == 0 ? key : Path + PropertyTree.ConfigTreeSeparatorChar + key;

    /// <returns>The child setting with this key; null when the code declares none.</returns>
    public SettingInfo? Find(string key)
    {
        var child = new SettingInfo(PathOf(key), typeof(string), IsNeededForFetching);
        if (key == JsonSerializer.InstanceTypeKey)
            return child with { BaseType = Type, IsProtected = ContainsProtected };
        if (byPath.Value.TryGetValue(child.Path, out var known))
            return known;
        if (IsList)
            return child with { Type = ReflectionUtility.GetArrayTypeElementType(Type) };
        if (ReflectionUtility.IsDictionary(Type))
            return child with { Type = Type.GetGenericArguments()[1] };
        if (Array.Find(JsonField.GetFields(Type), f => f.Key == key || f.FormerKey == key) is not { } field)
            return null;
        var baseType = field.Annotations.OfType<TypeSelectorAttribute>().FirstOrDefault()?.BaseType;
        return child with
        {
            Type = field.Type,
            IsProtected = IsProtectedField(field),
            BaseType = baseType,
            MayBeEmpty = baseType != null && !field.IsRequired,
        };
    }

    private static bool IsProtectedField(JsonField field) => field.Annotations.OfType<JsonDisableRemoteChangesAttribute>().Any();

    /// <param name="type">The type of a node, or of an object nested in a node.</param>
    /// <param name="enclosingTypes">The enclosing types, which stop the recursion for a type that contains itself.</param>
    private static bool HasProtectedField(Type type, Type[] enclosingTypes) =>
        !JsonConversion.IsScalar(type)
        && !enclosingTypes.Contains(type)
        && JsonField.GetFields(type).Any(field => IsProtectedField(field) || HasProtectedField(field.Type, [.. enclosingTypes, type]));

    private static Dictionary<string, SettingInfo> FindNodesAndServices()
    {
        var found = new Dictionary<string, SettingInfo>(StringComparer.Ordinal);
        foreach (var type in ReflectionUtility.GetInheritingTypes(typeof(ConfigNode)))
        {
            // Skip the constructor: keys are constants, and it might log or access the SDK while the configuration is still loading.
            var key = ((ConfigNode)RuntimeHelpers.GetUninitializedObject(type)).Key;
            found.TryAdd(key, new SettingInfo(key, type, type.IsDefined(typeof(NeededForFetchingAttribute))));
        }

        // The services' class names are read from the tree, and not all of them have a field.
        foreach (var type in ReflectionUtility.Types.Where(static t => t.IsInterface))
        {
            if (type.GetCustomAttribute<ServiceTypeKeyAttribute>()?.TypeKey is not { } path)
                continue;
            found[path] = new SettingInfo(path, typeof(string), IsNeededForFetching: true) { BaseType = type, MayBeEmpty = true };
        }

        return found;
    }
}
