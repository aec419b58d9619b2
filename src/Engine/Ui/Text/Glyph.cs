using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>One letter of a font. Measures are shares of the text size.</summary>
public sealed class Glyph
{
    internal Glyph(FontFace face, ushort index, float advance, SKRect bounds)
    {
        (Face, Index, Advance) = (face, index, advance);
        Box = new UiRect(bounds.Left, -bounds.Bottom, bounds.Width, bounds.Height);
    }

    public float Advance { get; }

    /// <summary>The letter's drawn area from its place on the base line; y grows upwards.</summary>
    public UiRect Box { get; }

    public bool IsBlank => Box.Width <= 0 || Box.Height <= 0;

    internal FontFace Face { get; }

    internal ushort Index { get; }

    /// <summary>Where the atlas holds the letter; null until it is first drawn.</summary>
    internal AtlasRect? Place { get; set; }
}
