/// <summary>Renders the map texture on the CPU. Each source texture is scaled once per size and then blended into its cells.</summary>
internal sealed class MapRenderer
{
    private const int Size = MapGrid.TextureSize;

    /// <summary>The margin around the grid, in grid pixels.</summary>
    private const float Margin = 32;

    /// <summary>
    /// Shrinks the grid and its margins to fit the texture: 1024 / (1024 + 64), about 0.94.
    /// </summary>
    private const float MarginScale = Size / (Size + (2 * Margin));

    /// <summary>
    /// Keyed by texture and side in pixels, so tiles that share both are resized once per map.
    /// </summary>
    private readonly Dictionary<(Texture, int), uint[]> scaledTextures = [];
    private MapGrid grid = null!;
    private uint[] pixels = [];

    /// <summary>
    /// Must be called before Draw, which needs the grid and the pixel buffer. The new array keeps
    /// this map's drawing away from pixels already handed to an earlier texture.
    /// </summary>
    public void Begin(MapGrid grid)
    {
        this.grid = grid;
        pixels = new uint[Size * Size];
        Array.Fill(pixels, Color.White.WithAlpha(0).Packed);
        scaledTextures.Clear();
    }

    /// <summary>Draws a texture centred on a world position.</summary>
    /// <param name="texture">The texture to draw.</param>
    /// <param name="position">The world position of its centre.</param>
    /// <param name="scale">Its size in cells.</param>
    public void Draw(Texture texture, Vector3 position, float scale)
    {
        // At least one pixel, so that tiny items don't vanish. A grid of 16 by 16 cells has 64
        // pixels per cell, so scale 1 gives 64 * 0.94, rounded to 60.
        var side = Math.Max(1, (int)MathF.Round(grid.TileScale * scale * MarginScale));
        if (!scaledTextures.TryGetValue((texture, side), out var image))
        {
            image = Resize(texture, side);
            scaledTextures[(texture, side)] = image;
        }
        var cell = grid.CellOf(position) * grid.TileScale;
        var left = (int)MathF.Round(((grid.CenterOffset.X + cell.X + Margin) * MarginScale) - (side / 2f));
        // Cell rows count upwards but texture rows downwards, hence the subtraction. In the 16 by
        // 16 grid, the lower left tile has its centre at 32 pixels, which puts its left edge at 30
        // and its top at 934, leaving 30 pixels free below.
        var top = (int)MathF.Round(((Size + Margin - cell.Y + grid.CenterOffset.Y) * MarginScale) - (side / 2f));
        Blit(image, side, left, top);
    }

    public Texture Finish() => new(Size, Size, pixels) { Name = "map" };

    /// <summary>Resizes a texture with a box filter, which avoids aliasing at small sizes.</summary>
    private static uint[] Resize(Texture texture, int side)
    {
        var source = texture.Pixels;
        var scaled = new uint[side * side];
        for (var y = 0; y < side; y++)
        {
            var (top, bottom) = SourceRange(y, side, texture.Height);
            for (var x = 0; x < side; x++)
            {
                var (left, right) = SourceRange(x, side, texture.Width);
                scaled[(y * side) + x] = AverageColor(source, texture.Width, left, right, top, bottom);
            }
        }

        return scaled;
    }

    /// <summary>
    /// Returns the half-open range of source pixels that one target pixel covers. Shrinking 10 to 4
    /// maps pixel 1 to 2..5; when enlarging, the range still holds one pixel, so the average is
    /// never taken over nothing.
    /// </summary>
    private static (int From, int To) SourceRange(int pixel, int count, int length)
    {
        var from = pixel * length / count;
        return (from, Math.Max(from + 1, (pixel + 1) * length / count));
    }

    private static uint AverageColor(uint[] source, int width, int left, int right, int top, int bottom)
    {
        var sum = Vector3.Zero;
        var weight = 0f;
        for (var y = top; y < bottom; y++)
        {
            for (var x = left; x < right; x++)
            {
                var color = Color.FromPacked(source[(y * width) + x]);
                // Weighting by alpha keeps the hidden colour of transparent pixels from bleeding
                // into the edges.
                sum += new Vector3(color.R, color.G, color.B) * color.A;
                weight += color.A;
            }
        }

        // A fully transparent box would divide by zero below.
        if (weight == 0)
            return 0;
        sum /= weight;
        return new Color(sum.X, sum.Y, sum.Z, weight / ((right - left) * (bottom - top))).Packed;
    }

    private void Blit(uint[] image, int side, int left, int top)
    {
        // Starts and stops inside the map, so an image that overlaps an edge is clipped: with top
        // at -3, drawing starts at its row 3.
        for (var y = Math.Max(0, -top); y < side && top + y < Size; y++)
        {
            for (var x = Math.Max(0, -left); x < side && left + x < Size; x++)
            {
                ref var below = ref pixels[((top + y) * Size) + left + x];
                below = AlphaBlend(image[(y * side) + x], below);
            }
        }
    }

    private static uint AlphaBlend(uint above, uint below)
    {
        var alpha = above >> 24;
        // Blending is skipped where one side decides the result: an opaque pixel covers what is
        // below, and an empty pixel below takes the new one as it is.
        if (alpha == 255 || below >> 24 == 0)
            return alpha == 0 ? below : above;
        if (alpha == 0)
            return below;
        var top = Color.FromPacked(above);
        var under = Color.FromPacked(below);
        // Half-transparent over half-transparent gives 0.5 + 0.5 * 0.5 = 0.75, and the upper
        // colour gets 0.5 / 0.75, or two thirds, of the mix.
        var totalAlpha = top.A + (under.A * (1 - top.A));
        return Color.Lerp(under, top, top.A / totalAlpha).WithAlpha(totalAlpha).Packed;
    }
}
