namespace Driftrow.Content.Kits;

/// <summary>Textures that are computed pixel by pixel. Coordinates run from (0, 0) at the top left to (1, 1).</summary>
internal static class ProceduralTexture
{
    public static Texture Of(int size, Func<Vector2, Color> colorAt)
    {
        var pixels = new uint[size * size];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = colorAt(new Vector2((i % size) + 0.5f, (i / size) + 0.5f) / size).Packed;
        return new Texture(size, size, pixels);
    }

    /// <summary>Returns the nearest pixel, or transparent outside the texture.</summary>
    public static Color Sample(Texture texture, Vector2 at) =>
        at.X is < 0 or >= 1 || at.Y is < 0 or >= 1
            ? Color.Clear
            : Color.FromPacked(texture.Pixels[((int)(at.Y * texture.Height) * texture.Width) + (int)(at.X * texture.Width)]);

    /// <summary>Smooth value noise from 0 to 1, with about one bump per unit.</summary>
    public static float Noise(Vector2 at)
    {
        var (x, y) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        var part = at - new Vector2(x, y);
        part *= part * (new Vector2(3) - (2 * part));
        return float.Lerp(float.Lerp(Hash(x, y), Hash(x + 1, y), part.X), float.Lerp(Hash(x, y + 1), Hash(x + 1, y + 1), part.X), part.Y);
    }

    /// <summary>Returns a repeatable pseudo-random value from 0 to 1 for a grid cell.</summary>
    public static float Hash(int x, int y)
    {
        var bits = (uint)((x * 374761393) + (y * 668265263));
        bits = (bits ^ (bits >> 13)) * 1274126177;
        return (bits >> 16) / 65535f;
    }
}
