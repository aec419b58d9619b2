namespace Norvella.TesterGUI;

/// <summary>A page of the tester panel. The panel creates an instance of each implementing class.</summary>
public interface ITesterGUIFoldout
{
    /// <summary>The page's title. It is also the key for the remembered open page and for the visibility configuration.</summary>
    string Name { get; }

    void FillContent(IElementFactory factory);
}
