/*
 * Describes an area by its lower left corner, so Top is the larger y, unlike layout offsets, which
 * count down from the top.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>An area with its lower left corner and size; y grows upwards.</summary>
public readonly record struct UiRect(float X, float Y, float Width, float Height)
{
    public UiRect(Vector2 corner, Vector2 size)
        : this(corner.X, corner.Y, size.X, size.Y) { }

    public Vector2 Corner => new(X, Y);

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + (Width / 2), Y + (Height / 2));

    public float Right => X + Width;

    public float Top => Y + Height;

    /// <summary>
    /// The right and top edges are outside, so areas that share an edge don't both contain a point
    /// on it, and an empty one contains none.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Top;

    /// <summary>
    /// The corner moves by left and bottom; the size stops at 0 when the edges exceed it.
    /// </summary>
    public UiRect Inset(Edges by) => new(X + by.Left, Y + by.Bottom, Math.Max(0, Width - by.Horizontal), Math.Max(0, Height - by.Vertical));

    public UiRect Moved(float x, float y) => this with { X = X + x, Y = Y + y };
}
