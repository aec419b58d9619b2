namespace Norvella.TesterGUI;

/// <summary>When a page builds its content.</summary>
public enum FillContentMoment
{
    OnFoldoutFirstExpanded = 0,
    OnTesterGUIOpened = 1,
}
