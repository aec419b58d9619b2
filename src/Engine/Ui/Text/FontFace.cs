using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>A loaded font that provides glyph metrics and outlines.</summary>
internal sealed class FontFace
{
    private readonly Dictionary<int, Glyph> glyphs = [];
    private readonly SKFont unit;
    private readonly FontFace? substitute;

    private FontFace(SKTypeface typeface, FontFace? substitute)
    {
        this.substitute = substitute;
        Typeface = typeface;
        unit = new SKFont(Typeface, Measured)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
        };
        CapHeight = unit.Metrics.CapHeight > 0 ? unit.Metrics.CapHeight / Measured : 0.7f;
    }

    /// <summary>The font size at which glyphs are measured; large, so that rounding errors are negligible.</summary>
    private const float Measured = 1000;

    public SKTypeface Typeface { get; }

    public float CapHeight { get; }

    /// <summary>Loads a font; returns null if the file is damaged.</summary>
    /// <param name="file">The bytes of the font.</param>
    /// <param name="substitute">The font used for characters that this one lacks.</param>
    public static FontFace? Read(byte[] file, FontFace? substitute)
    {
        using var data = SKData.CreateCopy(file);
        if (SKTypeface.FromData(data) is not { } typeface)
            return null;
        var face = new FontFace(typeface, substitute);
        // A truncated file still opens, but its glyphs have no outlines.
        using var outline = face.CreateOutline(face.unit.GetGlyph('A'), Measured);
        return face.Has('A') && outline is { IsEmpty: false } ? face : null;
    }

    public Glyph Of(int letter)
    {
        if (glyphs.TryGetValue(letter, out var known))
            return known;
        var glyph = Has(letter) ? Measure(letter) : substitute?.Of(letter) ?? BuiltInGlyphs.Create(letter) ?? Measure(letter);
        glyphs[letter] = glyph;
        return glyph;
    }

    private bool Has(int letter) => unit.GetGlyph(letter) != 0;

    private Glyph Measure(int letter)
    {
        var index = unit.GetGlyph(letter);
        Span<ushort> indices = [index];
        Span<float> widths = [0];
        Span<SKRect> bounds = [default];
        unit.GetGlyphWidths(indices, widths, bounds, null);
        var box = bounds[0];
        var share = new SKRect(box.Left / Measured, box.Top / Measured, box.Right / Measured, box.Bottom / Measured);
        return new Glyph(widths[0] / Measured, share, size => CreateOutline(index, size));
    }

    private SKPath? CreateOutline(ushort index, float size)
    {
        using var font = new SKFont(Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
        return font.GetGlyphPath(index);
    }
}
