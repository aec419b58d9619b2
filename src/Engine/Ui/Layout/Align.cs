namespace Driftrow.Engine.Ui;

/// <summary>Where children stand across the direction of their row or column.</summary>
public enum Align
{
    Start,
    Center,
    End,
    Stretch,
}
