using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Text. It may hold the tags b, i, color, size, indent, align and br, as in "&lt;color=#FF0000&gt;hot&lt;/color&gt;";
/// a tag that is never closed holds to the end. The tag lt writes an opening angle bracket.
/// </summary>
public sealed partial class Label : UiElement
{
    public string Text
    {
        get;
        set => Change(ref field, value ?? "");
    } = "";

    public TextLook TextLook
    {
        get;
        set => Change(ref field, value);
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
        set => Change(ref field, value);
    } = TextAlign.Left;

    /// <summary>Place of the text in a box that is taller: 0 at the top, 1 at the bottom.</summary>
    public float VerticalAlign
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>Whether lines break at the element's width.</summary>
    public bool Wraps
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Whether text that does not fit is drawn smaller, down to half its size, before it is cut.</summary>
    public bool ShrinksToFit
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Whether the text is drawn a little smaller if that saves a long word from being broken.</summary>
    public bool ShrinksToKeepWords
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether tags are read; off for text that came from outside.</summary>
    public bool IsRich
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>How many letters are shown; int.MaxValue for all. The layout is that of the whole text.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>The text as a reader sees it, without its tags.</summary>
    public string PlainText => IsRich ? RichText.Strip(Text) : Text;
}
