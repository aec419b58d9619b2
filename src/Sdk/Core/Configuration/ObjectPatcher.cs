using System.Collections;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// Applies a configuration patch in place to an already deserialized object. Nested objects are updated in place too, and are notified
/// before their parents.
/// </summary>
internal static class ObjectPatcher
{
    public static void Apply(object target, PropertyTree patch)
    {
        var type = target.GetType();
        if (target is IExternalUpdateController { WantsExternalUpdates: false } || JsonConversion.IsScalar(type) || type.IsValueType)
            return;
        // An object's type can't be changed in place; the new type takes effect at the next start.
        if (patch.Properties.ContainsKey(JsonSerializer.InstanceTypeKey))
            return;
        var wasUpdated = target switch
        {
            _ when patch.HasSequentialLayout || ReflectionUtility.IsListOrArray(type) => UpdateList(target, type, patch),
            _ when ReflectionUtility.IsDictionary(type) => UpdateDictionary((IDictionary)target, type, patch),
            _ => UpdateFields(target, type, patch),
        };
        RequiredValues.Restore(target);
        if (wasUpdated)
            (target as IExternalUpdateNotifier)?.UpdatedExternally();
    }

    private static bool UpdateList(object target, Type type, PropertyTree patch)
    {
        if (target is not IList list)
        {
            Log.Error("Can't parse target sequential object to IList!");
            return false;
        }

        var element = ReflectionUtility.GetArrayTypeElementType(type);
        var changes = KeysOf(patch)
            .Select(key => (Key: key, Index: JsonTreeWriter.IndexOf(key)))
            .Where(c => c.Index != int.MaxValue)
            .ToList();
        var needed = changes.Count == 0 ? 0 : changes.Max(c => c.Index) + 1;
        if (list.IsFixedSize && needed > list.Count)
        {
            Log.Error("Dynamic expansion of arrays is not supported through reflection. Array will not be updated!");
            return false;
        }

        while (list.Count < needed)
            list.Add(JsonConversion.DefaultValue(element));
        foreach (var (key, index) in changes)
            ApplyValue(patch, key, element, list[index], value => list[index] = value);
        return true;
    }

    private static bool UpdateDictionary(IDictionary dictionary, Type type, PropertyTree patch)
    {
        var keyType = type.GetGenericArguments()[0];
        var valueType = type.GetGenericArguments()[1];
        if (keyType != typeof(string) && !keyType.IsEnum && !keyType.IsPrimitive)
        {
            Log.ErrorFormat("Can't update contents in dictionary of type <{0}>. The key needs to be a string, enum, or a primitive", type);
            return false;
        }

        foreach (var key in KeysOf(patch))
        {
            if (!JsonConversion.TryParse(key, keyType, out var parsed))
                continue;
            ApplyValue(patch, key, valueType, dictionary[parsed!], value => dictionary[parsed!] = value);
        }

        return true;
    }

    private static bool UpdateFields(object target, Type type, PropertyTree patch)
    {
        var fields = JsonField.GetFields(type);
        var defaults = new Lazy<object>(() => ReflectionUtility.CreateInstance(type)!);
        foreach (var key in KeysOf(patch))
        {
            if (Array.Find(fields, f => f.Key == key) is not { } field)
            {
                Log.WarningFormat("Could not find field `{0}` for object of type <{1}>", key, type);
            }
            else if (patch.Properties.GetValueOrDefault(key) is JsonProperty { IsUnset: true })
            {
                field.Set(target, field.Get(defaults.Value));
            }
            else
            {
                ApplyValue(patch, key, field.Type, field.Get(target), value => field.Set(target, value));
            }
        }

        return true;
    }

    private static IEnumerable<string> KeysOf(PropertyTree patch) => patch.PropertyTrees.Keys.Concat(patch.Properties.Keys).ToList();

    private static void ApplyValue(PropertyTree patch, string key, Type type, object? current, Action<object?> set)
    {
        if (!patch.PropertyTrees.TryGetValue(key, out var nested))
        {
            var text = patch.Properties[key].Value;
            // "null" in any letter case clears the value.
            var isNull = string.Equals(text, JsonProperty.NullText, StringComparison.OrdinalIgnoreCase);
            set(isNull ? JsonConversion.DefaultValue(type) : JsonConversion.Read(text, type, key));
        }
        else if (current != null)
        {
            Apply(current, nested);
        }
        else
        {
            set(JsonDeserializer.Deserialize(type, nested));
        }
    }
}
