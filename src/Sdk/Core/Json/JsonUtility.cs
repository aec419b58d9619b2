using System.Text;

namespace Norvella.Serialization.Json;

public static class JsonUtility
{
    /// <summary>Whether a string is a valid JSON number.</summary>
    public static bool IsValidJsonNumber(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        var at = text[0] == '-' ? 1 : 0;
        if (at < text.Length && text[at] == '0')
            at++;
        else if (!SkipDigits(text, ref at))
            return false;
        if (at < text.Length && text[at] == '.')
        {
            at++;
            if (!SkipDigits(text, ref at))
                return false;
        }

        if (at < text.Length && text[at] is 'e' or 'E')
        {
            at++;
            if (at < text.Length && text[at] is '+' or '-')
                at++;
            if (!SkipDigits(text, ref at))
                return false;
        }

        return at == text.Length;
    }

    /// <summary>Puts compact JSON on several lines, indented with tabs.</summary>
    public static string PrettyPrintJson(string json)
    {
        var pretty = new StringBuilder(json.Length * 2);
        var depth = 0;
        var isQuoted = false;
        for (var i = 0; i < json.Length; i++)
        {
            var letter = json[i];
            if (isQuoted && letter == '\\')
            {
                pretty.Append(letter).Append(json[++i]);
                continue;
            }

            if (letter == '"')
                isQuoted = !isQuoted;
            if (isQuoted)
                pretty.Append(letter);
            else if (letter is '{' or '[')
                pretty.Append(letter).Append('\n').Append('\t', ++depth);
            else if (letter is '}' or ']')
                pretty.Append('\n').Append('\t', --depth).Append(letter);
            else if (letter == ',')
                pretty.Append(",\n").Append('\t', depth);
            else if (letter == ':')
                pretty.Append(": ");
            else
                pretty.Append(letter);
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

    private static bool SkipDigits(string text, ref int at)
    {
        var start = at;
        while (at < text.Length && char.IsAsciiDigit(text[at]))
            at++;
        return at > start;
    }
}
