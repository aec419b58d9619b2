using System.Globalization;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A tag within text, such as &lt;size=50%&gt; or &lt;/i&gt;.</summary>
internal readonly ref struct RichTextTag
{
    private RichTextTag(ReadOnlySpan<char> name, ReadOnlySpan<char> value, bool isEnd)
    {
        Name = name;
        Value = value;
        IsEnd = isEnd;
    }

    public ReadOnlySpan<char> Name { get; }

    public ReadOnlySpan<char> Value { get; }

    public bool IsEnd { get; }

    /// <summary>Reads the tag that begins at the start of the text, if there is a known one.</summary>
    /// <param name="text">Text that begins with an angle bracket.</param>
    /// <param name="tag">The tag.</param>
    /// <param name="length">The tag's length in characters.</param>
    public static bool TryRead(ReadOnlySpan<char> text, out RichTextTag tag, out int length)
    {
        tag = default;
        length = text.IndexOf('>') + 1;
        if (length < 3)
            return false;
        var inside = text[1..(length - 1)];
        var isEnd = inside[0] == '/';
        if (isEnd)
            inside = inside[1..];
        var equals = inside.IndexOf('=');
        var name = equals < 0 ? inside : inside[..equals];
        tag = new RichTextTag(name, equals < 0 ? default : inside[(equals + 1)..].Trim('"'), isEnd);
        return name is "b" or "i" or "color" or "size" or "indent" or "align" or "br" or "lt";
    }

    /// <summary>Parses the value as units or as a percentage of a whole; returns the fallback if it is not a number.</summary>
    public float Length(float whole, float fallback)
    {
        var isPercent = Value.EndsWith("%");
        if (!float.TryParse(isPercent ? Value[..^1] : Value, CultureInfo.InvariantCulture, out var number))
            return fallback;
        return isPercent ? whole * number / 100 : number;
    }

    public Color? Color() => HtmlColor.Parse(Value);
}
