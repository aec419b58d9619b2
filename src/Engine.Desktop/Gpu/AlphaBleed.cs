using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// Gives fully transparent pixels the colour of a nearby visible pixel. Otherwise texture filtering blends their black into the edges and
/// causes dark seams.
/// </summary>
internal static class AlphaBleed
{
    private const uint Opacity = 0xFF000000;

    /// <summary>Returns the pixels to upload; the texture's own array if it is unfiltered or has no transparent pixel.</summary>
    public static uint[] Of(Texture texture)
    {
        var pixels = texture.Pixels;
        if (!texture.IsSmooth || !Array.Exists(pixels, static pixel => (pixel & Opacity) == 0))
            return pixels;
        var filled = Array.ConvertAll(pixels, static pixel => (pixel & Opacity) == 0 ? 0 : pixel);
        var (width, height) = (texture.Width, texture.Height);
        for (var y = 0; y < height; y++)
            Spread(filled, y * width, 1, width);
        for (var x = 0; x < width; x++)
            Spread(filled, x, width, height);
        return filled;
    }

    /// <summary>Fills the transparent pixels of one row or column, in a forward and a backward pass.</summary>
    private static void Spread(uint[] pixels, int start, int step, int count)
    {
        var near = 0u;
        for (var i = 0; i < count; i++)
            near = Fill(ref pixels[start + (i * step)], near);
        for (var i = count - 1; i >= 0; i--)
            near = Fill(ref pixels[start + (i * step)], near);
    }

    private static uint Fill(ref uint pixel, uint near)
    {
        if (pixel == 0)
            pixel = near;
        return pixel & ~Opacity;
    }
}
