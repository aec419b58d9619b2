using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>The metrics and outline of one character of a font. Metrics are fractions of the font size.</summary>
public sealed class Glyph
{
    internal Glyph(float advance, SKRect bounds, Func<float, SKPath?> createOutline)
    {
        Advance = advance;
        CreateOutline = createOutline;
        Bounds = new UiRect(bounds.Left, -bounds.Bottom, bounds.Width, bounds.Height);
    }

    public float Advance { get; }

    /// <summary>The glyph's bounds relative to its origin on the baseline; y points up.</summary>
    public UiRect Bounds { get; }

    public bool IsBlank => Bounds.Width <= 0 || Bounds.Height <= 0;

    /// <summary>Returns the glyph's outline at a font size. The caller disposes of it.</summary>
    internal Func<float, SKPath?> CreateOutline { get; }

    /// <summary>The glyph's rectangle in the atlas; null until it is first drawn.</summary>
    internal AtlasRect? AtlasRect { get; set; }
}
