namespace Driftrow.Engine.Ui;

/// <summary>The side from which a partly filled image is filled.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>A radial fill, clockwise from the top.</summary>
    Around,
}
