using System.Globalization;

namespace Norvella.Serialization.Json;

/// <summary>Parses one JSON text into a property tree, in a single pass.</summary>
internal sealed partial class JsonReader(string text, int at)
{
    private int depth;

    public PropertyTree Read()
    {
        var isWhole = at == 0;
        SkipSpace();
        if (at >= text.Length)
            return new PropertyTree();
        if (text[at] is not ('{' or '['))
            throw Misplaced();
        var tree = ReadTree();
        SkipSpace();
        if (isWhole && at < text.Length)
            throw Misplaced();
        return tree;
    }

    private PropertyTree ReadTree()
    {
        if (++depth > JsonParser.DeepestNesting)
            throw Failure($"More than {JsonParser.DeepestNesting} objects and lists lie inside one another.");
        var isList = text[at] == '[';
        var end = isList ? ']' : '}';
        // A duplicate key keeps its last value. Collect the values first, because removing a key from a tree shifts all later keys.
        var values = new OrderedDictionary<string, object>();
        at++;
        for (var count = 0; ; count++)
        {
            if (count == 0 && Peek() == end)
                break;
            var key = isList ? count.ToString(CultureInfo.InvariantCulture) : ReadKey();
            values[key] = ReadValue();
            if (Peek() == end)
                break;
            if (text[at] != ',')
                throw Misplaced();
            at++;
        }

        at++;
        depth--;
        return ToTree(values, isList);
    }

    private static PropertyTree ToTree(OrderedDictionary<string, object> values, bool isList)
    {
        var tree = new PropertyTree { HasSequentialLayout = isList };
        var nestedCount = values.Values.Count(static value => value is PropertyTree);
        tree.PropertyTrees.EnsureCapacity(nestedCount);
        tree.Properties.EnsureCapacity(values.Count - nestedCount);
        foreach (var (key, value) in values)
        {
            if (value is PropertyTree nested)
                tree.PropertyTrees.Add(key, nested);
            else
                tree.Properties.Add(key, (JsonProperty)value);
        }

        return tree;
    }

    private string ReadKey()
    {
        var isQuoted = Peek() == '"';
        var key = isQuoted ? ReadQuoted() : ReadBare();
        if (Peek() != ':')
            throw Misplaced();
        if (key.Length == 0 && !isQuoted)
            throw Failure("Read a ':' character, but there is no key before it.");
        at++;
        return key;
    }

    private object ReadValue() =>
        Peek() switch
        {
            '{' or '[' => ReadTree(),
            '"' => new JsonProperty(ReadQuoted()),
            _ => ReadLiteral(),
        };

    private JsonProperty ReadLiteral()
    {
        var literal = ReadBare();
        if (literal.Length == 0)
            throw Misplaced();
        var kind = JsonUtility.KindOfLiteral(literal);
        if (kind == JsonObjectType.String)
        {
            Log.ErrorFormat("The value {0} is not a proper unescaped value in JSON. This will throw exceptions in future updates", literal);
        }

        return new JsonProperty(literal, kind);
    }

    private string ReadBare()
    {
        var start = at;
        while (at < text.Length && text[at] is not (',' or ':' or '{' or '}' or '[' or ']'))
        {
            if (text[at] == '"')
                throw Failure("Read a '\"' character, but currently parsing unenquoted value, this is not allowed!");
            at++;
        }

        return string.Concat(text[start..at].Split());
    }

    private char Peek()
    {
        SkipSpace();
        return at < text.Length ? text[at] : throw EndsEarly();
    }

    private void SkipSpace()
    {
        while (at < text.Length && char.IsWhiteSpace(text[at]))
            at++;
    }

    private InvalidJsonFormatException Misplaced() =>
        Failure($"Read a '{text[at]}' character, but because currently not parsing neither key, nor value, this is not allowed.");

    private InvalidJsonFormatException EndsEarly() => Failure("The text ends before the JSON does.");

    private InvalidJsonFormatException Failure(string reason)
    {
        var start = Math.Clamp(at - 10, 0, text.Length);
        var snippet = text.Substring(start, Math.Min(30, text.Length - start));
        return new InvalidJsonFormatException($"JSON error at '{at}' '{snippet}': {reason}");
    }
}
