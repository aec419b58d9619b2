using System.Collections;
using Norvella.Utility;

namespace Norvella.Serialization.Json;

/// <summary>
/// Deserializes objects from a property tree. Keys without a field are ignored; fields without a key keep their initial values.
/// </summary>
public sealed class JsonDeserializer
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
    internal static Type? ResolveInstanceType(Type declaredType, PropertyTree tree)
    {
        if (tree.Properties.GetValueOrDefault(JsonSerializer.InstanceTypeKey)?.Value is not { Length: > 0 } name)
            return declaredType;
        var named = ReflectionUtility.GetTypeIncludingFormerNames(name);
        if (named != null && declaredType.IsAssignableFrom(named))
            return named;
        Log.ErrorFormat("Type '{0}' can't be created where '{1}' is expected.", name, declaredType);
        return declaredType.IsAbstract || declaredType.IsInterface ? null : declaredType;
    }

    private object? Read(Type declaredType, PropertyTree tree, string fieldName)
    {
        if (declaredType == typeof(PropertyTree))
            return tree;
        if (ResolveInstanceType(declaredType, tree) is not { } type)
            return null;
        if (tree.Properties.TryGetValue(JsonSerializer.InstanceValueKey, out var value))
            return ReadText(value.Value, type, fieldName);
        if (tree.PropertyTrees.TryGetValue(JsonSerializer.InstanceValueKey, out var structure))
            return ReadStructure(type, structure, fieldName);
        return ReadStructure(type, tree, fieldName);
    }

    private object? ReadText(string? text, Type type, string fieldName) =>
        JsonConversion.Read(text, type, fieldName, args.stringNullTreatment);

    private object? ReadStructure(Type type, PropertyTree tree, string fieldName)
    {
        if (type.IsArray)
            return ReadArray(type, tree);
        if (JsonConversion.IsScalar(type) || type.IsAbstract || type == typeof(object))
        {
            Log.ErrorFormat(
                "Can't parse and match type for field: {0} with value '{1}'",
                fieldName,
                JsonParser.GetJsonFromPropertyTree(tree)
            );
            return JsonConversion.DefaultValue(type);
        }

        var instance = ReflectionUtility.CreateInstance(type)!;
        if (instance is ICustomJsonSerialization custom)
            custom.Deserialize(tree);
        else if (type.IsDefined(typeof(SerializeToJsonDirectlyAttribute), inherit: false))
            FillFields(instance, tree);
        else if (instance is IDictionary dictionary)
            FillDictionary(dictionary, type, tree);
        else if (instance is IList list)
            FillList(list, type, tree);
        else
            FillFields(instance, tree);
        (instance as IAfterJsonDeserialization)?.OnAfterDeserialization();
        return instance;
    }

    private void FillFields(object record, PropertyTree tree)
    {
        foreach (var field in JsonField.GetFields(record.GetType()))
        {
            var key = field.FormerKey != null && !HasKey(tree, field.Key) ? field.FormerKey : field.Key;
            if (HasKey(tree, key))
                field.Set(record, ReadItem(tree, key, field.Type, field.Name));
        }
    }

    private static bool HasKey(PropertyTree tree, string key) => tree.Properties.ContainsKey(key) || tree.PropertyTrees.ContainsKey(key);

    private Array ReadArray(Type type, PropertyTree tree)
    {
        var element = type.GetElementType()!;
        var items = ReadElements(element, tree).ToList();
        var array = Array.CreateInstance(element, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(items[i], i);
        return array;
    }

    private void FillList(IList list, Type type, PropertyTree tree)
    {
        foreach (var item in ReadElements(ReflectionUtility.GetArrayTypeElementType(type), tree))
            list.Add(item);
    }

    private IEnumerable<object?> ReadElements(Type element, PropertyTree tree) =>
        tree
            .Properties.Keys.Concat(tree.PropertyTrees.Keys)
            .OrderBy(JsonTreeWriter.IndexOf)
            .Select(key => ReadItem(tree, key, element, $"array[{key}]"));

    private void FillDictionary(IDictionary dictionary, Type type, PropertyTree tree)
    {
        var arguments = type.GetGenericArguments();
        foreach (var key in tree.Properties.Keys.Concat(tree.PropertyTrees.Keys))
        {
            if (JsonConversion.TryParse(key, arguments[0], out var parsed))
                dictionary[parsed!] = ReadItem(tree, key, arguments[1], key);
            else
                Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", "key", key);
        }
    }

    private object? ReadItem(PropertyTree tree, string key, Type type, string fieldName) =>
        tree.PropertyTrees.TryGetValue(key, out var nested)
            ? Read(type, nested, fieldName)
            : ReadText(tree.Properties[key].Value, type, fieldName);
}
