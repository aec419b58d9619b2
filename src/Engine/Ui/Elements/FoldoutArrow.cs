namespace Driftrow.Engine.Ui;

/// <summary>Points right beside a closed section, and down beside an open one.</summary>
internal sealed class FoldoutArrow : UiElement
{
    private readonly TextBlock block = new();

    public FoldoutArrow() => SetSize(36, 36);

    protected internal override void Draw(UiPainter painter)
    {
        var isOpen = GetInParents<Foldout>()?.IsOpen == true;
        block.Set(isOpen ? "▾" : "▸", Style.Body, Area.Width, TextAlign.Center);
        painter.Text(Area, block, Style.Body);
    }
}
