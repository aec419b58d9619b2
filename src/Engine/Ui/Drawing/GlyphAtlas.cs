using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// A signed distance field atlas of the glyphs in use, one byte per pixel, which serves every text size and outline width. Glyphs are added
/// when they are first drawn.
/// </summary>
public sealed class GlyphAtlas
{
    public const int Width = 1024;
    public const int Height = 2048;

    /// <summary>The font size of the glyphs in the atlas, in pixels.</summary>
    public const int FontSize = 48;

    /// <summary>The largest distance stored around a glyph's edge, in pixels. It limits the outline width.</summary>
    public const int Padding = 8;

    private int x;
    private int y;
    private int rowHeight;
    private int generation;

    public byte[] Pixels { get; } = new byte[Width * Height];

    /// <summary>Incremented whenever a glyph is added.</summary>
    public int Version { get; private set; }

    /// <summary>Returns a glyph's texture coordinates (left, top, width, height), adding the glyph if it is missing.</summary>
    public Vector4 Region(Glyph glyph)
    {
        if (glyph.AtlasRect is not { } rect || rect.Generation != generation)
        {
            rect = Add(glyph);
            glyph.AtlasRect = rect;
        }
        return new Vector4(rect.X / (float)Width, rect.Y / (float)Height, rect.Width / (float)Width, rect.Height / (float)Height);
    }

    /// <summary>Returns the bounds of a glyph's quad including padding, as fractions of the font size; y points up.</summary>
    public static UiRect QuadBounds(Glyph glyph)
    {
        var (left, bottom, width, height) = PixelBounds(glyph);
        return new UiRect(
            (float)(left - Padding) / FontSize,
            (float)(bottom - Padding) / FontSize,
            (float)(width + (2 * Padding)) / FontSize,
            (float)(height + (2 * Padding)) / FontSize
        );
    }

    /// <summary>Returns a glyph's bounds in whole atlas pixels.</summary>
    private static (int Left, int Bottom, int Width, int Height) PixelBounds(Glyph glyph)
    {
        var left = (int)MathF.Floor(glyph.Bounds.X * FontSize);
        var bottom = (int)MathF.Floor(glyph.Bounds.Y * FontSize);
        var right = (int)MathF.Ceiling(glyph.Bounds.Right * FontSize);
        var top = (int)MathF.Ceiling(glyph.Bounds.Top * FontSize);
        return (left, bottom, right - left, top - bottom);
    }

    private AtlasRect Add(Glyph glyph)
    {
        var (left, bottom, width, height) = PixelBounds(glyph);
        var fullWidth = width + (2 * Padding);
        var fullHeight = height + (2 * Padding);
        if (x + fullWidth > Width)
        {
            x = 0;
            y = y + rowHeight;
            rowHeight = 0;
        }
        if (y + fullHeight > Height)
            Reset();
        var shape = GlyphDistanceField.Generate(glyph, left, bottom + height, fullWidth, fullHeight);
        for (var row = 0; row < fullHeight; row++)
        {
            shape.AsSpan(row * fullWidth, fullWidth).CopyTo(Pixels.AsSpan(((y + row) * Width) + x));
        }

        var rect = new AtlasRect(x, y, fullWidth, fullHeight, generation);
        x += fullWidth;
        rowHeight = Math.Max(rowHeight, fullHeight);
        Version++;
        return rect;
    }

    /// <summary>Empties the full atlas. Glyphs that are still in use are added again in the next frame.</summary>
    private void Reset()
    {
        Array.Clear(Pixels);
        x = 0;
        y = 0;
        rowHeight = 0;
        generation++;
    }
}
