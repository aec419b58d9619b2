using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Displays text. It supports the tags b, i, color, size, indent, align and br, as in "&lt;color=#FF0000&gt;hot&lt;/color&gt;". An unclosed
/// tag applies to the rest of the text. The tag lt writes an opening angle bracket.
/// </summary>
public sealed class Label : UiElement
{
    private const float MinFitScale = 0.5f;
    private const float MinWordScale = 0.7f;
    private const float WordShrinkStep = 0.07f;

    private readonly TextBlock block = new();

    public string Text
    {
        get;
        set => SetLayoutProperty(ref field, value ?? "");
    } = "";

    public TextLook TextLook
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = Style.Body;

    /// <summary>Short for the colour of <see cref="TextLook"/>.</summary>
    public Color Color
    {
        get => TextLook.Color;
        set => TextLook = TextLook with { Color = value };
    }

    /// <summary>Short for the size of <see cref="TextLook"/>.</summary>
    public float FontSize
    {
        get => TextLook.Size;
        set => TextLook = TextLook with { Size = value };
    }

    public TextAlign TextAlign
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = TextAlign.Left;

    /// <summary>The text's vertical position in a taller box: 0 is the top, 1 the bottom.</summary>
    public float VerticalAlign
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = 0.5f;

    /// <summary>Whether lines break at the element's width.</summary>
    public bool Wraps
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = true;

    /// <summary>Whether text that does not fit is drawn smaller, down to half its size, before it is cut.</summary>
    public bool ShrinksToFit
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = true;

    /// <summary>Whether the text is drawn a little smaller if that saves a long word from being broken.</summary>
    public bool ShrinksToKeepWords
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Whether tags are parsed. Turn it off for untrusted text.</summary>
    public bool IsRich
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = true;

    /// <summary>The number of characters shown; int.MaxValue for all. It doesn't affect the layout.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>The text as a reader sees it, without its tags.</summary>
    public string PlainText => IsRich ? RichText.Strip(Text) : Text;

    /// <summary>The text's current layout.</summary>
    public TextBlock Block => block;

    protected internal override void Draw(UiPainter painter)
    {
        var inner = ContentArea;
        var down = (inner.Height - block.Size.Y) * VerticalAlign;
        painter.Text(inner.Moved(0, -down), block, TextLook, VisibleCharacters);
    }

    protected override float ContentWidth()
    {
        var measured = LayOutText(FontLibrary.Current.Scratch, float.PositiveInfinity, 1);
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
            scale = Math.Max(MinFitScale, scale * 0.94f);
            LayOutText(block, inner.X, scale);
        }

        base.ArrangeChildren(available);
    }

    private Vector2 LayOutText(TextBlock target, float width, float scale)
    {
        target.Set(Text, TextLook, width, TextAlign, IsRich, scale, Wraps);
        if (!ShrinksToKeepWords || !target.HasBrokenWord)
            return target.Size;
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
