namespace Norvella.TesterGUI.Elements;

/// <summary>The factory that a page is handed: its content is the page's collapsible section.</summary>
public sealed class FoldoutFactory : ElementFactory
{
    public FoldoutFactory(ITesterGUIFoldout source)
        : base(source.Name) => Content = GetToolFoldout(source.Name);
}
