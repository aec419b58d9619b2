using System.Reflection;
using System.Runtime.CompilerServices;
using Driftrow.Engine;
using Norvella.Serialization.Json;
using Norvella.Serialization.JsonSchema;
using Norvella.Utility;

namespace Norvella;

/// <summary>The declared type and constraints of one configuration path: a node, a field or a collection element.</summary>
internal sealed record Setting(string Path, Type Type, bool IsNeededForFetching)
{
    private static readonly PerHost<Dictionary<string, Setting>> ByPath = new(FindNodesAndServices);

    public static Setting Root { get; } = new("", typeof(Config), IsNeededForFetching: false);

    /// <summary>Whether the setting is marked with <see cref="JsonDisableRemoteChangesAttribute"/>.</summary>
    public bool IsProtected { get; private init; }

    /// <summary>If the setting is a class name, the type that the class must derive from or implement.</summary>
    public Type? BaseType { get; private init; }

    /// <summary>If the setting is a class name, whether the name may be empty.</summary>
    public bool MayBeEmpty { get; private init; }

    public bool IsList => ReflectionUtility.IsListOrArray(Type);

    /// <summary>Whether this setting contains a protected setting at any depth.</summary>
    public bool HoldsProtected => HasProtectedField(Type, []);

    public string PathOf(string key) => Path.Length == 0 ? key : Path + PropertyTree.ConfigTreeSeparatorChar + key;

    /// <returns>The child setting with this key; null when the code declares none.</returns>
    public Setting? Find(string key)
    {
        var below = new Setting(PathOf(key), typeof(string), IsNeededForFetching);
        if (key == JsonSerializer.InstanceTypeKey)
            return below with { BaseType = Type, IsProtected = HoldsProtected };
        if (ByPath.Value.TryGetValue(below.Path, out var known))
            return known;
        if (IsList)
            return below with { Type = ReflectionUtility.GetArrayTypeElementType(Type) };
        if (ReflectionUtility.IsDictionary(Type))
            return below with { Type = Type.GetGenericArguments()[1] };
        if (Array.Find(JsonField.Of(Type), f => f.Key == key || f.FormerKey == key) is not { } field)
            return null;
        var baseType = field.Annotations.OfType<TypeSelectorAttribute>().FirstOrDefault()?.BaseType;
        return below with
        {
            Type = field.Type,
            IsProtected = IsMarked(field),
            BaseType = baseType,
            MayBeEmpty = baseType != null && !field.IsRequired,
        };
    }

    private static bool IsMarked(JsonField field) => field.Annotations.OfType<JsonDisableRemoteChangesAttribute>().Any();

    /// <param name="type">The type of a node, or of an object nested in a node.</param>
    /// <param name="outer">The enclosing types, which stop the recursion for a type that contains itself.</param>
    private static bool HasProtectedField(Type type, Type[] outer) =>
        !JsonConversion.IsScalar(type)
        && !outer.Contains(type)
        && JsonField.Of(type).Any(field => IsMarked(field) || HasProtectedField(field.Type, [.. outer, type]));

    private static Dictionary<string, Setting> FindNodesAndServices()
    {
        var found = new Dictionary<string, Setting>(StringComparer.Ordinal);
        foreach (var type in ReflectionUtility.GetInheritingTypes(typeof(ConfigNode)))
        {
            // Skip the constructor: keys are constants, and it might log or access the SDK while the configuration is still loading.
            var key = ((ConfigNode)RuntimeHelpers.GetUninitializedObject(type)).Key;
            found.TryAdd(key, new Setting(key, type, type.IsDefined(typeof(NeededForFetchingAttribute))));
        }

        // The services' class names are read from the tree, and not all of them have a field.
        foreach (var type in ReflectionUtility.Types.Where(static t => t.IsInterface))
        {
            if (type.GetCustomAttribute<ServiceTypeKeyAttribute>()?.TypeKey is not { } path)
                continue;
            found[path] = new Setting(path, typeof(string), IsNeededForFetching: true) { BaseType = type, MayBeEmpty = true };
        }

        return found;
    }
}
