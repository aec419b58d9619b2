namespace Driftrow.Engine.Ui;

/// <summary>The alignment of children on the cross axis of a row or column.</summary>
public enum Align
{
    Start,
    Center,
    End,
    Stretch,
}
