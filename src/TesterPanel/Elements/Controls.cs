/*
 * Builds the basic controls from which ElementFactory, PanelLayout and others compose the panel. A
 * method creates the element, adds its caption through Label and then either attaches a style
 * class, whose rule sets the look, or sets the look directly, as for buttons and text fields.
 * WithClass is the common path to the style rules and makes sure that they exist.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Norvella.TesterGUI.Elements;

/// <summary>Creates UI controls in the panel's size and style. Rich-text tags are shown literally.</summary>
internal static class Controls
{
    public static Label Label(string text, string? styleClass = null) => Text(text).AsToolText().WithClass(styleClass);

    public static Button Button(string text, Action? clicked, string? styleClass = null)
    {
        // The general look is set here, and the style class comes last, so that its rule can
        // replace the look, padding or height.
        var button = UiBuilder.Button(Theme.Button, clicked, Label(text).With(static label => label.TextAlign = TextAlign.Center));
        button.MinHeight = Theme.LineHeight;
        button.Padding = (6, 3, 6, 4);
        button.Gap = Theme.Gap;
        button.LockedAlpha = Theme.DisabledAlpha;
        return button.WithClass(styleClass);
    }

    /// <summary>
    /// The initial state is set silently while the component is being added, so it doesn't count as
    /// a change.
    /// </summary>
    public static T Toggle<T>(string caption, bool isOn)
        where T : Toggle, new() =>
        new SceneObject(caption).Add<T>(toggle => toggle.SetSilently(isOn)).WithChildren(Label(caption)).WithClass(UIStyles.toggleClass);

    /// <summary>A slider from 0 to 1 with its caption and its value above the track.</summary>
    public static Slider Slider(string caption)
    {
        var slider = Make<Slider>(caption).WithChildren(Label(caption, UIStyles.sliderLabelClass)).WithClass(UIStyles.sliderClass);
        // The label is a child for the layout and is also handed to the slider as its ValueLabel.
        // It starts empty.
        slider.ValueLabel = slider.Put(Label("", UIStyles.sliderValueClass));
        return slider;
    }

    public static TextField TextField(string caption)
    {
        var field = Make<TextField>(caption).WithChildren(Label(caption));
        field.Look = BoxLook.None;
        field.Arrange = Arrangement.Column;
        field.MinWidth = 60;
        field.MinHeight = 0;
        field.InputHeight = Theme.LineHeight;
        field.InputLook = Theme.Field;
        // Reserves 28 units below the caption for the input: its height of 26 and a space of 2.
        field.Padding = (0, 0, 0, Theme.LineHeight + 2);
        field.TextLook = UIElementExtensions.ToolText;
        field.LockedAlpha = Theme.DisabledAlpha;
        return field;
    }

    public static DropDown DropDown(string caption, List<string> choices, int index)
    {
        var dropdown = Make<DropDown>(caption).WithClass(UIStyles.dropdownFieldClass);
        dropdown.Choices = choices;
        // Set after the choices, because the index refers to them.
        dropdown.SetSilently(index);
        // The style arranges the drop-down as a column, so index 0 puts the caption above the
        // field. An empty caption adds no label and takes up no space.
        if (!string.IsNullOrEmpty(caption))
            dropdown.Put(Label(caption)).Transform.SiblingIndex = 0;
        return dropdown;
    }

    public static Foldout Foldout(string title, string styleClass)
    {
        var foldout = Make<Foldout>(title);
        foldout.Header.Put(Label(title)).EqualWidth();
        return foldout.WithClass(styleClass);
    }

    public static T WithThinBars<T>(T view)
        where T : ScrollView
    {
        view.BarThickness = 4;
        view.BarLook = Theme.ScrollBar;
        return view;
    }

    /// <summary>
    /// Adds a style class and returns the element for chaining. Null means no class, which lets the
    /// methods above pass on their optional parameter unchecked.
    /// </summary>
    public static T WithClass<T>(this T element, string? styleClass)
        where T : UiElement
    {
        if (styleClass == null)
            return element;
        // The rules must be registered before the first class is added. Later calls return at
        // once.
        StyleSheet.Define();
        element.AddClass(styleClass);
        return element;
    }
}
