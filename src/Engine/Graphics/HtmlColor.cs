using System.Globalization;

namespace Driftrow.Engine.Graphics;

/// <summary>Reads colours written as in HTML: "#RGB", "#RRGGBB", "#RRGGBBAA" or one of a few names.</summary>
public static class HtmlColor
{
    /// <summary>Returns null if the text is not a colour.</summary>
    public static Color? Parse(ReadOnlySpan<char> text) =>
        text switch
        {
            ['#', var r, var g, var b] => Hex([r, r, g, g, b, b]),
            ['#', .. var digits] => Hex(digits),
            "white" => Color.White,
            "black" => Color.Black,
            "red" => Color.Hex(0xE03A2F),
            "green" => Color.Hex(0x2F9A3A),
            "blue" => Color.Hex(0x2F7FD0),
            "yellow" => Color.Hex(0xFFD257),
            "orange" => Color.Hex(0xFF8A2F),
            "grey" or "gray" => Color.Hex(0x888888),
            _ => null,
        };

    private static Color? Hex(ReadOnlySpan<char> digits)
    {
        if (!uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return null;
        return digits.Length switch
        {
            6 => Color.Hex((int)value),
            8 => Color.Hex((int)(value >> 8), (value & 255) / 255f),
            _ => null,
        };
    }
}
