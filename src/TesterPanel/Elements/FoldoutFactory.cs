namespace Norvella.TesterGUI.Elements;

/// <summary>The factory passed to a page. Its content is the page's collapsible section.</summary>
public sealed class FoldoutFactory : ElementFactory
{
    public FoldoutFactory(ITesterGUIFoldout source)
        : base(source.Name) => Content = GetToolFoldout(source.Name);
}
