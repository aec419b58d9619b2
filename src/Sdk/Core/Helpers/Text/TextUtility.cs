/*
 * Converts text between letter cases, shortens or strips it, and detects right-to-left characters.
 * ToCase picks the conversion and passes the culture on, with the current culture standing in for
 * null. IsAnyCharacterRightToLeft walks the text by code point and asks IsCharacterRAndAlCat about
 * each until one matches.
 */
using System.Globalization;

namespace Norvella.Utility;

public static class TextUtility
{
    public static string ToCase(string text, TextCaseFormat format, CultureInfo? culture = null)
    {
        culture ??= CultureInfo.CurrentCulture;
        return format switch
        {
            TextCaseFormat.Raw => text,
            TextCaseFormat.UpperCase => text.ToUpper(culture),
            TextCaseFormat.LowerCase => text.ToLower(culture),
            TextCaseFormat.SentenceCase => ToSentenceCase(text, culture: culture),
            TextCaseFormat.TitleCase => ToTitleCase(text, culture),
            _ => throw new ArgumentOutOfRangeException(nameof(format), "Unsupported TextCaseFormat"),
        };
    }

    /// <summary>
    /// Lower-casing comes first because TextInfo.ToTitleCase leaves words in full capitals alone:
    /// "HELLO world" becomes "hello world", then "Hello World".
    /// </summary>
    public static string ToTitleCase(string text, CultureInfo? culture = null) =>
        CultureInfo.CurrentCulture.TextInfo.ToTitleCase(text.ToLower(culture ?? CultureInfo.CurrentCulture));

    /// <summary>Capitalizes the first letter of each sentence and lower-cases the rest.</summary>
    public static string ToSentenceCase(string text, char delimiter = '.', CultureInfo? culture = null)
    {
        text = text.Trim();
        culture ??= CultureInfo.CurrentCulture;
        // Joining with the same delimiter restores what Split removed: "HELLO. WORLD" splits into
        // "HELLO" and " WORLD" and comes back as "Hello. World".
        return string.Join(delimiter, text.Split(delimiter).Select(sentence => Capitalize(sentence, culture)));
    }

    /// <param name="text">The text to convert.</param>
    /// <param name="isRightToLeft">The reading direction; it does not affect the result.</param>
    /// <param name="format">The letter case to apply.</param>
    /// <param name="culture">The culture for the case conversion; null for the current culture.</param>
    public static string GetNonWrappedVisualStringFromBdiString(
        string text,
        bool isRightToLeft,
        TextCaseFormat format,
        CultureInfo? culture = null
    ) => ToCase(text, format, culture);

    public static string RemoveWhitespaces(string text) => string.Concat(text.Where(character => !char.IsWhiteSpace(character)));

    public static string Truncate(string text, int maxChars) => text.Length > maxChars ? text[..maxChars] : text;

    public static bool IsAnyCharacterRightToLeft(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            // A high surrogate starts a pair of two chars, so the index moves by 2 and stays on
            // the start of a code point. An unpaired surrogate makes ConvertToUtf32 throw the
            // ArgumentException caught below.
            for (var i = 0; i < text.Length; i += char.IsHighSurrogate(text[i]) ? 2 : 1)
            {
                if (IsCharacterRAndAlCat(text, i))
                    return true;
            }
        }
        catch (ArgumentException error)
        {
            // Lists each UTF-16 unit in hexadecimal, so "A" shows as 41 and a broken surrogate
            // stays readable in the message.
            var dump = string.Join(' ', text.Select(character => ((int)character).ToString("X", CultureInfo.InvariantCulture)));
            Exceptions.Throw(
                new ArgumentException(
                    $"Exception in Right-To-Left text validation.\nOriginal string:\n{text}\n"
                        + $"Hex string dump:\n{dump}\nInner exception:\n{error.Message}"
                )
            );
        }

        return false;
    }

    /// <summary>Whether the code point at an index of the text is written from right to left.</summary>
    public static bool IsCharacterRAndAlCat(string text, int position) =>
        RightToLeftCharacters.Contains(char.ConvertToUtf32(text, position));

    private static string Capitalize(string sentence, CultureInfo culture)
    {
        var words = sentence.TrimStart();
        if (words.Length == 0)
            return "";
        // The prefix is the whitespace that TrimStart removed, which keeps the gap after a
        // delimiter: " WORLD" has a prefix of one space and gives " World".
        return sentence[..^words.Length] + char.ToUpper(words[0], culture) + words[1..].ToLower(culture);
    }
}
