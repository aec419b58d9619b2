/*
 * Measures, fits and draws the label's text. The two measuring methods lay it out at full scale in
 * a shared scratch block, so they leave the label's own block alone. ArrangeChildren lays out that
 * block for the final size, and Draw paints what it finds there, so a change to the text shows
 * only after the next arrangement.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

public sealed partial class Label
{
    private const float MinFitScale = 0.5f;
    private const float MinWordScale = 0.7f;
    private const float WordShrinkStep = 0.07f;

    private readonly TextBlock block = new();

    /// <summary>The text's current layout.</summary>
    public TextBlock Block => block;

    protected override float ContentWidth()
    {
        var measured = LayOutText(FontLibrary.Current.Scratch, float.PositiveInfinity, 1);
        // Rounded up, so that an element given this width is not a fraction too narrow for its own
        // text.
        return MathF.Ceiling(measured.X);
    }

    protected override float ContentHeight(float width) => LayOutText(FontLibrary.Current.Scratch, width, 1).Y;

    protected override void ArrangeChildren(Vector2 available)
    {
        var inner = available - Padding.Sum;
        var scale = 1f;
        LayOutText(block, inner.X, scale);
        // The tolerance of 1 unit absorbs rounding errors in sizes that were measured from this same text.
        while (ShrinksToFit && scale > MinFitScale && (block.Size.X > inner.X + 1 || block.Size.Y > inner.Y + 1))
        {
            // The lower bound makes the last step land exactly on 0.5, which ends the loop even if
            // the text still doesn't fit.
            scale = Math.Max(MinFitScale, scale * 0.94f);
            LayOutText(block, inner.X, scale);
        }

        base.ArrangeChildren(available);
    }

    protected internal override void Draw(UiPainter painter)
    {
        var inner = ContentArea;
        var down = (inner.Height - block.Size.Y) * VerticalAlign;
        painter.Text(inner.Moved(0, -down), block, TextLook, VisibleCharacters);
    }

    private Vector2 LayOutText(TextBlock target, float width, float scale)
    {
        target.Set(Text, TextLook, width, TextAlign, IsRich, scale, Wraps);
        if (!ShrinksToKeepWords || !target.HasBrokenWord)
            return target.Size;
        // Tries 0.93, 0.86, 0.79 and 0.72. These multiply the fitting scale, so the text can end
        // up below MinFitScale.
        for (var wordScale = 1 - WordShrinkStep; wordScale > MinWordScale; wordScale -= WordShrinkStep)
        {
            target.Set(Text, TextLook, width, TextAlign, IsRich, scale * wordScale, Wraps);
            if (!target.HasBrokenWord)
                return target.Size;
        }

        // The word has to be broken anyway, so it keeps its full size.
        target.Set(Text, TextLook, width, TextAlign, IsRich, scale, Wraps);
        return target.Size;
    }
}
