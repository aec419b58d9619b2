/*
 * Appends a tree to a builder, calling itself for nested trees. ItemsOf joins the tree's two
 * collections and settles their order, and WriteScalar decides whether a value needs quotes.
 */
using System.Globalization;
using System.Text;

namespace Norvella.Serialization.Json;

/// <summary>Writes a property tree as JSON. Objects have their scalars written first; arrays keep their order.</summary>
internal static class JsonTreeWriter
{
    public static void Write(StringBuilder text, PropertyTree tree)
    {
        text.Append(tree.HasSequentialLayout ? '[' : '{');
        var isFirst = true;
        foreach (var (key, item) in ItemsOf(tree))
        {
            if (!isFirst)
                text.Append(',');
            isFirst = false;
            if (!tree.HasSequentialLayout)
                text.Append('"').Append(JsonText.Escape(key)).Append("\":");
            if (item is PropertyTree nested)
                Write(text, nested);
            else
                WriteScalar(text, (SmartProperty<string>)item);
        }

        text.Append(tree.HasSequentialLayout ? ']' : '}');
    }

    private static IEnumerable<(string Key, object Item)> ItemsOf(PropertyTree tree)
    {
        var items = tree.Properties.Select(p => (p.Key, (object)p.Value)).Concat(tree.PropertyTrees.Select(t => (t.Key, (object)t.Value)));
        // Scalars "0" and "2" and a nested tree "1" come out as 0, 1, 2. Sorting by number rather
        // than by text puts "10" after "2".
        return tree.HasSequentialLayout ? items.OrderBy(i => IndexOf(i.Key)) : items;
    }

    /// <summary>
    /// Signs, spaces, other text and numbers too big for an int all give int.MaxValue. Such keys go
    /// last, in their existing order, because OrderBy is stable.
    /// </summary>
    internal static int IndexOf(string key) =>
        int.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out var index) ? index : int.MaxValue;

    private static void WriteScalar(StringBuilder text, SmartProperty<string> property)
    {
        // Only a JsonProperty can opt out of quotes; a plain SmartProperty is written as a string.
        if (property is JsonProperty { EnquoteValue: false })
            text.Append(property.Value);
        else
            text.Append('"').Append(JsonText.Escape(property.Value)).Append('"');
    }
}
