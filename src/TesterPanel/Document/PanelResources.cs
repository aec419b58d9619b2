using Driftrow.Engine.Resources;

namespace Norvella.TesterGUI;

/// <summary>The layout and the panel settings that come with the panel.</summary>
public static class PanelResources
{
    public const string LayoutName = "TesterGUI_Layout";
    public const string PanelSettingsName = "TesterGUI_PanelSettings";

    /// <summary>Registers the layout and the settings as resources, unless the app already has resources with these names.</summary>
    public static void Register()
    {
        if (!ResourceStore.Has(LayoutName))
            ResourceStore.Register(LayoutName, new Template(LayoutName, PanelLayout.Build));
        if (!ResourceStore.Has(PanelSettingsName))
            ResourceStore.Register(PanelSettingsName, new PanelSettings { name = PanelSettingsName });
    }
}
