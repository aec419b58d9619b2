/*
 * Checks and formats JSON text without parsing it into a tree. KindOfLiteral recognizes booleans
 * and null by their exact spelling and leaves the rest to IsValidJsonNumber, which moves an index
 * through the number's parts with SkipDigits.
 */
using System.Text;

namespace Norvella.Serialization.Json;

public static class JsonUtility
{
    /// <summary>Whether a string is a valid JSON number.</summary>
    public static bool IsValidJsonNumber(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        var index = text[0] == '-' ? 1 : 0;
        // A leading zero must stand alone, so 01 stops at index 1 and fails the length test at the
        // end.
        if (index < text.Length && text[index] == '0')
            index++;
        else if (!SkipDigits(text, ref index))
            return false;
        if (index < text.Length && text[index] == '.')
        {
            index++;
            if (!SkipDigits(text, ref index))
                return false;
        }

        if (index < text.Length && text[index] is 'e' or 'E')
        {
            index++;
            if (index < text.Length && text[index] is '+' or '-')
                index++;
            if (!SkipDigits(text, ref index))
                return false;
        }

        // Every character must have been consumed. In 1.5e+3 the index passes 1, 2, 3, 4 and 5 and
        // ends at 6, the length.
        return index == text.Length;
    }

    /// <summary>Puts compact JSON on several lines, indented with tabs.</summary>
    public static string PrettyPrintJson(string json)
    {
        // Expects valid JSON: brackets must balance, and a backslash in a string must have a
        // character after it.
        var pretty = new StringBuilder(json.Length * 2);
        var depth = 0;
        var isQuoted = false;
        for (var i = 0; i < json.Length; i++)
        {
            var character = json[i];
            if (isQuoted && character == '\\')
            {
                // Copies both characters of an escape at once, so that an escaped quote doesn't
                // end the string.
                pretty.Append(character).Append(json[++i]);
                continue;
            }

            if (character == '"')
                isQuoted = !isQuoted;
            if (isQuoted)
                pretty.Append(character);
            else if (character is '{' or '[')
                pretty.Append(character).Append('\n').Append('\t', ++depth);
            else if (character is '}' or ']')
                pretty.Append('\n').Append('\t', --depth).Append(character);
            else if (character == ',')
                pretty.Append(",\n").Append('\t', depth);
            else if (character == ':')
                pretty.Append(": ");
            else
                pretty.Append(character);
        }

        return pretty.ToString();
    }

    /// <summary>Returns the JSON type of an unquoted literal; an invalid literal counts as a string.</summary>
    internal static JsonObjectType KindOfLiteral(string? text) =>
        text switch
        {
            "true" or "false" => JsonObjectType.Boolean,
            JsonProperty.NullText => JsonObjectType.Null,
            _ => IsValidJsonNumber(text) ? JsonObjectType.Number : JsonObjectType.String,
        };

    /// <summary>
    /// Advances index past ASCII digits and returns false if there were none, which rejects inputs
    /// such as - and 1. and 1e.
    /// </summary>
    private static bool SkipDigits(string text, ref int index)
    {
        var start = index;
        while (index < text.Length && char.IsAsciiDigit(text[index]))
            index++;
        return index > start;
    }
}
