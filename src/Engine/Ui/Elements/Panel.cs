namespace Driftrow.Engine.Ui;

/// <summary>A plate that holds others and lets no press through.</summary>
public sealed class Panel : UiElement
{
    public Panel() => CatchesPointer = true;
}
