using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>A white edge with rounded corners around a picture or video.</summary>
public static class MediaFrame
{
    private const float FrameWidth = 16;

    private static readonly BoxLook border = new()
    {
        Fill = Color.White.WithAlpha(0),
        Radius = 48,
        BorderWidth = FrameWidth + 2,
    };
    private static readonly BoxLook backgroundLook = new()
    {
        Fill = Color.White,
        Radius = 48,
        ShadowColor = Style.Shade(0.35f),
        ShadowBlur = 24,
        ShadowOffset = 10,
    };

    /// <summary>Wraps a picture in the frame. The border is drawn last and covers the picture's square corners.</summary>
    public static UiElement Around(UiElement picture) =>
        Stack(picture.Filling(FrameWidth), Make<UiElement>("Border").WithLook(border).Filling())
            .Named("Media Frame")
            .WithLook(backgroundLook);
}
