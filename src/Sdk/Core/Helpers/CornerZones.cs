using System.Numerics;

namespace Norvella;

/// <summary>The four corner areas of the screen that hidden gestures use. Coordinates are in pixels from the bottom left.</summary>
public readonly struct CornerZones
{
    // The inner corner of each area.
    private readonly Vector2 vTopLeft;
    private readonly Vector2 vBottomLeft;
    private readonly Vector2 vTopRight;
    private readonly Vector2 vBottomRight;

    /// <param name="screenSize">The screen's size in pixels.</param>
    /// <param name="cornerSize">The size of an area as a fraction of the screen's width and height.</param>
    public CornerZones(Vector2 screenSize, float cornerSize)
    {
        var near = screenSize * cornerSize;
        var far = screenSize - near;
        vTopLeft = new Vector2(near.X, far.Y);
        vTopRight = far;
        vBottomLeft = near;
        vBottomRight = new Vector2(far.X, near.Y);
    }

    /// <summary>Returns the corner area that contains a point, edges included.</summary>
    public ScreenCorner GetCorner(Vector2 point)
    {
        if (point.X <= vTopLeft.X && point.Y >= vTopLeft.Y)
            return ScreenCorner.TopLeft;
        if (point.X <= vBottomLeft.X && point.Y <= vBottomLeft.Y)
            return ScreenCorner.BottomLeft;
        if (point.X >= vTopRight.X && point.Y >= vTopRight.Y)
            return ScreenCorner.TopRight;
        return point.X >= vBottomRight.X && point.Y <= vBottomRight.Y ? ScreenCorner.BottomRight : ScreenCorner.None;
    }
}
