/*
 * Creates the parts of a page that display something: labels, value boxes, status rows, foldouts
 * and progress bars. Most methods pass a style class to Controls or create a display type, and
 * GetValueLabel combines a caption, an optional copy button and the value in one box.
 */
namespace Norvella.TesterGUI.Elements;

public partial class ElementFactory
{
    public Label GetLabel(string label) => Controls.Label(label);

    public Foldout GetSubFoldout(string name) => Controls.Foldout(name, UIStyles.subFoldout);

    public UiElement GetCopiableValue(string label, string? value) => GetValueLabel(label, value, copyable: true);

    public UiElement GetValueLabel(string label, string? value, bool copyable)
    {
        var header = UiBuilder.Row(Controls.Label(label, UIStyles.dimText).EqualWidth()).Spaced(2);
        var box = UiBuilder.Column(header).Named(label).WithClass(UIStyles.valueBoxClass);
        // Null gives a dimmed "no value" and no copy button, even if copyable is true. An empty
        // string counts as a value and can be copied.
        if (value == null)
            return box.WithChildren(GetValueLabel("no value"));
        // The header is already inside the box, but still accepts the button, which lands after
        // the caption.
        if (copyable)
            header.Put(Controls.Button("Copy", () => Clipboard.Text = value, UIStyles.valueCopyClass));
        return box.WithChildren(GetLabel(value));
    }

    /// <summary>A description in dimmed text.</summary>
    public Label GetValueLabel(string text) => Controls.Label(text, UIStyles.valueDescriptionClass);

    public IBoolStatusDisplay GetBoolStatus(string name, bool value) => BoolStatusDisplay.Create(name, value);

    public IProgressBar GetProgressBar(string name) => ProgressBar.Create(this, name);

    public ILogFoldout GetLogFoldout(string name) => new LogFoldout(this, name, startOpen: false);

    public UiElement GetRoundedBox() => UiBuilder.Column().WithClass(UIStyles.roundedBox);
}
