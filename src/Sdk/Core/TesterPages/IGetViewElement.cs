using UiElement = Driftrow.Engine.Component;

namespace Norvella.TesterGUI;

public interface IGetViewElement
{
    UiElement GetViewElement();
}
