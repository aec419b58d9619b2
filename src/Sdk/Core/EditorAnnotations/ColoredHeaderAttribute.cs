/*
 * Stores a heading's text and its colour, the latter only as hex text that Color parses on each
 * read and rewrites on each write.
 */
using System.Globalization;
using Driftrow.Engine.Graphics;

namespace Norvella;

/// <summary>Configuration editors show a coloured heading above the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ColoredHeaderAttribute : Attribute
{
    public string HexColor { get; set; } = "#FFFFFF";

    public string Label { get; set; } = "";

    public Color Color
    {
        get => Color.Hex(int.Parse(HexColor.TrimStart('#'), NumberStyles.HexNumber, CultureInfo.InvariantCulture));
        // Truncates rather than rounds: 0.5 gives 127, written as 7F.
        set => HexColor = $"#{(int)(value.R * 255):X2}{(int)(value.G * 255):X2}{(int)(value.B * 255):X2}";
    }
}
