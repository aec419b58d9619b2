/*
 * Holds the display defaults as plain mutable fields, with both file names taken from
 * PanelResources.
 */
namespace Norvella.TesterGUI;

public sealed class DisplayConfiguration
{
    public float sortingOrder = 100;
    public string panelSettingsFileName = PanelResources.PanelSettingsName;
    public string uxmlFileName = PanelResources.LayoutName;
    public bool showAutoScrollOnMain = true;
    public float backgroundOpacity = 0.7f;
}
