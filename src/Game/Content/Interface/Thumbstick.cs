/*
 * Nests a knob in a ring in a square root element, and gives all three to a SimpleUIJoystick on
 * the root. Only the layout is decided here; following the pointer is up to that component.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>Builds the on-screen joystick that appears under the pointer.</summary>
public static class Thumbstick
{
    private const float Width = 400;
    private const float KnobWidth = 130;

    private static readonly BoxLook ring = new()
    {
        Fill = Color.White.WithAlpha(0.14f),
        Radius = Width,
        BorderWidth = 8,
        BorderColor = Color.White.WithAlpha(0.5f),
    };
    private static readonly BoxLook knob = Style.Knob with { Radius = KnobWidth };

    public static UiElement Build()
    {
        // The ring measures 300, three quarters of the root. The centred knob of 130 therefore has
        // 85 to move on each side before its edge meets the ring's.
        var root = Stack(
                Stack(Make<UiElement>("Knob").Sized(KnobWidth, KnobWidth).WithLook(knob).Out(out var handle))
                    .Named("Ring")
                    .Sized(Width * 0.75f, Width * 0.75f)
                    .WithLook(ring)
                    .Out(out var area)
            )
            .Named("Stick")
            .Sized(Width, Width)
            .At(Anchors.Bottom, 0, 160);
        root.Object.Add<SimpleUIJoystick>(stick =>
        {
            stick.root = root;
            stick.area = area;
            stick.handle = handle;
            stick.usePermamentUI = false;
        });
        return root;
    }
}
