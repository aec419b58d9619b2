using System.Collections;
using Norvella.Utility;

namespace Norvella.Serialization.Json;

public sealed partial class JsonDeserializer
{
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
