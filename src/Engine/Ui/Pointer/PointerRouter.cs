namespace Driftrow.Engine.Ui;

/// <summary>Carries the pointer to what lies under it.</summary>
internal sealed class PointerRouter
{
    public bool IsOverInterface { get; private set; }
}
