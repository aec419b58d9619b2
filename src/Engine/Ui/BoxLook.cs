using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The style of a rounded box: vertical gradient, border and soft shadow. Create variants using <c>with</c>.</summary>
public sealed record BoxLook
{
    public static readonly BoxLook None = new();

    public Color Top { get; init; }

    public Color Bottom { get; init; }

    /// <summary>Sets a solid colour instead of a gradient.</summary>
    public Color Fill
    {
        init
        {
            Top = value;
            Bottom = value;
        }
    }

    /// <summary>The corner radius; half the height makes a pill.</summary>
    public float Radius { get; init; }

    public float BorderWidth { get; init; }

    public Color BorderColor { get; init; } = Color.White;

    public Color ShadowColor { get; init; }

    public float ShadowBlur { get; init; }

    /// <summary>The shadow's downward offset.</summary>
    public float ShadowOffset { get; init; }

    /// <summary>The strength of the highlight along the top edge, from 0 to 1.</summary>
    public float Highlight { get; init; }

    public bool IsVisible => Top.A > 0 || Bottom.A > 0 || ShadowColor.A > 0 || (BorderWidth > 0 && BorderColor.A > 0);
}
