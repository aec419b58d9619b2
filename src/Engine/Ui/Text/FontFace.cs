using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>A loaded font that provides glyph metrics and outlines.</summary>
internal sealed class FontFace
{
    private readonly Dictionary<int, Glyph> glyphs = [];
    private readonly SKFont measuringFont;
    private readonly FontFace? fallback;

    private FontFace(SKTypeface typeface, FontFace? fallback)
    {
        this.fallback = fallback;
        Typeface = typeface;
        measuringFont = new SKFont(Typeface, MeasuringSize)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
        };
        CapHeight = measuringFont.Metrics.CapHeight > 0 ? measuringFont.Metrics.CapHeight / MeasuringSize : 0.7f;
    }

    /// <summary>The font size at which glyphs are measured; large, so that rounding errors are negligible.</summary>
    private const float MeasuringSize = 1000;

    public SKTypeface Typeface { get; }

    public float CapHeight { get; }

    /// <summary>Loads a font; returns null if the file is damaged.</summary>
    /// <param name="file">The bytes of the font.</param>
    /// <param name="fallback">The font used for characters that this one lacks.</param>
    public static FontFace? Read(byte[] file, FontFace? fallback)
    {
        using var data = SKData.CreateCopy(file);
        if (SKTypeface.FromData(data) is not { } typeface)
            return null;
        var face = new FontFace(typeface, fallback);
        // A truncated file still opens, but its glyphs have no outlines.
        using var outline = face.CreateOutline(face.measuringFont.GetGlyph('A'), MeasuringSize);
        return face.HasGlyph('A') && outline is { IsEmpty: false } ? face : null;
    }

    public Glyph GetGlyph(int codePoint)
    {
        if (glyphs.TryGetValue(codePoint, out var cached))
            return cached;
        var glyph = HasGlyph(codePoint)
            ? Measure(codePoint)
            : fallback?.GetGlyph(codePoint) ?? BuiltInGlyphs.Create(codePoint) ?? Measure(codePoint);
        glyphs[codePoint] = glyph;
        return glyph;
    }

    private bool HasGlyph(int codePoint) => measuringFont.GetGlyph(codePoint) != 0;

    private Glyph Measure(int codePoint)
    {
        var index = measuringFont.GetGlyph(codePoint);
        Span<ushort> indices = [index];
        Span<float> widths = [0];
        Span<SKRect> bounds = [default];
        measuringFont.GetGlyphWidths(indices, widths, bounds, null);
        var box = bounds[0];
        var normalized = new SKRect(
            box.Left / MeasuringSize,
            box.Top / MeasuringSize,
            box.Right / MeasuringSize,
            box.Bottom / MeasuringSize
        );
        return new Glyph(widths[0] / MeasuringSize, normalized, size => CreateOutline(index, size));
    }

    private SKPath? CreateOutline(ushort index, float size)
    {
        using var font = new SKFont(Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
        return font.GetGlyphPath(index);
    }
}
