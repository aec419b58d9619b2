namespace Norvella.TesterGUI;

/// <summary>A page of the tester panel. The panel makes one of each class that implements it.</summary>
public interface ITesterGUIFoldout
{
    /// <summary>The title; the panel also stores the open page, and configures what is shown, by it.</summary>
    string Name { get; }

    void FillContent(IElementFactory factory);
}
