using System.Collections;
using Norvella.Utility;

namespace Norvella.Serialization.Json;

/// <summary>
/// Deserializes objects from a property tree. Keys without a field are ignored; fields without a key keep their initial values.
/// </summary>
public sealed partial class JsonDeserializer
{
    private readonly DeserializationArgs args;

    private JsonDeserializer(DeserializationArgs? args) => this.args = args ?? new DeserializationArgs();

    public static object? Deserialize(Type? type, PropertyTree? tree, DeserializationArgs? args = null)
    {
        if (type == null)
        {
            Exceptions.Throw(new ArgumentNullException(nameof(type), "Type cannot be null when deserializing object"));
            return null;
        }

        if (tree != null)
            return new JsonDeserializer(args).Read(type, tree, type.Name);
        Exceptions.Throw(new ArgumentNullException("propertyTree", "Property tree cannot be null"));
        return null;
    }

    /// <summary>
    /// Returns the type to instantiate. The tree may come from a server, so a type that it names is used only if it is assignable to the
    /// declared type.
    /// </summary>
    internal static Type? InstanceType(Type asked, PropertyTree tree)
    {
        if (tree.Properties.GetValueOrDefault(JsonSerializer.InstanceTypeKey)?.Value is not { Length: > 0 } name)
            return asked;
        var named = ReflectionUtility.GetTypeIncludingFormerNames(name);
        if (named != null && asked.IsAssignableFrom(named))
            return named;
        Log.ErrorFormat("Type '{0}' can't be created where '{1}' is expected.", name, asked);
        return asked.IsAbstract || asked.IsInterface ? null : asked;
    }

    private object? Read(Type asked, PropertyTree tree, string place)
    {
        if (asked == typeof(PropertyTree))
            return tree;
        if (InstanceType(asked, tree) is not { } type)
            return null;
        if (tree.Properties.TryGetValue(JsonSerializer.InstanceValueKey, out var value))
            return ReadText(value.Value, type, place);
        if (tree.PropertyTrees.TryGetValue(JsonSerializer.InstanceValueKey, out var structure))
            return ReadStructure(type, structure, place);
        return ReadStructure(type, tree, place);
    }

    private object? ReadText(string? text, Type type, string place) => JsonConversion.Read(text, type, place, args.stringNullTreatment);

    private object? ReadStructure(Type type, PropertyTree tree, string place)
    {
        if (type.IsArray)
            return ReadArray(type, tree);
        if (JsonConversion.IsScalar(type) || type.IsAbstract || type == typeof(object))
        {
            Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", place, JsonParser.GetJsonFromPropertyTree(tree));
            return JsonConversion.Empty(type);
        }

        var instance = ReflectionUtility.CreateInstance(type)!;
        if (instance is ICustomJsonSerialization custom)
            custom.Deserialize(tree);
        else if (type.IsDefined(typeof(SerializeToJsonDirectlyAttribute), inherit: false))
            FillRecord(instance, tree);
        else if (instance is IDictionary dictionary)
            FillDictionary(dictionary, type, tree);
        else if (instance is IList list)
            FillList(list, type, tree);
        else
            FillRecord(instance, tree);
        (instance as IAfterJsonDeserialization)?.OnAfterDeserialization();
        return instance;
    }

    private static bool IsIn(PropertyTree tree, string key) => tree.Properties.ContainsKey(key) || tree.PropertyTrees.ContainsKey(key);

    private void FillRecord(object record, PropertyTree tree)
    {
        foreach (var field in JsonField.Of(record.GetType()))
        {
            var key = field.FormerKey != null && !IsIn(tree, field.Key) ? field.FormerKey : field.Key;
            if (tree.Properties.GetValueOrDefault(key) is JsonProperty { IsUnset: true })
                continue;
            if (IsIn(tree, key))
                field.Set(record, ReadItem(tree, key, field.Type, field.Name));
        }
    }
}
