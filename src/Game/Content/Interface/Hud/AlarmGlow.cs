using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>A red glow along the window's edges that fades in and out once each time it is enabled.</summary>
internal sealed class AlarmGlow : Component
{
    private const int TextureSize = 128;
    private const float PulseSeconds = 0.5f;

    /// <summary>The glow's width, as a fraction of the distance from the edge to the centre.</summary>
    private const float GlowWidth = 0.15f;

    private static readonly Color red = Color.Hex(0xFF4A4F);

    private float age;

    public static UiElement Build()
    {
        var texture = new Texture(TextureSize, TextureSize, [.. Enumerable.Range(0, TextureSize * TextureSize).Select(Pixel)]);
        var glow = Make<Image>("Shark Alarm")
            .With(image =>
            {
                image.Sprite = new Sprite(texture);
                image.PreservesAspect = false;
            })
            .Filling();
        glow.Object.Add<AlarmGlow>();
        return glow;
    }

    protected override void OnEnabled()
    {
        age = 0;
        Get<UiElement>()!.Alpha = 0;
    }

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        var element = Get<UiElement>()!;
        // The canvas keeps the HUD clear of a banner, but the glow surrounds the whole window.
        element.Margin = -GetInParents<Canvas>()!.Padding;
        element.Alpha = MathF.Sqrt(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Min(1, age / PulseSeconds))));
    }

    private static uint Pixel(int index)
    {
        static float Edge(int pixel) => MathF.Max(0, MathF.Abs((2 * (pixel + 0.5f) / TextureSize) - 1) - (1 - GlowWidth)) / GlowWidth;
        var strength = MathF.Min(1, new Vector2(Edge(index % TextureSize), Edge(index / TextureSize)).Length());
        return red.WithAlpha(0.9f * strength * strength).Packed;
    }
}
