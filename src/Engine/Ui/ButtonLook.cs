using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The style of a button: its face, and the darker edge (lip) that shows below the face until it is pressed.</summary>
/// <param name="TextOutlineColor">The outline colour of text on the button.</param>
public sealed record ButtonLook(BoxLook Face, BoxLook LipLook, Color TextOutlineColor = default)
{
    public const float LipHeight = 11;

    /// <summary>A style without a background; only the button's content is drawn.</summary>
    public static readonly ButtonLook Bare = new(BoxLook.None, BoxLook.None);

    /// <summary>The height of the lip, which is how far the face moves down when pressed.</summary>
    public float Lip { get; init; } = LipHeight;

    /// <summary>Whether a non-interactable button keeps this style instead of turning grey.</summary>
    public bool KeepsLookWhenLocked { get; init; }

    public static ButtonLook Of(int top, int bottom, int lip)
    {
        var face = new BoxLook
        {
            Top = Color.Hex(top),
            Bottom = Color.Hex(bottom),
            Radius = 38,
            Highlight = 1,
        };
        var under = new BoxLook
        {
            Fill = Color.Hex(lip),
            Radius = 38,
            ShadowColor = Style.Shade(0.3f),
            ShadowBlur = 14,
            ShadowOffset = 7,
        };
        return new ButtonLook(face, under, Color.Hex(lip).Shade(0.92f));
    }
}
