namespace Driftrow.Engine.Ui;

/// <summary>Where the room left over in a row or column goes.</summary>
public enum Justify
{
    Start,
    Center,
    End,
    Between,
    Around,
}
