/*
 * Names the style classes that connect elements to their rules: Controls.WithClass adds a name to
 * an element, and StyleSheet registers a rule under the same name. The strings act as keys, so
 * they must differ from each other, and a class without a rule leaves an element's look as it is.
 * The constant and its text often differ, so refer to the constant.
 */
namespace Norvella.TesterGUI;

/// <summary>The panel's style classes, whose rules are in <see cref="StyleSheet"/>, and the colours of messages.</summary>
public static class UIStyles
{
    public const string confirmButton = "confirm-button";
    public const string cancelButton = "cancel-button";
    public const string onClass = "onButton";
    public const string offClass = "offButton";
    public const string outputPanel = "output-panel";
    public const string valueDescriptionClass = "valueDescription";
    public const string valueTextClass = "valueText";
    public const string valueCopyClass = "valueCopy";
    public const string toggleClass = "toggleNested";
    public const string dropdownFieldClass = "dropdownField";
    /// <summary>
    /// Easily confused with the slider's value label: this text, "sliderValue", marks the whole
    /// slider, and "sliderValueLabel" marks the label.
    /// </summary>
    public const string sliderClass = "sliderValue";
    public const string sliderLabelClass = "sliderLabel";
    public const string sliderValueClass = "sliderValueLabel";
    public const string valueBoxClass = "valueBox";
    public const string rowClass = "rowClass";
    public const string statusBoxInactive = "boolStatusBox";
    /// <summary>
    /// Added on top of statusBoxInactive and removed again, not used in its place.
    /// </summary>
    public const string statusBoxActive = "boolStatusBoxActive";
    public const string roundedBox = "roundedBox";
    public const string logRow = "logRow";
    public const string logLabel = "logLabel";
    public const string dimText = "dimText";
    public const string consoleLine = "consoleLine";
    public const string label = "value-label";
    public const string toolbarFoldout = "foldout-toolbar";
    public const string subFoldout = "sub-foldout";
    public const string outputFoldout = "output_foldout";
    public const string statusText = "warning";
    public const string logContent = "logContent";

    /// <summary>The grey level of the panel's background.</summary>
    public const float baseBgLuma = 0.14f;

    public static readonly Color warningColor = new(1, 1, 0);
    public static readonly Color errorColor = new(1, 0.2f, 0.4f);
    public static readonly Color exceptionColor = new(1, 0.2f, 0.4f);
    /// <summary>
    /// Also the text colour that StyleSheet gives to valueTextClass.
    /// </summary>
    public static readonly Color normalColor = Color.White;
    /// <summary>
    /// Dimmed twice, by a grey of 0.7 and by an alpha of 0.7, so it also depends on the background.
    /// </summary>
    public static readonly Color dimColor = new(0.7f, 0.7f, 0.7f, 0.7f);
}
