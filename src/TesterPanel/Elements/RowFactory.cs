namespace Norvella.TesterGUI.Elements;

/// <summary>Lays its children out side by side, after a caption that is hidden while it is empty.</summary>
public sealed class RowFactory : ElementFactory
{
    private readonly Label label;

    public RowFactory(string name, IElementFactory? parent)
        : base(UiBuilder.Row().WithClass(UIStyles.rowClass), parent as ElementFactory)
    {
        label = Content.Put(GetLabel(""));
        Text = name;
    }

    public override string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            label.Object.SetActive(label.Text != "");
        }
    }
}
