using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>Generates a glyph's signed distance field: 0 is far outside, 255 is deep inside, and 127.5 is the edge.</summary>
internal static class GlyphDistanceField
{
    /// <summary>The glyph is rasterised at this multiple of its size and then averaged, for smooth curves.</summary>
    private const int Supersampling = 2;
    private const float Far = 1e9f;

    /// <param name="glyph">The glyph to render.</param>
    /// <param name="left">The left edge of the glyph's bounds, in atlas pixels.</param>
    /// <param name="top">The top edge of the glyph's bounds, in atlas pixels above the baseline.</param>
    /// <param name="width">The field's width, including padding.</param>
    /// <param name="height">The field's height, including padding.</param>
    public static byte[] Generate(Glyph glyph, int left, int top, int width, int height)
    {
        var fineWidth = width * Supersampling;
        var fineHeight = height * Supersampling;
        var coverage = Rasterize(glyph, left, top, fineWidth, fineHeight);
        var outside = new float[coverage.Length];
        var inside = new float[coverage.Length];
        for (var i = 0; i < coverage.Length; i++)
        {
            // The coverage of an edge pixel gives a sub-pixel distance to the edge.
            var edgeDistance = 0.5f - (coverage[i] / 255f);
            outside[i] = coverage[i] == 0 ? Far : Math.Max(0, edgeDistance) * Math.Max(0, edgeDistance);
            inside[i] = coverage[i] == 255 ? Far : Math.Min(0, edgeDistance) * Math.Min(0, edgeDistance);
        }

        TransformDistances(outside, fineWidth, fineHeight);
        TransformDistances(inside, fineWidth, fineHeight);
        return Average(outside, inside, width, height);
    }

    private static byte[] Rasterize(Glyph glyph, int left, int top, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var path = glyph.CreateOutline(GlyphAtlas.FontSize * Supersampling);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.Clear(SKColors.Transparent);
        canvas.Translate((GlyphAtlas.Padding - left) * Supersampling, (GlyphAtlas.Padding + top) * Supersampling);
        if (path != null)
            canvas.DrawPath(path, paint);
        canvas.Flush();
        var pixels = bitmap.GetPixelSpan();
        var coverage = new byte[width * height];
        for (var row = 0; row < height; row++)
            pixels.Slice(row * bitmap.RowBytes, width).CopyTo(coverage.AsSpan(row * width));
        return coverage;
    }

    private static byte[] Average(float[] outside, float[] inside, int width, int height)
    {
        var field = new byte[width * height];
        for (var i = 0; i < field.Length; i++)
        {
            var sum = 0f;
            for (var part = 0; part < Supersampling * Supersampling; part++)
            {
                var (x, y) = ((i % width * Supersampling) + (part % Supersampling), (i / width * Supersampling) + (part / Supersampling));
                var at = (y * width * Supersampling) + x;
                sum += MathF.Sqrt(inside[at]) - MathF.Sqrt(outside[at]);
            }

            var distance = sum / (Supersampling * Supersampling * Supersampling);
            field[i] = (byte)Math.Clamp(127.5f + (distance / GlyphAtlas.Padding * 127.5f), 0, 255);
        }

        return field;
    }

    /// <summary>Applies the squared distance transform to the columns and then to the rows.</summary>
    private static void TransformDistances(float[] field, int width, int height)
    {
        var longest = Math.Max(width, height);
        var line = new DistanceTransform1D(longest);
        for (var x = 0; x < width; x++)
            line.Apply(field, x, width, height);
        for (var y = 0; y < height; y++)
            line.Apply(field, y * width, 1, width);
    }
}
