/*
 * Creates the controls through which a user changes something, and connects them to callbacks. The
 * overloads build on each other: the simplest creates the control, others add a range, a start
 * value or a stored preference, and Listen attaches the callback at the end.
 */
namespace Norvella.TesterGUI.Elements;

// Each control's value is set silently before its callback is attached, so that building a page triggers no callback.
public partial class ElementFactory
{
    private const float UnselectedOpacity = 0.4f;

    public Button GetButton(string label, Action callback) => Controls.Button(label, callback);

    public Toggle GetToggle(string label, Action<bool>? callback, bool defaultValue) =>
        Listen(Controls.Toggle<Toggle>(label, defaultValue), callback);

    public Toggle GetToggle(string label, bool defaultValue, Action<bool>? callback) => GetToggle(label, callback, defaultValue);

    public Toggle GetToggle(string label, string prefKey, Action<bool>? callback, bool defaultValue)
    {
        // The preference supplies the start value, and defaultValue is handed to it as the
        // fallback. The caller's callback is attached first and the one that stores the new value
        // second.
        var stored = new BoolParam(prefKey, defaultValue);
        return Listen(GetToggle(label, callback, stored.Value), (bool isOn) => stored.Value = isOn);
    }

    public TextField GetTextField(string textFieldLabel) => Controls.TextField(textFieldLabel);

    public TextField GetTextField(string textFieldLabel, string initialValue, Action<string>? onChanged) =>
        Listen(GetTextField(textFieldLabel).With(field => field.SetSilently(initialValue)), onChanged);

    public Slider GetSlider(string label) => Controls.Slider(label);

    public Slider GetSlider(string label, float lowValue, float highValue, float currentValue) =>
        GetSlider(label).With(slider => slider.SetRangeSilently(lowValue, highValue, currentValue));

    /// <summary>
    /// The range is 0 to 1, widened just enough to contain the default: 0.3 gives 0 to 1, 5 gives 0
    /// to 5, and -2 gives -2 to 1.
    /// </summary>
    public Slider GetSlider(string label, float defaultValue, Action<float>? callback) =>
        GetSlider(label, Math.Min(defaultValue, 0), Math.Max(defaultValue, 1), defaultValue, callback);

    public Slider GetSlider(string label, string prefKey, float defaultValue, Action<float>? callback)
    {
        var stored = new FloatParam(prefKey, defaultValue);
        // The range follows from the stored value, not from defaultValue: a stored 3 gives a
        // slider from 0 to 3. Here the value is stored by the first callback, and the caller's is
        // attached after it.
        return Listen(GetSlider(label, stored.Value, value => stored.Value = value), callback);
    }

    public Slider GetSlider(string label, float lowValue, float highValue, float currentValue, Action<float>? callback) =>
        Listen(GetSlider(label, lowValue, highValue, currentValue), callback);

    public DropDown GetDropdownField(string label, Action<string> callback, List<string> choices) =>
        GetDropdownField(label, callback, choices, 0);

    /// <summary>
    /// IndexOf returns -1 for a text that isn't in the list, and Max turns this into 0, the first
    /// choice.
    /// </summary>
    public DropDown GetDropdownField(string label, Action<string> callback, List<string> choices, string defaultValue) =>
        GetDropdownField(label, callback, choices, Math.Max(0, choices.IndexOf(defaultValue)));

    public DropDown GetDropdownField(string label, Action<string> callback, List<string> choices, int defaultValueIndex)
    {
        var dropdown = Controls.DropDown(label, choices, defaultValueIndex);
        // The control reports an index, but the callback expects the text, so the current choice
        // is read from the drop-down when the change arrives.
        return Listen(dropdown, (int _) => callback(dropdown.Choice));
    }

    /// <summary>
    /// Puts an action behind a foldout, so it takes one click to open and another to confirm.
    /// Cancel closes the section, while Confirm runs the action and leaves it open.
    /// </summary>
    public Foldout GetConfirmation(string foldoutName, Action confirmed)
    {
        var section = GetSubFoldout(foldoutName);
        return section.WithChildren(
            Controls.Button("Cancel", () => section.IsOpen = false, UIStyles.cancelButton),
            Controls.Button("Confirm", confirmed, UIStyles.confirmButton)
        );
    }

    /// <summary>Creates a row with "On" and "Off" buttons and a caption that shows the current value.</summary>
    public UiElement GetOnOffToggle(string parameterName, bool defaultValue, Action? onAction, Action? offAction)
    {
        var row = GetRow(parameterName);
        var on = Controls.Button("On", onAction, UIStyles.onClass);
        var off = Controls.Button("Off", offAction, UIStyles.offClass);
        // The row shows the button that was clicked last. It doesn't ask whether the action has
        // really changed the value.
        on.Clicked.AddPersistent(() => ShowState(true));
        off.Clicked.AddPersistent(() => ShowState(false));
        // Displays the start value without running onAction or offAction.
        ShowState(defaultValue);
        return row.Content.WithChildren(UiBuilder.Space(), on, off);

        // Dims the button that doesn't match the state and writes the caption, for example "Fog :
        // True" for a parameter named Fog.
        void ShowState(bool isOn)
        {
            (on.Alpha, off.Alpha) = isOn ? (1, UnselectedOpacity) : (UnselectedOpacity, 1f);
            row.Text = $"{parameterName} : {isOn}";
        }
    }

    public UiElement AddOnOffToggle(string parameterName, bool defaultValue, Action? onAction, Action? offAction) =>
        GetOnOffToggle(parameterName, defaultValue, onAction, offAction).With(Add);

    /// <summary>
    /// Attaches the callback and returns the element for chaining. A null callback is skipped, so
    /// callers can pass on an optional one. It works for any element whose value type matches the
    /// callback's parameter: bool, float, string or, for a drop-down, the int index.
    /// </summary>
    private static TElement Listen<TElement, TValue>(TElement element, Action<TValue>? callback)
        where TElement : ValueElement<TValue>
    {
        if (callback != null)
            element.Changed.AddPersistent(callback);
        return element;
    }
}
