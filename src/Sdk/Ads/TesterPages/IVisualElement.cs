using Driftrow.Engine.Ui;

namespace Norvella.TesterGUI.Advertisements;

/// <summary>A part of a tester page.</summary>
public interface IVisualElement
{
    UiElement GetVisualElement();
}
