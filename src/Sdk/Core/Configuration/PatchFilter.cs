using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// Removes every value from a patch that is invalid for its setting, which then keeps its shipped value. New, cached and stored patches are
/// all filtered on every read, so that no patch can break the SDK's start or block a corrective patch.
/// </summary>
internal static class PatchFilter
{
    /// <summary>The most list indices a patch may skip; a higher one can only be a mistake.</summary>
    private const int MaxSkippedIndices = 1000;
    private const int MaxLoggedPaths = 10;

    /// <returns>Whether any value was removed.</returns>
    public static bool RemoveInvalid(PropertyTree patch)
    {
        var removed = new List<string>();
        Filter(patch, SettingInfo.Root, removed);
        if (removed.Count == 0)
            return false;
        Log.WarningFormat(
            "Ignoring {0} invalid or protected value(s) in the configuration patch: {1}",
            removed.Count,
            JsonText.Escape(string.Join(", ", removed.Take(MaxLoggedPaths)))
        );
        return true;
    }

    private static void Filter(PropertyTree tree, SettingInfo owner, List<string> removed)
    {
        var indexLimit = CountOf(tree) + MaxSkippedIndices;
        foreach (var key in tree.Properties.Keys.Concat(tree.PropertyTrees.Keys).ToList())
        {
            var isValid = (!owner.IsList || JsonTreeWriter.IndexOf(key) < indexLimit) && IsValid(tree, key, owner);
            if (!isValid)
                removed.Add(owner.PathOf(key));
            if (isValid && FilterSubtree(tree, key, owner, removed))
                continue;
            tree.Properties.Remove(key);
            tree.PropertyTrees.Remove(key);
            // If the tree were still serialized as a list, later elements would shift into the gap.
            tree.HasSequentialLayout = false;
        }
    }

    /// <returns>False when the subtree ends up empty. It must then be removed, or it would still replace a code default.</returns>
    private static bool FilterSubtree(PropertyTree tree, string key, SettingInfo owner, List<string> removed)
    {
        if (!tree.PropertyTrees.TryGetValue(key, out var nested) || CountOf(nested) == 0 || owner.Find(key) is not { } setting)
            return true;
        Filter(nested, setting, removed);
        return CountOf(nested) > 0;
    }

    private static bool IsValid(PropertyTree tree, string key, SettingInfo owner)
    {
        // This key redirects deserialization to a nested value, which would bypass all checks.
        if (key == JsonSerializer.InstanceValueKey)
            return false;
        // Unknown keys are harmless unless they contain a path separator: such a key would shadow the setting at that path.
        if (key.Contains(PropertyTree.ConfigTreeSeparatorChar) && !ReflectionUtility.IsDictionary(owner.Type))
            return false;
        if (owner.Find(key) is not { } setting)
        {
            if (owner != SettingInfo.Root)
                Log.WarningFormat("Could not find field `{0}` for object of type <{1}>", JsonText.Escape(key), owner.Type);
            return true;
        }

        if (setting.IsProtected)
            return false;
        if (tree.Properties.TryGetValue(key, out var property))
            return IsValid((JsonProperty)property, setting);
        return !JsonConversion.IsScalar(setting.Type) && (setting.IsList || !tree.PropertyTrees[key].HasSequentialLayout);
    }

    private static bool IsValid(JsonProperty property, SettingInfo setting)
    {
        var text = property.Value ?? JsonProperty.NullText;
        var isNull = text.Equals(JsonProperty.NullText, StringComparison.OrdinalIgnoreCase);
        if (isNull)
            return !setting.IsNeededForFetching && !setting.ContainsProtected;
        if (setting.BaseType is { } baseType)
        {
            return text.Length == 0 ? setting.MayBeEmpty : ReflectionUtility.FindImplementation(text, baseType) != null;
        }

        var type = Nullable.GetUnderlyingType(setting.Type) ?? setting.Type;
        if (!JsonConversion.IsScalar(type) || !JsonConversion.TryParse(text, type, out var value))
            return false;
        return value switch
        {
            // Some flags are compared as strings, where " true" is not "true".
            bool flag => text.Equals(flag.ToString(), StringComparison.OrdinalIgnoreCase),
            float number => float.IsFinite(number),
            double number => double.IsFinite(number),
            string when setting.IsNeededForFetching => property.ObjectType == JsonObjectType.String,
            Enum when setting.IsNeededForFetching => Enum.IsDefined(type, value),
            _ => true,
        };
    }

    private static int CountOf(PropertyTree tree) => tree.Properties.Count + tree.PropertyTrees.Count;
}
