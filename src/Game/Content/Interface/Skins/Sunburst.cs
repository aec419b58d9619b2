namespace Driftrow.Content.Interface;

/// <summary>White rays that go out from a middle and fade; they turn slowly behind something worth looking at.</summary>
internal static class Sunburst
{
    private const int Resolution = 256;
    private const int Rays = 10;
    private const float Opacity = 0.5f;

    public static Image Build(float size) => Driftrow.Engine.Ui.Building.Picture(new Sprite(Draw()), size).With(static rays => rays.Object.Add<Rotate>(static r => r.rotationsPerSecond = 9));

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
