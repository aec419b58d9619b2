using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>White rays that go out from a middle and fade; they turn slowly behind something worth looking at.</summary>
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

    /// <summary>A piece of sky with the rays behind whatever is put into it.</summary>
    public static UiElement Stage(float size, float lift = 0) =>
        Stack(Stack(Build(size).At(Anchors.Center, 0, lift)).Filling(6).With(static s => s.Clips = true)).Named("Stage").WithLook(sky);

    public static Image Build(float size) =>
        Picture(picture.Value, size).With(static rays => rays.Object.Add<Rotate>(static r => r.rotationsPerSecond = 9));

    private static Texture Draw()
    {
        var pixels = new uint[Resolution * Resolution];
        for (var i = 0; i < pixels.Length; i++)
        {
            var place = (new Vector2(i % Resolution, i / Resolution) / (Resolution / 2f)) - Vector2.One;
            var distance = place.Length();
            // An edge of one pixel, however wide the ray is there.
            var edge = MathF.Sin(MathF.Atan2(place.Y, place.X) * Rays) * distance * Resolution / 2 / Rays;
            pixels[i] = Color.White.WithAlpha(Math.Clamp(edge + 0.5f, 0, 1) * Math.Clamp(1 - distance, 0, 1) * Opacity).Packed;
        }

        return new Texture(Resolution, Resolution, pixels);
    }
}
