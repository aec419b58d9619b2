using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>Text that was set: every letter with its place. It is kept and filled anew, so that text costs no memory.</summary>
public sealed class TextBlock
{
    private readonly List<GlyphPosition> letters = [];

    /// <summary>In reading order, blanks included.</summary>
    public IReadOnlyList<GlyphPosition> Letters => letters;

    /// <summary>The size that the lines take.</summary>
    public Vector2 Size { get; internal set; }

    public int LineCount { get; internal set; }

    /// <summary>Whether a word was longer than its line and had to be broken.</summary>
    public bool HasBrokenWord { get; internal set; }

    internal List<GlyphPosition> Spots => letters;

    /// <summary>What the tags around the present one had set, while a text is being set.</summary>
    internal Stack<Color?> OuterColors { get; } = new();

    internal Stack<float> OuterSizes { get; } = new();

    /// <summary>Sets a text, in place of the one before.</summary>
    /// <param name="text">The text.</param>
    /// <param name="look">Font, size and distance of lines.</param>
    /// <param name="width">The width of the lines; infinite for only the text's own breaks.</param>
    /// <param name="align">Where lines stand that are shorter.</param>
    /// <param name="isRich">Whether tags are read.</param>
    /// <param name="scale">Makes all sizes smaller, to fit.</param>
    /// <param name="breaks">Whether lines that are too long go on below.</param>
    public void Set(
        string text,
        TextLook look,
        float width = float.PositiveInfinity,
        TextAlign align = TextAlign.Left,
        bool isRich = true,
        float scale = 1,
        bool breaks = true
    ) => new TextLayout(this, look, scale, width, align, breaks).Set(text, isRich);
}
