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
    public const int LetterSize = 48;

    /// <summary>The largest distance stored around a glyph's edge, in pixels. It limits the outline width.</summary>
    public const int Reach = 8;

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
        if (glyph.Place is not { } place || place.Generation != generation)
        {
            place = Add(glyph);
            glyph.Place = place;
        }
        return new Vector4(place.X / (float)Width, place.Y / (float)Height, place.Width / (float)Width, place.Height / (float)Height);
    }

    /// <summary>Returns the bounds of a glyph's quad including padding, as fractions of the font size; y points up.</summary>
    public static UiRect Cover(Glyph glyph)
    {
        var (left, bottom, width, height) = Cells(glyph);
        return new UiRect(
            (float)(left - Reach) / LetterSize,
            (float)(bottom - Reach) / LetterSize,
            (float)(width + (2 * Reach)) / LetterSize,
            (float)(height + (2 * Reach)) / LetterSize
        );
    }

    /// <summary>Returns a glyph's bounds in whole atlas pixels.</summary>
    private static (int Left, int Bottom, int Width, int Height) Cells(Glyph glyph)
    {
        var left = (int)MathF.Floor(glyph.Box.X * LetterSize);
        var bottom = (int)MathF.Floor(glyph.Box.Y * LetterSize);
        var right = (int)MathF.Ceiling(glyph.Box.Right * LetterSize);
        var top = (int)MathF.Ceiling(glyph.Box.Top * LetterSize);
        return (left, bottom, right - left, top - bottom);
    }

    private AtlasRect Add(Glyph glyph)
    {
        var (left, bottom, width, height) = Cells(glyph);
        var fullWidth = width + (2 * Reach);
        var fullHeight = height + (2 * Reach);
        if (x + fullWidth > Width)
        {
            x = 0;
            y = y + rowHeight;
            rowHeight = 0;
        }
        if (y + fullHeight > Height)
            StartAnew();
        var shape = GlyphShape.Of(glyph, left, bottom + height, fullWidth, fullHeight);
        for (var row = 0; row < fullHeight; row++)
        {
            shape.AsSpan(row * fullWidth, fullWidth).CopyTo(Pixels.AsSpan(((y + row) * Width) + x));
        }

        var place = new AtlasRect(x, y, fullWidth, fullHeight, generation);
        x += fullWidth;
        rowHeight = Math.Max(rowHeight, fullHeight);
        Version++;
        return place;
    }

    /// <summary>Empties the full atlas. Glyphs that are still in use are added again in the next frame.</summary>
    private void StartAnew()
    {
        Array.Clear(Pixels);
        x = 0;
        y = 0;
        rowHeight = 0;
        generation++;
    }
}
