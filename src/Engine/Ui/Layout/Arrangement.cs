namespace Driftrow.Engine.Ui;

/// <summary>How an element places its children.</summary>
public enum Arrangement
{
    /// <summary>Each child is positioned by its own anchors.</summary>
    Free,
    Row,
    Column,
    Grid,
}
