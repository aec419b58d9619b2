namespace Norvella.TesterGUI;

/// <summary>Draws one kind of component in the inspector; see <see cref="ComponentFoldoutAttribute"/>.</summary>
public interface IComponentFoldout
{
    void FillComponent(IElementFactory factory, Component component);
}
