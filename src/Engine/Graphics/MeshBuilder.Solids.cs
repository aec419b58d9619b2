using System.Numerics;

namespace Driftrow.Engine.Graphics;

// Solids with straight edges.
public sealed partial class MeshBuilder
{
    private const float BevelBrightness = 1.07f;

    private static readonly float[] bothSides = [-1, 1];

    /// <summary>Adds a box with bevelled edges, its base centred on a point (44 triangles, 12 without a bevel).</summary>
    public void Box(Vector3 at, Vector3 size, Color color, float bevel = 0.05f)
    {
        var half = size / 2;
        var center = at + new Vector3(0, half.Y, 0);
        bevel = MathF.Min(bevel, 0.98f * MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        for (var axis = 0; axis < 3; axis++)
        {
            foreach (var side in bothSides)
                BoxFace(center, half, bevel, axis, side, color);
        }

        if (bevel <= 0)
            return;
        foreach (var x in bothSides)
        {
            foreach (var y in bothSides)
            {
                foreach (var z in bothSides)
                    BoxCorner(center, half, bevel, new Vector3(x, y, z), color.Shade(BevelBrightness));
            }
        }
    }

    /// <summary>
    /// Adds a box without a bottom and with only its top edges bevelled, its base centred on a point (18 triangles). For objects that rest
    /// on a surface and are seen from above.
    /// </summary>
    public void Slab(Vector3 at, Vector3 size, Color color, float bevel = 0.05f)
    {
        bevel = MathF.Min(bevel, 0.49f * MathF.Min(size.X, MathF.Min(2 * size.Y, size.Z)));
        var half = size / 2;
        var center = at + new Vector3(0, half.Y, 0);
        var bottom = Rectangle(at, half.X, half.Z);
        var shoulder = Rectangle(at + new Vector3(0, size.Y - bevel, 0), half.X, half.Z);
        var top = Rectangle(at + new Vector3(0, size.Y, 0), half.X - bevel, half.Z - bevel);
        for (var i = 0; i < 4; i++)
        {
            var next = (i + 1) % 4;
            FaceAwayFrom(center, bottom[i], bottom[next], shoulder[next], shoulder[i], color);
            FaceAwayFrom(center, shoulder[i], shoulder[next], top[next], top[i], color.Shade(BevelBrightness));
        }

        FaceAwayFrom(center, top[0], top[1], top[2], top[3], color);
    }

    /// <summary>Adds one face of a box and the bevels to two of its neighbours; six calls cover all twelve edges.</summary>
    private void BoxFace(Vector3 center, Vector3 half, float bevel, int axis, float side, Color color)
    {
        var next = (axis + 1) % 3;
        var last = (axis + 2) % 3;
        Vector3 At(int face, float alongNext, float alongLast)
        {
            var sign = Vector3.Zero;
            sign[axis] = side;
            sign[next] = alongNext;
            sign[last] = alongLast;
            return center + (sign * Inset(half, bevel, face));
        }

        FaceAwayFrom(center, At(axis, -1, -1), At(axis, 1, -1), At(axis, 1, 1), At(axis, -1, 1), color);
        if (bevel <= 0)
            return;
        foreach (var edge in bothSides)
        {
            FaceAwayFrom(
                center,
                At(axis, edge, -1),
                At(axis, edge, 1),
                At(next, edge, 1),
                At(next, edge, -1),
                color.Shade(BevelBrightness)
            );
        }
    }

    private void BoxCorner(Vector3 center, Vector3 half, float bevel, Vector3 signs, Color color)
    {
        var a = signs * Inset(half, bevel, 0);
        var b = signs * Inset(half, bevel, 1);
        var c = signs * Inset(half, bevel, 2);
        if (signs.X * signs.Y * signs.Z < 0)
            (b, c) = (c, b);
        Triangle(center + a, center + b, center + c, color);
    }

    /// <summary>Returns a face's corner: at full extent along the face's axis, inset by the bevel along the other two.</summary>
    private static Vector3 Inset(Vector3 half, float bevel, int face)
    {
        var corner = half - new Vector3(bevel);
        corner[face] = half[face];
        return corner;
    }

    private static Vector3[] Rectangle(Vector3 center, float x, float z) =>
        [center + new Vector3(-x, 0, -z), center + new Vector3(-x, 0, z), center + new Vector3(x, 0, z), center + new Vector3(x, 0, -z)];
}
