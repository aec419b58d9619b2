namespace Norvella.TesterGUI;

/// <summary>The panel's document with the layout and the settings that it is shown with.</summary>
public sealed class AssetCollection
{
    public Canvas? doc;
    public Template? visualTreeAsset;
    public PanelSettings? panelSettings;

    /// <summary>Gives the document its settings and a fresh tree of the layout.</summary>
    public void ApplyCollection()
    {
        if (doc == null)
            return;
        panelSettings?.ApplyTo(doc);
        doc.Clear();
        visualTreeAsset?.Build(doc.Transform);
    }
}
