/*
 * Registers a function for each style class, which sets the look and layout of an element that
 * carries the class. Define is the entry point: Controls.WithClass and PanelLayout.Build call it
 * before they use a class, and it does its work once per host. Rule limits a function to one
 * element type, while Box, Section and SubSection hold settings that several classes share. The
 * colours and sizes come mainly from Theme, and the class names from UIStyles.
 */
using System.Numerics;

namespace Norvella.TesterGUI;

/// <summary>Defines the rules of the panel's style classes.</summary>
public static class StyleSheet
{
    /// <summary>
    /// Kept per host rather than in a plain static field, so a new host gets its own definitions.
    /// </summary>
    private static readonly PerHost<bool> isDefined = new();

    public static void Define()
    {
        if (isDefined.Value)
            return;
        // Set before the rules are defined, so a nested call to Define returns at once instead of
        // starting over.
        isDefined.Value = true;
        DefineButtons();
        DefineText();
        DefineBoxes();
        DefineInputs();
        // A page's foldout differs from the nested ones in its own background, a higher header (30
        // instead of 26 units) and an even inset.
        Rule<Foldout>(UIStyles.toolbarFoldout, static page => Section(page.WithLook(Theme.Page), Theme.PageHeader, height: 30, inset: 4));
        Rule<Foldout>(UIStyles.subFoldout, SubSection);
        Rule<Foldout>(UIStyles.outputFoldout, SubSection);
    }

    /// <summary>
    /// Wraps a typed rule in one that accepts an element of another type. An element that isn't a T
    /// is skipped without an error: the dimText class, for example, changes nothing on a Button
    /// because its rule is for a Label.
    /// </summary>
    private static void Rule<T>(string name, Action<T> rule)
        where T : UiElement =>
        StyleClasses.Define(
            name,
            element =>
            {
                if (element is T match)
                    rule(match);
            }
        );

    private static void DefineButtons()
    {
        Rule<Button>(UIStyles.confirmButton, static button => button.ButtonLook = Theme.Confirm);
        Rule<Button>(UIStyles.cancelButton, static button => button.ButtonLook = Theme.Cancel);
        // Looks like a confirm button, but also refuses to shrink, so that in a narrow row the
        // caption gives way and not the button.
        Rule<Button>(
            UIStyles.onClass,
            static button =>
            {
                button.ButtonLook = Theme.Confirm;
                button.Shrink = 0;
            }
        );
        Rule<Button>(
            UIStyles.offClass,
            static button =>
            {
                button.ButtonLook = Theme.Cancel;
                button.Shrink = 0;
            }
        );
        Rule<Button>(
            UIStyles.valueCopyClass,
            static button =>
            {
                button.MinHeight = 20;
                button.Padding = (5, 1);
                button.Shrink = 0;
                // The label is optional here: a button without one still gets the size and
                // padding.
                button.GetInChildren<Label>()?.SetFontSize(12);
            }
        );
    }

    private static void DefineText()
    {
        Rule<Label>(UIStyles.dimText, static label => label.SetColor(Theme.DimText).SetFontSize(12));
        Rule<Label>(UIStyles.valueDescriptionClass, static label => label.Color = Theme.DimText);
        Rule<Label>(UIStyles.valueTextClass, static label => label.Color = UIStyles.normalColor);
        Rule<Label>(UIStyles.label, static label => label.Color = Theme.Accent);
        Rule<Label>(UIStyles.statusText, static label => label.EqualWidth().SetFontSize(13));
        Rule<Label>(UIStyles.consoleLine, static label => label.Padded((6, 2, 8, 2)).SetFontSize(12).ShrinksToKeepWords = false);
        Rule<Label>(UIStyles.logLabel, static label => label.SetFontSize(11).ShrinksToKeepWords = false);
        // The caption takes the free width, which pushes the value label to the end of the line.
        Rule<Label>(UIStyles.sliderLabelClass, static label => label.Grow = 1);
        Rule<Label>(
            UIStyles.sliderValueClass,
            static label =>
                label
                    .SetColor(Theme.Accent)
                    .SetFontSize(11)
                    .With(static l =>
                    {
                        // The value stays on one line at its full width. PanelLayout overrides
                        // both Shrink and the text fitting for the header's sliders, so it must do
                        // so after the class is applied.
                        l.Wraps = false;
                        l.Shrink = 0;
                    })
        );
    }

