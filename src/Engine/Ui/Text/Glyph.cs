using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>The metrics and outline of one character of a font. Metrics are fractions of the font size.</summary>
public sealed class Glyph
{
    internal Glyph(float advance, SKRect bounds, Func<float, SKPath?> createOutline)
    {
        Advance = advance;
        CreateOutline = createOutline;
        Box = new UiRect(bounds.Left, -bounds.Bottom, bounds.Width, bounds.Height);
    }

    public float Advance { get; }

    /// <summary>The glyph's bounds relative to its origin on the baseline; y points up.</summary>
    public UiRect Box { get; }

    public bool IsBlank => Box.Width <= 0 || Box.Height <= 0;

    /// <summary>Returns the glyph's outline at a font size. The caller disposes of it.</summary>
    internal Func<float, SKPath?> CreateOutline { get; }

    /// <summary>The glyph's rectangle in the atlas; null until it is first drawn.</summary>
    internal AtlasRect? Place { get; set; }
}
