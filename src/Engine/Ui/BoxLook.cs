using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>How a box is drawn: a rounded plate with a colour flow, a border and a soft shadow. Vary one with <c>with</c>.</summary>
public sealed record BoxLook
{
    public static readonly BoxLook None = new();

    public Color Top { get; init; }

    public Color Bottom { get; init; }

    /// <summary>One colour for the whole face.</summary>
    public Color Fill
    {
        init
        {
            Top = value;
            Bottom = value;
        }
    }

    /// <summary>Rounding of the corners; half the height makes a pill.</summary>
    public float Radius { get; init; }

    public float BorderWidth { get; init; }

    public Color BorderColor { get; init; } = Color.White;

    public Color ShadowColor { get; init; }

    public float ShadowBlur { get; init; }

    /// <summary>How far the shadow lies below the box.</summary>
    public float ShadowDrop { get; init; }

    /// <summary>A light line under the upper edge, from 0 to 1.</summary>
    public float Rim { get; init; }

    public bool IsVisible => Top.A > 0 || Bottom.A > 0 || ShadowColor.A > 0 || (BorderWidth > 0 && BorderColor.A > 0);
}
