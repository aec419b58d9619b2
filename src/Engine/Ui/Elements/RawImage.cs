using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>Shows a texture stretched over the element, for example a camera's render target.</summary>
public sealed class RawImage : UiElement
{
    private Sprite? sprite;

    public Texture? Texture
    {
        get;
        set => SetAndRebuildSprite(ref field, value);
    }

    /// <summary>The part of the texture to show, in fractions of its size from the bottom left.</summary>
    public UiRect Region
    {
        get;
        set => SetAndRebuildSprite(ref field, value);
    } = new(X: 0, Y: 0, Width: 1, Height: 1);

    public Color Tint { get; set; } = Color.White;

    protected internal override void Draw(UiPainter painter)
    {
        if (sprite != null)
            painter.Picture(ContentArea, sprite, Tint, preservesAspect: false);
    }

    private void SetAndRebuildSprite<T>(ref T backingField, T value)
    {
        backingField = value;
        sprite =
            Texture == null
                ? null
                : new Sprite(
                    Texture,
                    new System.Drawing.Rectangle(
                        (int)(Region.X * Texture.Width),
                        (int)((1 - Region.Top) * Texture.Height),
                        (int)(Region.Width * Texture.Width),
                        (int)(Region.Height * Texture.Height)
                    )
                );
    }
}
