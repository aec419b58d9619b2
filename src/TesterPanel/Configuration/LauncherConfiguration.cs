namespace Norvella.TesterGUI;

public sealed class LauncherConfiguration
{
    /// <summary>The corners that one drag must visit, in order, to open the panel.</summary>
    public List<ScreenCorner>? sequence =
    [
        ScreenCorner.TopLeft,
        ScreenCorner.TopRight,
        ScreenCorner.BottomRight,
        ScreenCorner.BottomLeft,
        ScreenCorner.TopLeft,
    ];

    /// <summary>The size of a corner as a fraction of the screen's width and height.</summary>
    public float cornerSize = 0.2f;

    public bool allowClosingWithBack = true;
}
