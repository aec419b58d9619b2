using Driftrow.Engine;
using Norvella.Serialization.Json;
using Norvella.Serialization.JsonSchema;
using Norvella.Utility;

namespace Norvella;

/// <summary>Keeps patches away from the settings that carry <see cref="JsonDisableRemoteChangesAttribute"/>.</summary>
internal static class ProtectedSettings
{
    private static readonly PerHost<List<string[]>?> Paths = new();

    /// <summary>Removes from a patch whatever would change a protected setting, or remove or replace a subtree above one.</summary>
    public static PropertyTree RemoveFrom(PropertyTree patch)
    {
        foreach (var path in Paths.Value ??= FindPaths())
        {
            if (Remove(patch, path)) Log.WarningFormat("Ignoring a remote change of the protected setting '{0}'.", string.Join('/', path));
        }

        return patch;
    }

    private static bool Remove(PropertyTree patch, ReadOnlySpan<string> path)
    {
        if (path.Length == 1) return RemoveKey(patch, path[0]);
        if (!patch.PropertyTrees.TryGetValue(path[0], out var below)) return RemoveKey(patch, path[0]);
        // These two keys would have the subtree read as another type, or from another place.
        return RemoveKey(below, JsonSerializer.InstanceTypeKey) | RemoveKey(below, JsonSerializer.InstanceValueKey) | Remove(below, path[1..]);
    }

    private static bool RemoveKey(PropertyTree tree, string key) => tree.Properties.Remove(key) | tree.PropertyTrees.Remove(key);

    private static List<string[]> FindPaths() =>
    [
        .. from type in ReflectionUtility.GetInheritingTypes(typeof(ConfigNode))
           from path in FindPaths(type, [])
           select (string[])[((ConfigNode)ReflectionUtility.CreateInstance(type)!).Key, .. path],
    ];

    /// <param name="type">A node, or a record inside one.</param>
    /// <param name="outer">The records around it, which ends the search in a record that holds its own type.</param>
    private static IEnumerable<string[]> FindPaths(Type type, Type[] outer)
    {
        if (JsonConversion.IsScalar(type) || type.IsGenericType || outer.Contains(type)) yield break;
        foreach (var field in JsonField.Of(type))
        {
            if (field.Annotations.OfType<JsonDisableRemoteChangesAttribute>().Any()) yield return [field.Key];
            foreach (var path in FindPaths(field.Type, [.. outer, type])) yield return [field.Key, .. path];
        }
    }
}
