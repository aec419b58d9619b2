namespace Driftrow.Engine.Ui;

/// <summary>A switch with an optional caption.</summary>
public sealed partial class Toggle : ValueElement<bool>
{
    public bool IsOn
    {
        get => Value;
        set => Value = value;
    }
}
