using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>Laid-out text: all glyphs with their positions. A block is reused, so that layout allocates no memory.</summary>
public sealed class TextBlock
{
    private readonly List<GlyphPosition> glyphs = [];

    /// <summary>The glyphs in reading order, including spaces.</summary>
    public IReadOnlyList<GlyphPosition> Glyphs => glyphs;

    /// <summary>The width of the longest line and the height of all lines.</summary>
    public Vector2 Size { get; internal set; }

    public int LineCount { get; internal set; }

    /// <summary>Whether a word was longer than its line and had to be broken.</summary>
    public bool HasBrokenWord { get; internal set; }

    internal List<GlyphPosition> MutableGlyphs => glyphs;

    /// <summary>During layout, the colours to restore when nested color tags close.</summary>
    internal Stack<Color?> OuterColors { get; } = new();

    internal Stack<float> OuterSizes { get; } = new();

    /// <summary>Lays out a text, replacing the previous one.</summary>
    /// <param name="text">The text.</param>
    /// <param name="look">The font, size and line height.</param>
    /// <param name="width">The maximum line width; infinity for no limit.</param>
    /// <param name="align">The horizontal alignment of the lines.</param>
    /// <param name="isRich">Whether tags are parsed.</param>
    /// <param name="scale">A factor on all font sizes, used to shrink text to fit.</param>
    /// <param name="wraps">Whether long lines wrap.</param>
    public void Set(
        string text,
        TextLook look,
        float width = float.PositiveInfinity,
        TextAlign align = TextAlign.Left,
        bool isRich = true,
        float scale = 1,
        bool wraps = true
    ) => new TextLayout(this, look, scale, width, align, wraps).Set(text, isRich);
}
