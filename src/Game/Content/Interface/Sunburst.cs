using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>White rays that fade outwards from a centre and rotate slowly; a background for rewards and previews.</summary>
internal static class Sunburst
{
    private const int Resolution = 256;
    private const int Rays = 10;
    private const float Opacity = 0.5f;

    private static readonly PerHost<Sprite> picture = new(static () => new Sprite(Draw()));

    private static readonly BoxLook sky = Style.Card with
    {
        Top = Color.Hex(0x52CDE0),
        Bottom = Color.Hex(0xB5F1EC),
        BorderColor = Color.White,
    };

    /// <summary>Builds a sky-blue panel with the rays as its background.</summary>
    public static UiElement BuildPanel(float size, float offsetY = 0) =>
        Stack(Stack(Build(size).At(Anchors.Center, 0, offsetY)).Filling(6).With(static s => s.Clips = true)).Named("Stage").WithLook(sky);

    public static Image Build(float size) =>
        Picture(picture.Value, size).With(static rays => rays.Object.Add<Rotate>(static r => r.rotationsPerSecond = 9));

    private static Texture Draw()
    {
        var pixels = new uint[Resolution * Resolution];
        for (var i = 0; i < pixels.Length; i++)
        {
            var point = (new Vector2(i % Resolution, i / Resolution) / (Resolution / 2f)) - Vector2.One;
            var distance = point.Length();
            // Distance to the ray's edge in pixels, for one pixel of anti-aliasing at every radius.
            var edge = MathF.Sin(MathF.Atan2(point.Y, point.X) * Rays) * distance * Resolution / 2 / Rays;
            pixels[i] = Color.White.WithAlpha(Math.Clamp(edge + 0.5f, 0, 1) * Math.Clamp(1 - distance, 0, 1) * Opacity).Packed;
        }

        return new Texture(Resolution, Resolution, pixels);
    }
}
