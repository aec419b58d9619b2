using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>A red glow from the window's edges, which swells and fades each time it is switched on.</summary>
internal sealed class AlarmGlow : Component
{
    private const int TextureSize = 128;
    private const float PulseSeconds = 0.5f;

    /// <summary>The share of the way to the middle that the glow reaches.</summary>
    private const float Reach = 0.15f;

    private static readonly Color red = Color.Hex(0xFF4A4F);

    private float age;

    public static UiElement Build()
    {
        var texture = new Texture(TextureSize, TextureSize, [.. Enumerable.Range(0, TextureSize * TextureSize).Select(Pixel)]);
        var glow = Make<Image>("Shark Alarm")
            .With(image =>
            {
                image.Sprite = new Sprite(texture);
                image.KeepsShape = false;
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
        Get<UiElement>()!.Alpha = MathF.Sqrt(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Min(1, age / PulseSeconds))));
    }

    private static uint Pixel(int index)
    {
        static float Edge(int pixel) => MathF.Max(0, MathF.Abs((2 * (pixel + 0.5f) / TextureSize) - 1) - (1 - Reach)) / Reach;
        var strength = MathF.Min(1, new Vector2(Edge(index % TextureSize), Edge(index / TextureSize)).Length());
        return red.WithAlpha(0.9f * strength * strength).Packed;
    }
}
