using System.Globalization;

namespace Norvella.Serialization.Json;

/// <summary>Formats scalar values for JSON, independently of the culture.</summary>
internal static class JsonValueText
{
    /// <summary>Formats a string, date or time span, which the caller puts in quotes; returns null for other values.</summary>
    public static string? FormatQuoted(object value) =>
        value switch
        {
            string text => text,
            DateTime time => time.ToString("s", CultureInfo.InvariantCulture),
            TimeSpan length => length.ToString("c", CultureInfo.InvariantCulture),
            _ => null,
        };

    /// <summary>Formats a number, boolean, character or enum value; returns null for other values.</summary>
    public static string? FormatUnquoted(object value) =>
        value switch
        {
            bool flag => flag ? "true" : "false",
            char character => ((int)character).ToString(CultureInfo.InvariantCulture),
            // Fixed precision, so that stored data does not depend on the runtime's default number format.
            float number => number.ToString("G7", CultureInfo.InvariantCulture),
            double number => number.ToString("G15", CultureInfo.InvariantCulture),
            Enum choice => choice.ToString("D"),
            sbyte or byte or short or ushort or int or uint or long or ulong or decimal => ((IFormattable)value).ToString(
                null,
                CultureInfo.InvariantCulture
            ),
            _ => null,
        };
}