    private static void DefineBoxes()
    {
        Rule<UiElement>(UIStyles.valueBoxClass, static box => Box(box, Arrangement.Column, gap: 1));
        Rule<UiElement>(UIStyles.roundedBox, static box => Box(box, Arrangement.Column, Theme.Gap));
        // Removing the active class reapplies this rule, so it must set every property that the active class changes.
        Rule<UiElement>(UIStyles.statusBoxInactive, static box => Box(box, Arrangement.Row, Theme.Gap));
        // Changes the background and nothing else. Arrangement, padding and gap come from the
        // inactive class, so an element needs both classes, with the active one added last.
        Rule<UiElement>(UIStyles.statusBoxActive, static box => box.Look = Theme.StatusOn);
        Rule<UiElement>(
            UIStyles.rowClass,
            static row =>
            {
                row.Arrange = Arrangement.Row;
                row.Gap = Theme.Gap;
                row.StacksWhenNarrow = true;
            }
        );
        Rule<UiElement>(
            UIStyles.logRow,
            static row =>
            {
                row.AlignItems = Align.Start;
                row.Padding = (0, 1);
            }
        );
        Rule<UiElement>(
            UIStyles.logContent,
            static lines =>
            {
                lines.Look = Theme.Box;
                lines.Padding = 3;
                lines.Gap = 1;
            }
        );
        // The rule is for a VirtualList, which WithThinBars returns with its own type, so the row
        // height can be set in the same expression.
        Rule<VirtualList>(UIStyles.outputPanel, static list => Controls.WithThinBars(list).EstimatedRowHeight = 18);
    }

    private static void DefineInputs()
    {
        Rule<Toggle>(
            UIStyles.toggleClass,
            static toggle =>
            {
                toggle.SwitchSize = new Vector2(28, 16);
                toggle.MinHeight = 24;
                // The padding of 32 keeps the caption clear of the switch: 28 units for its width
                // and 4 for the space between them.
                toggle.Padding = (0, 0, 32, 0);
                toggle.OnLook = Theme.Fill;
                toggle.OffLook = Theme.Track;
                toggle.KnobLook = Theme.Knob;
                toggle.LockedAlpha = Theme.DisabledAlpha;
            }
        );
        Rule<Slider>(
            UIStyles.sliderClass,
            static slider =>
            {
                slider.KnobSize = 16;
                slider.TrackHeight = 4;
                slider.MinWidth = 0;
                slider.Gap = Theme.Gap;
                slider.TrackLook = Theme.Track;
                slider.FillLook = Theme.Fill;
                slider.KnobLook = Theme.Knob;
                slider.LockedAlpha = Theme.DisabledAlpha;
            }
        );
        Rule<DropDown>(UIStyles.dropdownFieldClass, DropdownStyle.Apply);
    }

    /// <summary>
    /// Sets the four properties of a box without reading old values, so running it again restores
    /// the box after another class has changed them.
    /// </summary>
    private static void Box(UiElement box, Arrangement arrangement, float gap)
    {
        box.Look = Theme.Box;
        box.Arrange = arrangement;
        box.Padding = 4;
        box.Gap = gap;
    }

    /// <summary>
    /// The order matters: Section sets an even inset of 3 for the content, and the next line
    /// replaces it with an uneven one. Swapped, the even inset would win.
    /// </summary>
    private static void SubSection(Foldout section)
    {
        Section(section, Theme.SectionHeader, Theme.LineHeight, inset: 3);
        section.Inside.Padding = (5, 3, 0, 3);
    }

    /// <summary>
    /// The shared part of the foldout rules. The look and height apply to the header, the inset to
    /// the content that opens below it.
    /// </summary>
    private static void Section(Foldout section, ButtonLook look, float height, float inset)
    {
        var header = section.Header;
        header.ButtonLook = look;
        header.MinHeight = height;
        header.Padding = (2, 2, 3, 3);
        header.Gap = 1;
        section.ArrowSize = 12;
        section.Inside.Padding = inset;
        section.Inside.Gap = Theme.Gap;
        section.LockedAlpha = Theme.DisabledAlpha;
    }
}
