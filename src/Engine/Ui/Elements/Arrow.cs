namespace Driftrow.Engine.Ui;

/// <summary>
/// The arrow of a drop-down or foldout, in the style of the label beside it. It points down, or right in a closed foldout.
/// </summary>
internal sealed class Arrow : UiElement
{
    private readonly TextBlock block = new();
    private TextLook look = Style.Body;

    public Arrow() => Side = 36;

    public float Side
    {
        get => Width.Value;
        set => SetSize(value, value);
    }

    protected internal override void Draw(UiPainter painter)
    {
        var isClosed = GetInParents<Foldout>() is { IsOpen: false };
        if (look.Size != Side)
            look = look with { Size = Side };
        block.Set(isClosed ? "▸" : "▾", look, Area.Width, TextAlign.Center);
        painter.Text(Area, block, ParentElement?.GetInChildren<Label>()?.TextLook ?? Style.Body);
    }
}
