/*
 * Escapes text for use between the quotes of a JSON string. Escape returns text that needs no
 * change as it is, and otherwise rebuilds it character by character. NeedsEscape is the one rule
 * behind both the quick scan and the rebuild.
 */
using System.Buffers;
using System.Globalization;
using System.Text;

namespace Norvella.Serialization.Json;

internal static class JsonText
{
    /// <summary>
    /// Built by running NeedsEscape over all 65,536 char values, so the scan can't disagree with
    /// the loop in Escape.
    /// </summary>
    private static readonly SearchValues<char> escapedCharacters = SearchValues.Create(
        Enumerable.Range(0, char.MaxValue + 1).Select(code => (char)code).Where(NeedsEscape).ToArray()
    );

    public static string Escape(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        if (!text.AsSpan().ContainsAny(escapedCharacters))
            return text;
        // The extra 16 is only a starting allowance for the longer escapes; the builder grows if
        // it needs more.
        var escaped = new StringBuilder(text.Length + 16);
        foreach (var character in text)
        {
            if (!NeedsEscape(character))
                escaped.Append(character);
            else
                escaped.Append(EscapeOf(character));
        }

        return escaped.ToString();
    }

    private static string EscapeOf(char character) =>
        character switch
        {
            '\b' => "\\b",
            '\t' => "\\t",
            '\n' => "\\n",
            '\f' => "\\f",
            '\r' => "\\r",
            '"' => "\\\"",
            '\\' => "\\\\",
            _ => "\\u" + ((int)character).ToString("x4", CultureInfo.InvariantCulture),
        };

    /// <summary>True for quotes, backslashes, control characters, and characters that some parsers drop or treat as line breaks.</summary>
    private static bool NeedsEscape(char character) =>
        character
            is '"'
                or '\\'
                or < ' '
                or (>= '\u007f' and <= '\u009f')
                or '\u00ad'
                or (>= '\u0600' and <= '\u0604')
                or '\u070f'
                or '\u17b4'
                or '\u17b5'
                or (>= '\u200c' and <= '\u200f')
                or (>= '\u2028' and <= '\u202f')
                or (>= '\u2060' and <= '\u206f')
                or '\ufeff'
                or >= '\ufff0';
}
