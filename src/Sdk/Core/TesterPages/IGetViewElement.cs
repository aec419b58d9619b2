using Driftrow.Engine.Ui;

namespace Norvella.TesterGUI;

public interface IGetViewElement
{
    UiElement GetViewElement();
}
