using System.Reflection;
using System.Runtime.CompilerServices;
using Driftrow.Engine;
using Norvella.Serialization.Json;
using Norvella.Serialization.JsonSchema;
using Norvella.Utility;

namespace Norvella;

/// <summary>What the code declares for one path of the configuration: a node, a field or an element of a collection.</summary>
internal sealed record Setting(string Path, Type Type, bool IsNeededForFetching)
{
    private static readonly PerHost<Dictionary<string, Setting>> ByPath = new(FindNodesAndServices);

    public static Setting Root { get; } = new("", typeof(Config), IsNeededForFetching: false);

    /// <summary>Whether it carries <see cref="JsonDisableRemoteChangesAttribute"/>.</summary>
    public bool IsProtected { get; private init; }

    /// <summary>For the name of a class: what that class must be.</summary>
    public Type? BaseType { get; private init; }

    /// <summary>For the name of a class: whether there may be none.</summary>
    public bool MayBeEmpty { get; private init; }

    public bool IsList => ReflectionUtility.IsListOrArray(Type);

    /// <summary>Whether a protected setting lies below this one.</summary>
    public bool HoldsProtected => HasProtectedField(Type, []);

    public string PathOf(string key) => Path.Length == 0 ? key : Path + PropertyTree.ConfigTreeSeparatorChar + key;

    /// <returns>The setting directly below this one; null when the code declares none for the key.</returns>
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

    /// <param name="type">A node, or a record inside one.</param>
    /// <param name="outer">The records around it, which ends the search in a record that holds its own type.</param>
    private static bool HasProtectedField(Type type, Type[] outer) =>
        !JsonConversion.IsScalar(type)
        && !outer.Contains(type)
        && JsonField.Of(type).Any(field => IsMarked(field) || HasProtectedField(field.Type, [.. outer, type]));

    private static Dictionary<string, Setting> FindNodesAndServices()
    {
        var found = new Dictionary<string, Setting>(StringComparer.Ordinal);
        foreach (var type in ReflectionUtility.GetInheritingTypes(typeof(ConfigNode)))
        {
            // Keys are constants, and a constructor may log or look at the SDK while the configuration is still loading.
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
