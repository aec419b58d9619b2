/*
 * Styles a drop-down when the rule for its style class runs. Apply sets up the closed field and
 * the list, then hands StyleEntry to the control as a callback that receives an entry's button and
 * whether that entry is the chosen one.
 */
namespace Norvella.TesterGUI;

/// <summary>The look of a drop-down in the panel: its caption above the field, and a dark green list with a check mark.</summary>
internal static class DropdownStyle
{
    private const float CheckSize = 14;

    private static readonly BoxLook list = new() { Fill = new Color(0, 0.15f, 0.07f) };
    private static readonly BoxLook entryLook = new() { BorderWidth = 1, BorderColor = new Color(0.5f, 0.5f, 0.5f, 0.75f) };

    public static void Apply(DropDown dropdown)
    {
        dropdown.Look = BoxLook.None;
        dropdown.Padding = 0;
        dropdown.MinHeight = 0;
        dropdown.Arrange = Arrangement.Column;
        dropdown.Gap = 2;
        dropdown.LockedAlpha = Theme.DisabledAlpha;
        dropdown.Field.WithLook(Theme.Field).Padded((6, 3)).MinHeight = Theme.LineHeight;
        dropdown.Field.GetInChildren<Label>()!.AsToolText();
        dropdown.ArrowSize = 12;
        dropdown.ListLook = list;
        dropdown.ListPadding = 0;
        dropdown.EntryHeight = Theme.LineHeight;
        dropdown.StyleEntry = StyleEntry;
    }

    private static void StyleEntry(Button entry, bool isChosen)
    {
        entry.ButtonLook = Theme.Bare;
        entry.Look = entryLook;
        entry.Padding = (0, 4);
        entry.Gap = 2;
        // The caption must be looked up before the check label is added below, because from then
        // on the entry holds two labels.
        entry.GetInChildren<Label>()!.AsToolText().SetColor(Color.White);
        // An entry that isn't chosen gets an empty label of the same 14 by 14 size, so the
        // captions line up.
        var check = entry.Put(Controls.Label(isChosen ? "✓" : "")).Sized(CheckSize, CheckSize).WithMargin((2, 0, 0, 0));
        check.Transform.SiblingIndex = 0;
    }
}
