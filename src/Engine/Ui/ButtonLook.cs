using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A button's face, the lip that shows below it, and the outline of text that stands on it.</summary>
public sealed record ButtonLook(BoxLook Face, Color Lip)
{
    /// <summary>Height of the lip as a share of the button's height.</summary>
    public const float LipShare = 0.09f;

    public static ButtonLook Of(int top, int bottom, int lip) => new(
        new BoxLook { Top = Color.Hex(top), Bottom = Color.Hex(bottom), Radius = 40, Rim = 1 },
        Color.Hex(lip));
}
