using System.Globalization;

namespace Norvella.Serialization.Json;

/// <summary>Single values as JSON text, the same in every culture.</summary>
internal static class JsonValueText
{
    /// <summary>The text between quotes of a value that JSON has no kind for, or null for other values.</summary>
    public static string? Quoted(object value) =>
        value switch
        {
            string text => text,
            DateTime time => time.ToString("s", CultureInfo.InvariantCulture),
            TimeSpan length => length.ToString("c", CultureInfo.InvariantCulture),
            _ => null,
        };

    /// <summary>The text of a number, boolean, character or enumeration, or null for other values.</summary>
    public static string? Bare(object value) =>
        value switch
        {
            bool flag => flag ? "true" : "false",
            char letter => ((int)letter).ToString(CultureInfo.InvariantCulture),
            // Seven and fifteen digits: what is stored must not depend on how a newer runtime prints numbers.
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
