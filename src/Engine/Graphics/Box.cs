/*
 * Holds a box as two opposite corners and derives others from it: Around builds one from points,
 * Including merges two, and Transformed gives the bounds that BoundingSphere wraps in a sphere.
 */
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public static Box Around(IEnumerable<Vector3> points)
    {
        // Inverted extremes let the first point set both corners; without points they are
        // discarded for a zero box at the origin.
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        var any = false;
        foreach (var point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
            any = true;
        }

        return any ? new Box(min, max) : default;
    }

    /// <summary>
    /// A default box counts as a point at the origin, so including one stretches the result to
    /// there.
    /// </summary>
    public Box Including(Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Returns the axis-aligned bounds of this box after a transformation.</summary>
    public Box Transformed(in Matrix4x4 matrix)
    {
        var center = Vector3.Transform(Center, matrix);
        var half = Size / 2;
        // Absolute values sum each axis's reach without visiting eight corners: half sizes (1, 1,
        // 0) turned 45 degrees about Z reach 1.41 along X and Y.
        var extents = new Vector3(
            (MathF.Abs(matrix.M11) * half.X) + (MathF.Abs(matrix.M21) * half.Y) + (MathF.Abs(matrix.M31) * half.Z),
            (MathF.Abs(matrix.M12) * half.X) + (MathF.Abs(matrix.M22) * half.Y) + (MathF.Abs(matrix.M32) * half.Z),
            (MathF.Abs(matrix.M13) * half.X) + (MathF.Abs(matrix.M23) * half.Y) + (MathF.Abs(matrix.M33) * half.Z)
        );
        return new Box(center - extents, center + extents);
    }

    /// <summary>Centre and radius of a sphere around the transformed box.</summary>
    public Vector4 BoundingSphere(in Matrix4x4 matrix)
    {
        var box = Transformed(matrix);
        // Half the diagonal reaches the corners: size (2, 4, 4) has length 6, so the radius is 3.
        return new Vector4(box.Center, box.Size.Length() / 2);
    }
}
