using System.Collections;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// Restores the code default of non-nullable settings that a patch has set to null. A stored patch is applied at every start, so such a
/// null could otherwise keep the SDK from ever starting.
/// </summary>
internal static class RequiredValues
{
    /// <summary>Restores the required values of a deserialized settings object, recursively.</summary>
    public static void Restore(object? value)
    {
        if (value is null or PropertyTree || value.GetType().IsValueType || JsonConversion.IsScalar(value.GetType()))
            return;
        if (value is IDictionary dictionary)
            RestoreEntries(dictionary);
        else if (value is IList list)
            RestoreElements(list);
        else
            RestoreFields(value);
    }

    private static void RestoreFields(object record)
    {
        foreach (var field in JsonField.GetFields(record.GetType()))
        {
            if (field.Get(record) is { } value)
                Restore(value);
            else if (field.IsRequired)
                field.Set(record, field.Get(ReflectionUtility.CreateInstance(record.GetType())!));
        }
    }

    /// <summary>Replaces null elements instead of removing them, because later patches address elements by index.</summary>
    private static void RestoreElements(IList list)
    {
        var type = ReflectionUtility.GetArrayTypeElementType(list.GetType());
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is { } element)
                Restore(element);
            else
                list[i] = DefaultOf(type);
        }
    }

    private static void RestoreEntries(IDictionary dictionary)
    {
        foreach (var key in dictionary.Keys.Cast<object>().ToList())
        {
            if (dictionary[key] is { } value)
                Restore(value);
            else
                dictionary.Remove(key);
        }
    }

    private static object? DefaultOf(Type type) =>
        type == typeof(string) ? ""
        : type.IsAbstract || type.IsArray ? null
        : ReflectionUtility.CreateInstance(type);
}
