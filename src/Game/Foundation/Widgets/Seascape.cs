/*
 * Draws a boat scene from stacked boxes and one icon, with nearly all sizes derived from the
 * height passed to Of. Later children cover earlier ones, so the water hides the bottom of the sun
 * and the boat, and the frame lies over everything. The boat bobs through its own animator.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>An illustration of a boat on the sea, for screens that have no specific item to show.</summary>
public static class Seascape
{
    private const float Radius = 44;

    /// <summary>The fraction of the illustration's height that is water.</summary>
    private const float WaterFraction = 0.3f;

    private static readonly BoxLook sky = new()
    {
        Top = Color.Hex(0x8FDDF0),
        Bottom = Color.Hex(0xFFE3A8),
        Radius = Radius,
    };
    private static readonly BoxLook sun = new()
    {
        Top = Color.Hex(0xFFF6CF),
        Bottom = Color.Hex(0xFFD873),
        Radius = 500,
    };
    private static readonly BoxLook sea = new() { Fill = Color.Hex(0x35B4CE), Radius = Radius };
    /// <summary>
    /// Has to stay after sea, because static fields are initialised in textual order and this one
    /// copies it.
    /// </summary>
    private static readonly BoxLook surface = sea with { Radius = 0 };
    private static readonly BoxLook foam = new() { Fill = Color.Hex(0xD9FAFD), Radius = 10 };
    /// <summary>
    /// The fill is fully transparent, so only the border shows over the picture.
    /// </summary>
    private static readonly BoxLook frame = new()
    {
        Fill = Color.White.WithAlpha(0),
        Radius = Radius,
        BorderWidth = 8,
    };

    public static UiElement Of(float height)
    {
        var waterHeight = height * WaterFraction;
        // At height 400 the water is 120 high. The sun's bottom is at 72 and the boat's at 30, so
        // 48 and 90 units of them are under water. Surface spans 44 to 120 and squares off the
        // sea's rounded upper corners, leaving the lower ones round. This needs water higher than
        // Radius, thus a height above about 147.
        return Stack(
                Make<UiElement>("Sky").WithLook(sky).Filling(),
                Make<UiElement>("Sun")
                    .WithLook(sun)
                    .Sized(height * 0.62f, height * 0.62f)
                    .At(Anchors.Bottom, height * 0.3f, waterHeight - (height * 0.12f)),
                Picture(Icons.Of("boat"), height * 0.84f)
                    .Named("Boat")
                    .At(Anchors.Bottom, 0, waterHeight - (height * 0.225f))
                    .With(static boat => boat.Object.Add<Animator>(static a => a.Controller = InterfaceStates.Boat)),
                Make<UiElement>("Sea").WithLook(sea).High(waterHeight).At(Anchors.BottomEdge),
                Make<UiElement>("Surface").WithLook(surface).High(waterHeight - Radius).At(Anchors.BottomEdge, 0, Radius),
                FoamLine(Length.Percent(100), Anchors.At(0.5f, WaterFraction)),
                FoamLine(height * 0.3f, Anchors.At(0.2f, WaterFraction * 0.6f)),
                FoamLine(height * 0.22f, Anchors.At(0.58f, WaterFraction * 0.4f)),
                FoamLine(height * 0.26f, Anchors.At(0.84f, WaterFraction * 0.68f)),
                Make<UiElement>("Frame").WithLook(frame).Filling()
            )
            .Named("Seascape")
            .High(height)
            .With(static picture => picture.Clips = true);
    }

    /// <summary>
    /// The anchors are fractions of the whole picture, so callers scale WaterFraction to place a
    /// line: 0.3 * 0.6 puts it at 18% of the height, below the waterline.
    /// </summary>
    private static UiElement FoamLine(Length width, Anchors anchors) => Make<UiElement>("Foam").WithLook(foam).Sized(width, 8).At(anchors);
}
