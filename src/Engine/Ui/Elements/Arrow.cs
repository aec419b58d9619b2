namespace Driftrow.Engine.Ui;

/// <summary>Points down, but to the right beside a section that is closed. It has the colour of the text beside it.</summary>
internal sealed class Arrow : UiElement
{
    private readonly TextBlock block = new();

    public Arrow() => SetSize(36, 36);

    protected internal override void Draw(UiPainter painter)
    {
        var isClosed = GetInParents<Foldout>() is { IsOpen: false };
        block.Set(isClosed ? "▸" : "▾", Style.Body, Area.Width, TextAlign.Center);
        painter.Text(Area, block, ParentElement?.GetInChildren<Label>()?.TextLook ?? Style.Body);
    }
}
