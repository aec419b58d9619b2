/*
 * Shares element names between PanelLayout, which assigns them while building the tree, and code
 * that searches for them, such as StatusDisplayer. Both sides must use the same constant for a
 * lookup to succeed.
 */
namespace Norvella.TesterGUI;

/// <summary>The names used to look up the layout's elements.</summary>
public static class UIObjectNames
{
    public const string Background = "background";
    public const string StatusBar = "statusBar";
    public const string ConsolePosSliderName = "ConsolePosSlider";
    public const string ScreenScaleSliderName = "ScreenScaleSlider";
    public const string ToolbarPanelName = "ToolbarPanel";
    public const string CloseButtonName = "CloseButton";
    public const string OutputPanelName = "OutputPanel";
    public const string AppHeaderLabel = "appHeader";
    public const string EventSystemActiveWarning = "EventSystemActive";
}
