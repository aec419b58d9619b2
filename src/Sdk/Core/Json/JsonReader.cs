/*
 * Turns JSON text, including a lenient form with unquoted keys and literals, into a PropertyTree
 * by recursive descent. Read finds the outer object or list, and ReadTree and ReadValue call each
 * other for whatever is nested in it. They share position, which moves forward as characters are
 * consumed, and depth, which counts the containers now open. Use an instance for one Read call,
 * because position is not reset.
 */
using System.Globalization;
using System.Text;

namespace Norvella.Serialization.Json;

/// <summary>Parses one JSON text into a property tree, in a single pass.</summary>
internal sealed class JsonReader(string text, int position)
{
    private int depth;

    public PropertyTree Read()
    {
        // Must be taken before SkipSpace moves position. A reader that starts at 0 rejects
        // anything after the outer container, while one that starts further in leaves the rest of
        // the text alone.
        var readsWholeText = position == 0;
        SkipSpace();
        if (position >= text.Length)
            return new PropertyTree();
        if (text[position] is not ('{' or '['))
            throw UnexpectedCharacterError();
        var tree = ReadTree();
        SkipSpace();
        if (readsWholeText && position < text.Length)
            throw UnexpectedCharacterError();
        return tree;
    }

    private PropertyTree ReadTree()
    {
        // The count goes down again only when a container ends properly. That is enough, because
        // an error ends the whole parse.
        if (++depth > JsonParser.MaxDepth)
            throw CreateError($"More than {JsonParser.MaxDepth} objects and lists lie inside one another.");
        var isList = text[position] == '[';
        var end = isList ? ']' : '}';
        // A duplicate key keeps its last value. Collect the values first, because removing a key from a tree shifts all later keys.
        var values = new OrderedDictionary<string, object>();
        position++;
        for (var count = 0; ; count++)
        {
            // The end character is accepted here only before the first item. After a comma an item
            // must follow, so [1,] reaches ReadLiteral with nothing to read and throws.
            if (count == 0 && Peek() == end)
                break;
            // List items get their index as key, "0", "1" and so on. JsonTreeWriter sorts by it to
            // restore the order that ToTree splits up.
            var key = isList ? count.ToString(CultureInfo.InvariantCulture) : ReadKey();
            // Assigning to an existing key keeps its place, so {"a":1,"b":2,"a":3} yields a = 3
            // and then b = 2.
            values[key] = ReadValue();
            if (Peek() == end)
                break;
            if (text[position] != ',')
                throw UnexpectedCharacterError();
            position++;
        }

        position++;
        depth--;
        return ToTree(values, isList);
    }

    /// <summary>
    /// Nested trees and scalars are stored apart, so the order between the two groups survives only
    /// in list keys. The cast to JsonProperty holds because ReadValue returns either that or a
    /// PropertyTree.
    /// </summary>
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
        var key = isQuoted ? ReadQuoted() : ReadUnquoted();
        if (Peek() != ':')
            throw UnexpectedCharacterError();
        // An empty key is valid when quoted, as in {"":1}, but {:1} fails here.
        if (key.Length == 0 && !isQuoted)
            throw CreateError("Read a ':' character, but there is no key before it.");
        position++;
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
        var literal = ReadUnquoted();
        if (literal.Length == 0)
            throw UnexpectedCharacterError();
        var kind = JsonUtility.KindOfLiteral(literal);
        // An unknown literal such as abc is logged but kept, with String as its kind, so lenient
        // input still loads.
        if (kind == JsonObjectType.String)
        {
            Log.ErrorFormat("The value {0} is not a proper unescaped value in JSON. This will throw exceptions in future updates", literal);
        }

        return new JsonProperty(literal, kind);
    }

    private string ReadUnquoted()
    {
        var start = position;
        // Reaching the end of the text is no error here. The caller's next Peek reports it.
        while (position < text.Length && text[position] is not (',' or ':' or '{' or '}' or '[' or ']'))
        {
            if (text[position] == '"')
                throw CreateError("Read a '\"' character, but currently parsing unenquoted value, this is not allowed!");
            position++;
        }

        // Removes white space inside the literal as well as after it, so 1 2 becomes 12.
        return string.Concat(text[start..position].Split());
    }

    private string ReadQuoted()
    {
        var start = ++position;
        // If a quote comes before any backslash, the string can be copied in one piece. Otherwise
        // the loop below starts again from the first character and unescapes as it goes.
        var end = text.AsSpan(start).IndexOfAny('"', '\\');
        if (end >= 0 && text[start + end] == '"')
        {
            position = start + end + 1;
            return text.Substring(start, end);
        }

        var unescaped = new StringBuilder();
        while (position < text.Length)
        {
            var character = text[position++];
            if (character == '"')
                return unescaped.ToString();
            unescaped.Append(character == '\\' ? ReadEscape() : character);
        }

        throw UnexpectedEndError();
    }

    private char ReadEscape()
    {
        if (position >= text.Length)
            throw UnexpectedEndError();
        var character = text[position++];
        return character switch
        {
            '"' or '\\' or '/' => character,
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => ReadUnicodeEscape(),
            _ => throw new InvalidJsonFormatException(
                $"The incoming character '{character}' ({(int)character}) is not a valid escaped character!"
            ),
        };
    }

    private char ReadUnicodeEscape()
    {
        if (position + 4 > text.Length)
            throw UnexpectedEndError();
        var digits = text.AsSpan(position, 4);
        // AllowHexSpecifier admits no signs or spaces, so all four characters must be hex digits:
        // 0041 gives 65, the letter A. A surrogate pair arrives as two escapes, each returning one
        // half.
        if (!ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code))
        {
            throw new InvalidJsonFormatException($"The incoming unicode sequence '0x{digits}' can not be parsed to an integer!");
        }

        position += 4;
        return (char)code;
    }

    /// <summary>
    /// Once this returns, position is inside the text, so callers may index text[position] without
    /// another check.
    /// </summary>
    private char Peek()
    {
        SkipSpace();
        return position < text.Length ? text[position] : throw UnexpectedEndError();
    }

    private void SkipSpace()
    {
        while (position < text.Length && char.IsWhiteSpace(text[position]))
            position++;
    }

    /// <summary>
    /// Call this only while position is inside the text, because the message quotes the character
    /// there.
    /// </summary>
    private InvalidJsonFormatException UnexpectedCharacterError() =>
        CreateError($"Read a '{text[position]}' character, but because currently not parsing neither key, nor value, this is not allowed.");

    private InvalidJsonFormatException UnexpectedEndError() => CreateError("The text ends before the JSON does.");

    private InvalidJsonFormatException CreateError(string reason)
    {
        // The snippet begins up to 10 characters before position. At position 25 of 40 characters
        // it starts at 15 and takes the remaining 25.
        var start = Math.Clamp(position - 10, 0, text.Length);
        var snippet = text.Substring(start, Math.Min(30, text.Length - start));
        return new InvalidJsonFormatException($"JSON error at '{position}' '{snippet}': {reason}");
    }
}
