using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>One letter of a font. Measures are shares of the text size.</summary>
public sealed class Glyph
{
    internal Glyph(float advance, SKRect bounds, Func<float, SKPath?> createOutline)
    {
        Advance = advance;
        CreateOutline = createOutline;
        Box = new UiRect(bounds.Left, -bounds.Bottom, bounds.Width, bounds.Height);
    }

    public float Advance { get; }

    /// <summary>The letter's drawn area from its place on the base line; y grows upwards.</summary>
    public UiRect Box { get; }

    public bool IsBlank => Box.Width <= 0 || Box.Height <= 0;

    /// <summary>Returns the letter's outline at a text size. The caller disposes of it.</summary>
    internal Func<float, SKPath?> CreateOutline { get; }

    /// <summary>Where the atlas holds the letter; null until it is first drawn.</summary>
    internal AtlasRect? Place { get; set; }
}
