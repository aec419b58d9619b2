using System.Collections;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// A patch may write null anywhere, and a stored patch is read again at every start. Where the code declares that a setting
/// is never null, this puts the code's default back, so that no patch can keep the SDK from starting.
/// </summary>
internal static class RequiredValues
{
    /// <summary>Mends an object that was read from the configuration, and everything below it.</summary>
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
        foreach (var field in JsonField.Of(record.GetType()))
        {
            if (field.Get(record) is { } value)
                Restore(value);
            else if (field.IsRequired)
                field.Set(record, field.Get(ReflectionUtility.CreateInstance(record.GetType())!));
        }
    }

    /// <summary>Elements keep their places, since later patches name them by index.</summary>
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
