namespace Driftrow.Engine.Ui;

/// <summary>Where a partly shown picture begins.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Round the middle, clockwise from the top.</summary>
    Around,
}
