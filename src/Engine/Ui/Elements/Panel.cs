namespace Driftrow.Engine.Ui;

/// <summary>A container that blocks pointer input to everything behind it.</summary>
public sealed class Panel : UiElement
{
    public Panel() => CatchesPointer = true;
}
