using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// Clear pixels have no colour of their own, and yet a smoothed picture mixes them into its edges, which would get dark
/// seams. So they take the colour of what is near.
/// </summary>
internal static class AlphaBleed
{
    private const uint Opacity = 0xFF000000;

    /// <summary>The pixels to send: those of the texture itself where nothing is clear.</summary>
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

    /// <summary>Runs along a row or column, forth and back.</summary>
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
