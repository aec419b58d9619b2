namespace Norvella.TesterGUI;

public interface IBoolStatusDisplay : IGetViewElement
{
    bool Value { get; set; }
}
