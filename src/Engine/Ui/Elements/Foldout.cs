namespace Driftrow.Engine.Ui;

/// <summary>A titled section that opens and closes. The value tells whether it is open; what is put in goes to its inside.</summary>
public sealed partial class Foldout : ValueElement<bool>
{
    public bool IsOpen
    {
        get => Value;
        set => Value = value;
    }
}
