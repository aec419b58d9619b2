/*
 * Turns an object graph into JSON text by walking the fields that JsonField reports. Write decides
 * the form of each value: null, then scalar, then structure. Objects, lists and dictionaries send
 * their contents through WriteNested, which extends the path, checks the depth and calls Write
 * again. The methods append to the one builder in args, so text must be produced strictly in
 * output order.
 */
using System.Collections;
using System.Reflection;
using System.Text;
using Norvella.Utility;

namespace Norvella.Serialization.Json;

/// <summary>Serializes objects to JSON.</summary>
public sealed class JsonSerializer
{
    /// <summary>
    /// A type name becomes the first member of an object. Scalars and lists have no members, so
    /// they are wrapped as {"core_InstanceType":"...","core_InstanceValue":5}.
    /// </summary>
    public const string InstanceTypeKey = "core_InstanceType";
    public const string InstanceValueKey = "core_InstanceValue";

    private readonly JsonSerializationArgs args;

    private JsonSerializer(JsonSerializationArgs args) => this.args = args;

    private StringBuilder Text => args.builder;

    /// <summary>
    /// Pass fresh args for each call, because the result is the whole builder, including any text
    /// already in it.
    /// </summary>
    public static string Serialize(object? value, JsonSerializationArgs? args = null)
    {
        args ??= new JsonSerializationArgs();
        new JsonSerializer(args).Write(value, JsonField.ForValue(value?.GetType() ?? typeof(object)));
        return args.builder.ToString();
    }

    private void Write(object? value, JsonField slot)
    {
        // Must come before the null test, because the data provider can return null, which is then
        // written as a JSON null.
        if (value != null && slot.IsGeneric)
            value = GetGenericData(value);
        if (value == null)
            Text.Append(JsonProperty.NullText);
        else if (!WriteScalar(value, slot))
            WriteStructure(value, slot);
    }

    private object? GetGenericData(object value)
    {
        if (args.dataProvider == null)
            return value;
        var data = args.dataProvider.GetData(value);
        if (data == null)
            Log.ErrorFormat("Unable to serialize generic object object {0} of type {1}", value, value.GetType());
        return data;
    }

    /// <summary>
    /// Returns false, with nothing written, if the value is not a scalar; Write then tries
    /// WriteStructure. Strings, dates and time spans are quoted in any slot. An enum member High
    /// with the value 2 is written as 2, or as "High" if the slot is quoted or its type has the
    /// attribute. Other scalars in a quoted slot only gain quotes, so 5 becomes "5".
    /// </summary>
    private bool WriteScalar(object value, JsonField slot)
    {
        var writeAsString = slot.IsQuoted || (value is Enum && value.GetType().IsDefined(typeof(SerializeToJsonAsStringAttribute)));
        var quoted = JsonValueText.FormatQuoted(value) ?? (writeAsString && value is Enum ? value.ToString() : null);
        var text = quoted ?? JsonValueText.FormatUnquoted(value);
        if (text == null)
            return false;
        if (slot.EncodesType)
            BeginTypeWrapper(value);
        if (quoted != null || writeAsString)
            Text.Append('"').Append(JsonText.Escape(text)).Append('"');
        else
            Text.Append(text);
        if (slot.EncodesType)
            Text.Append('}');
        return true;
    }

    /// <summary>
    /// The order of the tests matters. Trees and custom serialization come first, and a type marked
    /// for direct serialization is written by its fields even if it is also a collection.
    /// Dictionaries must precede IEnumerable, which they implement too. Strings don't get here,
    /// because WriteScalar has handled them.
    /// </summary>
    private void WriteStructure(object value, JsonField slot)
    {
        var type = value.GetType();
        if (value is PropertyTree tree)
            JsonTreeWriter.Write(Text, tree);
        else if (value is ICustomJsonSerialization custom)
            JsonTreeWriter.Write(Text, custom.Serialize());
        else if (type.IsDefined(typeof(SerializeToJsonDirectlyAttribute), inherit: false))
            WriteObject(value, slot);
        else if (value is IDictionary dictionary)
            WriteDictionary(dictionary, type);
        else if (value is IEnumerable list)
            WriteList(list, slot);
        else if (value is Delegate or Type or MemberInfo or Pointer)
        {
            Log.ErrorFormat("Unable to parse object {0} of type {1} with key {2}", value, type, slot.Key);
            // The key or comma before this value is already written, so something must follow to
            // keep the JSON valid.
            Text.Append(JsonProperty.NullText);
        }
        else
            WriteObject(value, slot);
    }

    private void WriteObject(object value, JsonField slot)
    {
        var type = value.GetType();
        Text.Append('{');
        var isFirst = true;
        if (slot.EncodesType || type.IsDefined(typeof(EncodeInstanceTypeToJsonAttribute)))
        {
            WriteKey(InstanceTypeKey, ref isFirst);
            WriteTypeName(type);
        }

        foreach (var field in JsonField.GetFields(type))
        {
            // Compares exact types, so a subclass of a listed attribute does not skip the field.
            // Skipping before WriteKey leaves isFirst alone, and no stray comma appears.
            if (field.Annotations.Any(a => args.dontSerializeFieldAttributesTypes.Contains(a.GetType())))
                continue;
            WriteKey(field.Key, ref isFirst);
            WriteNested(field.Key, field.Get(value), field);
        }

        Text.Append('}');
    }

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
            WriteNested($"{count++}", item, element);
        }

        Text.Append(']');
        if (slot.IsPolymorphic)
            Text.Append('}');
    }

    private void WriteDictionary(IDictionary dictionary, Type type)
    {
        var arguments = type.GetGenericArguments();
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
            // Enum keys are written by name, although enum values are numbers by default.
            // Character keys become their code, so 'A' gives "65".
            var key = entry.Key is Enum or string ? entry.Key.ToString()! : JsonValueText.FormatUnquoted(entry.Key)!;
            WriteKey(key, ref isFirst);
            WriteNested(key, entry.Value, value);
        }

        Text.Append('}');
    }

    private static bool IsValidKeyType(Type type) => type == typeof(string) || type.IsEnum || type.IsPrimitive || type == typeof(decimal);

    /// <summary>Writes a nested value. A circular reference throws instead of overflowing the stack.</summary>
    private void WriteNested(string key, object? value, JsonField slot)
    {
        var path = args.currentPath;
        args.currentPath = $"{path}/{key}";
        // Each nesting level adds a slash, so the count of slashes measures the depth: /list/0 has
        // two.
        if (args.currentPath.AsSpan().Count('/') > JsonParser.MaxDepth)
        {
            throw new InvalidOperationException($"{args.currentPath[..100]}... is too deep to be written as JSON.");
        }

        Write(value, slot);
        // Skipped if Write throws, so args then still hold the path of the value that failed.
        args.currentPath = path;
    }

    private void WriteKey(string key, ref bool isFirst)
    {
        if (!isFirst)
            Text.Append(',');
        isFirst = false;
        Text.Append('"').Append(JsonText.Escape(key)).Append("\":");
    }

    /// <summary>
    /// Leaves the object open. The caller must append the value and then the closing brace.
    /// </summary>
    private void BeginTypeWrapper(object value)
    {
        Text.Append("{\"").Append(InstanceTypeKey).Append("\":");
        WriteTypeName(value.GetType());
        Text.Append(",\"").Append(InstanceValueKey).Append("\":");
    }

    private void WriteTypeName(Type type) =>
        Text.Append('"')
            .Append(JsonText.Escape(ReflectionUtility.StripAssemblyFullyQualifiedTypeName(type.AssemblyQualifiedName!)))
            .Append('"');
}
