/*
 * Holds the margins or padding of a box and sums them per axis for the layouts. The implicit
 * conversions let a number, a pair or four values stand where edges are expected.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Distances at the four sides of a box.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    /// <summary>
    /// The first value is for left and right, the second for top and bottom: (8, 4) gives
    /// Horizontal 16 and Vertical 8.
    /// </summary>
    public Edges(float sides, float ends)
        : this(sides, ends, sides, ends) { }

    public float Horizontal => Left + Right;

    public float Vertical => Top + Bottom;

    public Vector2 Sum => new(Horizontal, Vertical);

    /// <summary>
    /// Negated edges passed to UiRect.Inset enlarge the rectangle instead of shrinking it.
    /// </summary>
    public static Edges operator -(Edges edges) => new(-edges.Left, -edges.Top, -edges.Right, -edges.Bottom);

    public static implicit operator Edges(float all) => new(all);

    public static implicit operator Edges((float Sides, float Ends) pair) => new(pair.Sides, pair.Ends);

    public static implicit operator Edges((float Left, float Top, float Right, float Bottom) each) =>
        new(each.Left, each.Top, each.Right, each.Bottom);
}
