using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// All letters in use as distances to their edge, one byte a pixel, so that one picture serves every size and outline.
/// Letters are added when they are first drawn.
/// </summary>
public sealed class GlyphAtlas
{
    public const int Width = 1024;
    public const int Height = 2048;

    /// <summary>Size of the letters in the atlas, in pixels.</summary>
    public const int LetterSize = 48;

    /// <summary>How far distances reach beyond the edge, in pixels; the limit for outlines.</summary>
    public const int Reach = 8;

    private int x;
    private int y;
    private int rowHeight;
    private int generation;

    public byte[] Pixels { get; } = new byte[Width * Height];

    /// <summary>Grows with every new letter.</summary>
    public int Version { get; private set; }

    /// <summary>The letter's part of the atlas in shares of its size: left, top, width and height.</summary>
    public Vector4 Region(Glyph glyph)
    {
        if (glyph.Place is not { } place || place.Generation != generation)
        {
            place = Add(glyph);
            glyph.Place = place;
        }
        return new Vector4(place.X / (float)Width, place.Y / (float)Height, place.Width / (float)Width, place.Height / (float)Height);
    }

    /// <summary>The area that the region covers when the letter is drawn, as shares of the text size; y grows upwards.</summary>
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

    /// <summary>The letter's box in whole pixels.</summary>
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

    /// <summary>A full atlas forgets its letters; those still in use come back with the next picture.</summary>
    private void StartAnew()
    {
        Array.Clear(Pixels);
        x = 0;
        y = 0;
        rowHeight = 0;
        generation++;
    }
}
