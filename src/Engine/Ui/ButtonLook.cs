using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A button's face and the lip that shows below it until it is pressed.</summary>
/// <param name="Ink">Outline of text that stands on the face.</param>
public sealed record ButtonLook(BoxLook Face, BoxLook LipLook, Color Ink = default)
{
    public const float LipHeight = 11;

    /// <summary>Nothing but the button's content.</summary>
    public static readonly ButtonLook Bare = new(BoxLook.None, BoxLook.None);

    /// <summary>How far the face sinks when it is pressed.</summary>
    public float Lip { get; init; } = LipHeight;

    /// <summary>Whether a locked button keeps this look instead of turning grey.</summary>
    public bool KeepsLookWhenLocked { get; init; }

    public static ButtonLook Of(int top, int bottom, int lip)
    {
        var face = new BoxLook
        {
            Top = Color.Hex(top),
            Bottom = Color.Hex(bottom),
            Radius = 38,
            Rim = 1,
        };
        var under = new BoxLook
        {
            Fill = Color.Hex(lip),
            Radius = 38,
            ShadowColor = Style.Shade(0.3f),
            ShadowBlur = 14,
            ShadowDrop = 7,
        };
        return new ButtonLook(face, under, Color.Hex(lip).Shade(0.92f));
    }
}
