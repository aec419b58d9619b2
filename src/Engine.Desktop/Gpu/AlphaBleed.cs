using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// Gives fully transparent pixels the colour of a nearby visible pixel. Otherwise texture filtering blends their black into the edges and
/// causes dark seams.
/// </summary>
internal static class AlphaBleed
{
    private const uint AlphaMask = 0xFF000000;

    /// <summary>Returns the pixels to upload; the texture's own array if it is unfiltered or has no transparent pixel.</summary>
    public static uint[] Apply(Texture texture)
    {
        var pixels = texture.Pixels;
        if (!texture.IsSmooth || !Array.Exists(pixels, static pixel => (pixel & AlphaMask) == 0))
            return pixels;
        var filled = Array.ConvertAll(pixels, static pixel => (pixel & AlphaMask) == 0 ? 0 : pixel);
        var (width, height) = (texture.Width, texture.Height);
        for (var y = 0; y < height; y++)
            BleedLine(filled, y * width, 1, width);
        for (var x = 0; x < width; x++)
            BleedLine(filled, x, width, height);
        return filled;
    }

    /// <summary>Fills the transparent pixels of one row or column, in a forward and a backward pass.</summary>
    private static void BleedLine(uint[] pixels, int start, int step, int count)
    {
        var lastColor = 0u;
        for (var i = 0; i < count; i++)
            lastColor = Fill(ref pixels[start + (i * step)], lastColor);
        for (var i = count - 1; i >= 0; i--)
            lastColor = Fill(ref pixels[start + (i * step)], lastColor);
    }

    private static uint Fill(ref uint pixel, uint lastColor)
    {
        if (pixel == 0)
            pixel = lastColor;
        return pixel & ~AlphaMask;
    }
}
