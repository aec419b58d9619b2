using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Displays text. It supports the tags b, i, color, size, indent, align and br, as in "&lt;color=#FF0000&gt;hot&lt;/color&gt;". An unclosed
/// tag applies to the rest of the text. The tag lt writes an opening angle bracket.
/// </summary>
public sealed partial class Label : UiElement
{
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
}
