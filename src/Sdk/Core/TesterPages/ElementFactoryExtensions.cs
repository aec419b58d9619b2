using Driftrow.Engine.Ui;

namespace Norvella.TesterGUI;

/// <summary>Shortcuts that create a control, add it to the factory's content and return it.</summary>
public static class ElementFactoryExtensions
{
    public static Label AddLabel(this IElementFactory factory, string label) => factory.AddAndReturn(factory.GetLabel(label));

    public static Label AddLabelTo(this IElementFactory factory, string text, UiElement target) => target.Put(factory.GetLabel(text));

    public static Button AddButton(this IElementFactory factory, string label, Action callback) =>
        factory.AddAndReturn(factory.GetButton(label, callback));

    public static Button AddButtonTo(this IElementFactory factory, string text, Action callback, UiElement target) =>
        target.Put(factory.GetButton(text, callback));

    public static Toggle AddToggle(this IElementFactory factory, string label, Action<bool>? callback, bool defaultValue) =>
        factory.AddAndReturn(factory.GetToggle(label, callback, defaultValue));

    public static Toggle AddToggle(this IElementFactory factory, string label, bool defaultValue, Action<bool>? callback) =>
        factory.AddAndReturn(factory.GetToggle(label, defaultValue, callback));

    public static TextField AddTextField(this IElementFactory factory, string textFieldLabel) =>
        factory.AddAndReturn(factory.GetTextField(textFieldLabel));

    public static TextField AddTextField(
        this IElementFactory factory,
        string textFieldLabel,
        string initialValue,
        Action<string>? onChanged
    ) => factory.AddAndReturn(factory.GetTextField(textFieldLabel, initialValue, onChanged));

    public static Slider AddSlider(this IElementFactory factory, string label) => factory.AddAndReturn(factory.GetSlider(label));

    public static Slider AddSlider(this IElementFactory factory, string label, float defaultValue, Action<float>? callback) =>
        factory.AddAndReturn(factory.GetSlider(label, defaultValue, callback));

    public static Slider AddSlider(this IElementFactory factory, string label, float lowValue, float highValue, float defaultValue) =>
        factory.AddAndReturn(factory.GetSlider(label, lowValue, highValue, defaultValue));

    public static Slider AddSlider(
        this IElementFactory factory,
        string label,
        float lowValue,
        float highValue,
        float defaultValue,
        Action<float>? callback
    ) => factory.AddAndReturn(factory.GetSlider(label, lowValue, highValue, defaultValue, callback));

    public static DropDown AddDropdownField(this IElementFactory factory, string label, Action<string> callback, List<string> choices) =>
        factory.AddAndReturn(factory.GetDropdownField(label, callback, choices));

    public static DropDown AddDropdownField(
        this IElementFactory factory,
        string label,
        Action<string> callback,
        List<string> choices,
        string defaultValue
    ) => factory.AddAndReturn(factory.GetDropdownField(label, callback, choices, defaultValue));

    public static DropDown AddDropdownField(
        this IElementFactory factory,
        string label,
        Action<string> callback,
        List<string> choices,
        int defaultValueIndex
    ) => factory.AddAndReturn(factory.GetDropdownField(label, callback, choices, defaultValueIndex));

    public static Foldout AddSubFoldout(this IElementFactory factory, string name) => factory.AddAndReturn(factory.GetSubFoldout(name));

    public static Foldout AddConfirmation(this IElementFactory factory, string foldoutName, Action confirmed) =>
        factory.AddAndReturn(factory.GetConfirmation(foldoutName, confirmed));

    public static UiElement AddCopiableValue(this IElementFactory factory, string label, string? value) =>
        factory.AddAndReturn(factory.GetCopiableValue(label, value));

    public static UiElement AddValueLabel(this IElementFactory factory, string label, string? value, bool copyable = false) =>
        factory.AddAndReturn(factory.GetValueLabel(label, value, copyable));

    public static IBoolStatusDisplay AddBoolStatus(this IElementFactory factory, string name, bool value) =>
        AddViewOf(factory.Content, factory.GetBoolStatus(name, value));

    public static IProgressBar AddProgressBar(this IElementFactory factory, string name) =>
        AddViewOf(factory.Content, factory.GetProgressBar(name));

    public static IProgressBar AddProgressBarTo(this IElementFactory factory, string text, UiElement target) =>
        AddViewOf(target, factory.GetProgressBar(text));

    public static ILogFoldout AddLogFoldout(this IElementFactory factory, string name) =>
        AddViewOf(factory.Content, factory.GetLogFoldout(name));

    public static ILogFoldout AddLogFoldoutTo(this IElementFactory factory, string text, UiElement target) =>
        AddViewOf(target, factory.GetLogFoldout(text));

    public static UiElement AddRoundedBox(this IElementFactory factory) => factory.AddAndReturn(factory.GetRoundedBox());

    /// <returns>The factory that fills the row.</returns>
    public static IElementFactory AddRow(this IElementFactory factory, string name = "") => factory.AddContentOf(factory.GetRow(name));

    /// <returns>The factory that fills the new foldout.</returns>
    public static IElementFactory AddSubFactory(this IElementFactory factory, string name) =>
        factory.AddContentOf(factory.GetSubFactory(name));

    /// <summary>Runs an action periodically while the content is visible, to refresh changing values.</summary>
    /// <param name="factory">The factory whose content is kept up to date.</param>
    /// <param name="toExecute">The action; it first runs at the next UI update.</param>
    /// <param name="intervalMs">Milliseconds from one run to the next.</param>
    /// <param name="onlyWhenExpanded">Whether to skip the action while an enclosing foldout is collapsed.</param>
    public static void ExecuteEvery(this IElementFactory factory, Action toExecute, long intervalMs, bool onlyWhenExpanded = false) =>
        factory.Content.Every(
            intervalMs,
            () =>
            {
                if (!onlyWhenExpanded || factory.IsBranchExpanded)
                    toExecute();
            }
        );

    private static T AddAndReturn<T>(this IElementFactory factory, T element)
        where T : UiElement
    {
        factory.Add(element);
        return element;
    }

    private static IElementFactory AddContentOf(this IElementFactory factory, IElementFactory added)
    {
        factory.Add(added.Content);
        return added;
    }

    private static T AddViewOf<T>(UiElement target, T display)
        where T : IGetViewElement
    {
        target.Put(display.GetViewElement());
        return display;
    }
}
