namespace Driftrow.Engine.Ui;

/// <summary>Points down, but to the right beside a section that is closed. It has the colour of the text beside it.</summary>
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
