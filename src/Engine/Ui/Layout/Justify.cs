namespace Driftrow.Engine.Ui;

/// <summary>How the spare space along a row or column is distributed.</summary>
public enum Justify
{
    Start,
    Center,
    End,
    Between,
    Around,
}
