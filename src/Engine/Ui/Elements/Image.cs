using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>Shows a sprite, whole or filled up to an amount.</summary>
public sealed class Image : UiElement
{
    public Sprite? Sprite
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Multiplies the sprite's colours, including alpha.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Keeps the sprite's proportions inside the element's box.</summary>
    public bool PreservesAspect { get; set; } = true;

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    } = 1;

    public FillFrom FillFrom { get; set; }

    protected override float ContentWidth() => Sprite?.Width ?? 0;

    protected override float ContentHeight(float width) => Sprite == null ? 0 : width * Sprite.Height / Sprite.Width;

    protected internal override void Draw(UiPainter painter)
    {
        if (Sprite == null || FillAmount <= 0)
            return;
        painter.Picture(ContentArea, Sprite, Tint, PreservesAspect, FillAmount, FillFrom);
    }
}
