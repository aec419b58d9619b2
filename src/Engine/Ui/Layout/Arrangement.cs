namespace Driftrow.Engine.Ui;

/// <summary>How an element places its children.</summary>
public enum Arrangement
{
    /// <summary>Each child by its own anchors.</summary>
    Free,
    Row,
    Column,
    Grid,
}

/// <summary>Where children stand across the direction of their row or column.</summary>
public enum Align
{
    Start,
    Center,
    End,
    Stretch,
}

/// <summary>Where the room left over in a row or column goes.</summary>
public enum Spread
{
    Start,
    Center,
    End,
    Between,
    Around,
}
