using Driftrow.Engine.Ui;

namespace Norvella.TesterGUI;

/// <summary>Creates the controls of a tester page. The Get methods return a new control that is not yet added to the page.</summary>
public interface IElementFactory
{
    /// <summary>Title of the content: a foldout's, a button's text or a toggle's label; empty for anything else.</summary>
    string Text { get; set; }

    /// <summary>The element this factory fills.</summary>
    UiElement Content { get; }

    /// <summary>Whether the content is an open foldout; setting it does nothing for other content.</summary>
    bool IsExpanded { get; set; }

    /// <summary>Whether this foldout and all enclosing foldouts are expanded.</summary>
    bool IsBranchExpanded { get; }

    /// <summary>Called when the page is destroyed.</summary>
    Action? Destroyed { get; set; }

    IElementFactory? ParentFactory { get; }

    Foldout? Foldout { get; }

    void Clear();

    void Add(UiElement element);

    /// <summary>Shows a message on the page, and writes it to the engine's log.</summary>
    void LogResult(string message);

    /// <summary>A factory for a new collapsed foldout.</summary>
    IElementFactory GetSubFactory(string name);

    IElementFactory GetFactory(UiElement element);

    Label GetLabel(string label);

    Button GetButton(string label, Action callback);

    Toggle GetToggle(string label, Action<bool>? callback, bool defaultValue);

    Toggle GetToggle(string label, bool defaultValue, Action<bool>? callback);

    /// <summary>Creates a toggle whose value is saved in the preferences under a key.</summary>
    Toggle GetToggle(string label, string prefKey, Action<bool>? callback, bool defaultValue);

    TextField GetTextField(string textFieldLabel);

    TextField GetTextField(string textFieldLabel, string initialValue, Action<string>? onChanged);

    /// <summary>A slider from 0 to 1 that shows its value.</summary>
    Slider GetSlider(string label);

    Slider GetSlider(string label, float lowValue, float highValue, float currentValue);

    /// <summary>Creates a slider from 0 to 1; the range is extended to include the default value.</summary>
    Slider GetSlider(string label, float defaultValue, Action<float>? callback);

    /// <summary>Creates a slider whose value is saved in the preferences under a key.</summary>
    Slider GetSlider(string label, string prefKey, float defaultValue, Action<float>? callback);

    Slider GetSlider(string label, float lowValue, float highValue, float currentValue, Action<float>? callback);

    DropDown GetDropdownField(string label, Action<string> callback, List<string> choices);

    /// <summary>Selects the choice that equals the default value, or the first.</summary>
    DropDown GetDropdownField(string label, Action<string> callback, List<string> choices, string defaultValue);

    DropDown GetDropdownField(string label, Action<string> callback, List<string> choices, int defaultValueIndex);

    Foldout GetSubFoldout(string name);

    /// <summary>A collapsed foldout with the buttons "Cancel" and "Confirm".</summary>
    Foldout GetConfirmation(string foldoutName, Action confirmed);

    UiElement GetCopiableValue(string label, string? value);

    UiElement GetValueLabel(string label, string? value, bool copyable);

    IBoolStatusDisplay GetBoolStatus(string name, bool value);

    IProgressBar GetProgressBar(string name);

    /// <summary>A factory whose content lays its children out side by side, after a label unless the name is empty.</summary>
    IElementFactory GetRow(string name);

    ILogFoldout GetLogFoldout(string name);

    UiElement GetRoundedBox();
}
