/*
 * Writes enumerables as JSON arrays and dictionaries as JSON objects, appending to the shared Text
 * builder. Both methods pass each item to WriteNested, which tracks the path and leads back to
 * Write, so containers can hold further containers.
 */
using System.Collections;

namespace Norvella.Serialization.Json;

public sealed partial class JsonSerializer
{
    private void WriteList(IEnumerable list, JsonField slot)
    {
        // A JSON array can't contain a type name, so a list whose declared type is abstract is wrapped in an object.
        if (slot.IsPolymorphic)
            BeginTypeWrapper(list);
        var element = JsonField.ElementOf(list.GetType(), slot);
        Text.Append('[');
        var count = 0;
        foreach (var item in list)
        {
            if (count > 0)
                Text.Append(',');
            // The index doubles as the path segment, so an error in the third item names a path
            // ending in /2.
            WriteNested($"{count++}", item, element);
        }

        Text.Append(']');
        if (slot.IsPolymorphic)
            Text.Append('}');
    }

    private void WriteDictionary(IDictionary dictionary, Type type)
    {
        var arguments = type.GetGenericArguments();
        // These are the type arguments of the dictionary's own class. A non-generic subclass of
        // Dictionary<string, int> has none, so it is logged and written as {}.
        if (arguments.Length != 2)
        {
            Log.Error(
                arguments.Length == 0
                    ? "Can't serialize non-generic dictionary"
                    : "Can't serialize dictionary of different number of args than 2!"
            );
            Text.Append("{}");
            return;
        }

        if (!IsValidKeyType(arguments[0]))
        {
            Log.ErrorFormat("Type {0} can't be used as a key in serialized dictionary!", arguments[0]);
            Text.Append("{}");
            return;
        }

        var value = JsonField.ForValue(arguments[1]);
        Text.Append('{');
        var isFirst = true;
        foreach (DictionaryEntry entry in dictionary)
        {
            var key = entry.Key is Enum or string ? entry.Key.ToString()! : JsonValueText.FormatUnquoted(entry.Key)!;
            WriteKey(key, ref isFirst);
            WriteNested(key, entry.Value, value);
        }

        Text.Append('}');
    }

    private static bool IsValidKeyType(Type type) => type == typeof(string) || type.IsEnum || type.IsPrimitive || type == typeof(decimal);
}
