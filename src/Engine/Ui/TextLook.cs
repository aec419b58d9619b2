using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>How text is drawn. Sizes are in canvas units.</summary>
public sealed record TextLook
{
    public float Size { get; init; } = 36;

    public Color Color { get; init; } = Color.White;

    /// <summary>The colour at the foot of each line, for a flow from <see cref="Color"/>; null for one colour.</summary>
    public Color? FootColor { get; init; }

    public FontWeight Weight { get; init; } = FontWeight.SemiBold;

    /// <summary>Width of the outline as a share of the size, at most 0.15.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>How far the shadow lies below, as a share of the size; it has the colour of the outline.</summary>
    public float Shadow { get; init; }

    /// <summary>Distance of the lines as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.2f;
}
