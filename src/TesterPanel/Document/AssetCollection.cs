namespace Norvella.TesterGUI;

/// <summary>The panel's document with the layout and the settings that it is shown with.</summary>
public sealed class AssetCollection
{
    public Canvas? doc;
    public Template? visualTreeAsset;
    public PanelSettings? panelSettings;

    /// <summary>Applies the settings to the document and rebuilds its elements from the layout.</summary>
    public void ApplyCollection()
    {
        if (doc == null)
            return;
        panelSettings?.ApplyTo(doc);
        doc.Clear();
        visualTreeAsset?.Build(doc.Transform);
    }
}
