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
