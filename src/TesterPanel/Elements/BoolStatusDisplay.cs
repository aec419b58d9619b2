/*
 * Shows a Boolean as a row with a caption and a mark. Create builds the row, and the Value setter
 * then keeps the mark and the active style class in step with the value.
 */
namespace Norvella.TesterGUI.Elements;

/// <summary>Displays a labelled Boolean value by its colour and a check mark or cross.</summary>
public sealed class BoolStatusDisplay : UiElement, IBoolStatusDisplay
{
    private Label mark = null!;

    public bool Value
    {
        get;
        set
        {
            field = value;
            mark.Text = value ? "✓" : "✕";
            if (value)
                AddClass(UIStyles.statusBoxActive);
            else
                RemoveClass(UIStyles.statusBoxActive);
        }
    }

    public static BoolStatusDisplay Create(string text, bool value = false)
    {
        var display = UiBuilder.Make<BoolStatusDisplay>(text).WithClass(UIStyles.statusBoxInactive);
        display.Put(Controls.Label(text)).EqualWidth();
        display.mark = display.Put(Controls.Label(""));
        // Must come after the mark is created, since the setter writes to it. Setting false also
        // matters, as it puts the cross in the empty label.
        display.Value = value;
        return display;
    }

    public UiElement GetViewElement() => this;
}
