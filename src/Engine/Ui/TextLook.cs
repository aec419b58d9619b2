using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>How text is drawn. Sizes are in canvas units.</summary>
public sealed record TextLook
{
    public float Size { get; init; } = 36;

    public Color Color { get; init; } = Color.White;

    /// <summary>The bottom colour of a vertical gradient from <see cref="Color"/>; null for a solid colour.</summary>
    public Color? BottomColor { get; init; }

    public FontWeight Weight { get; init; } = FontWeight.SemiBold;

    /// <summary>The outline's width as a fraction of the font size, at most 0.15.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>The shadow's downward offset as a fraction of the font size. The shadow has the outline's colour.</summary>
    public float Shadow { get; init; }

    /// <summary>The line spacing as a multiple of the font size.</summary>
    public float LineHeight { get; init; } = 1.2f;
}
