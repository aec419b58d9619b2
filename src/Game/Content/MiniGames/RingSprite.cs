/*
 * Computes a ring texture pixel by pixel, row after row, and wraps it in a sprite that Get hands
 * out from a per-host holder.
 */
namespace Driftrow.Content.MiniGames;

/// <summary>A green ring with a white outline, for radial progress indicators.</summary>
internal static class RingSprite
{
    private const int Size = 128;
    private const float Radius = 46;
    private const float HalfWidth = 16;
    private const float Outline = 5;

    private static readonly PerHost<Sprite> sprite = new(static () =>
        new Sprite(new Texture(Size, Size, [.. Enumerable.Range(0, Size * Size).Select(Pixel)]))
    );

    public static Sprite Get() => sprite.Value;

    private static uint Pixel(int index)
    {
        var fromCenter = new Vector2(index % Size, index / Size) - new Vector2((Size - 1) / 2f);
        // Distance in pixels to the nearer edge of the band, negative outside it: 60 from the
        // centre gives 16 - 14 = 2, which is opaque white.
        var inside = HalfWidth - MathF.Abs(fromCenter.Length() - Radius);
        return Color.Lerp(Color.White, Color.Hex(0x5FBF3F), inside - Outline).WithAlpha(Math.Clamp(inside, 0, 1)).Packed;
    }
}
