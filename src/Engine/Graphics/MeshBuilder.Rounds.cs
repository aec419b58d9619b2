using System.Numerics;

namespace Driftrow.Engine.Graphics;

// Round solids.
public sealed partial class MeshBuilder
{
    /// <summary>Adds a cylinder, cone or truncated cone with its base centred on a point. A radius of 0 makes a tip.</summary>
    public void Frustum(Vector3 at, float bottomRadius, float topRadius, float height, Color color, int sides = 8, Color? top = null)
    {
        using var placement = At(at);
        Lathe([new Vector2(bottomRadius, 0), new Vector2(topRadius, height)], color, sides);
        if (topRadius > 0)
            Disc(new Vector3(0, height, 0), topRadius, top ?? color, sides);
        if (bottomRadius > 0)
            Disc(Vector3.Zero, bottomRadius, color, sides, faceDown: true);
    }

    /// <summary>Adds a surface of revolution around the y axis from (radius, height) points, listed from bottom to top.</summary>
    public void Lathe(IReadOnlyList<Vector2> outline, Color color, int sides = 8) => Lathe(outline, (_, _) => color, sides);

    /// <param name="outline">The (radius, height) points, from bottom to top.</param>
    /// <param name="paint">Returns a face's colour from its ring index and side index.</param>
    /// <param name="sides">The number of segments around the axis.</param>
    public void Lathe(IReadOnlyList<Vector2> outline, Func<int, int, Color> paint, int sides = 8)
    {
        for (var ring = 0; ring + 1 < outline.Count; ring++)
        {
            var (low, high) = (outline[ring], outline[ring + 1]);
            var slope = Vector2.Normalize(new Vector2(high.Y - low.Y, low.X - high.X));
            for (var side = 0; side < sides; side++)
            {
                var (from, to) = (DirectionOfSide(side, sides), DirectionOfSide(side + 1, sides));
                Point PointAt(Vector3 direction, Vector2 point) =>
                    new((direction * point.X) + new Vector3(0, point.Y, 0), (direction * slope.X) + new Vector3(0, slope.Y, 0));
                Quad(PointAt(from, low), PointAt(to, low), PointAt(to, high), PointAt(from, high), paint(ring, side));
            }
        }
    }

    /// <summary>Adds a horizontal disc.</summary>
    public void Disc(Vector3 center, float radius, Color color, int sides = 8, bool faceDown = false)
    {
        for (var side = 1; side + 1 < sides; side++)
        {
            var first = DirectionOfSide(0, sides) * radius;
            var from = DirectionOfSide(side, sides) * radius;
            var to = DirectionOfSide(side + 1, sides) * radius;
            if (faceDown)
                (from, to) = (to, from);
            Triangle(center + first, center + from, center + to, color);
        }
    }

    /// <summary>Adds an upright disc that faces along the forward axis.</summary>
    public void Dot(Vector3 center, float radius, Color color, int sides = 5)
    {
        using (At(center, new Vector3(90, 0, 0)))
            Disc(Vector3.Zero, radius, color, sides);
    }

    /// <summary>Adds a horizontal torus around a point.</summary>
    /// <param name="paint">Returns a segment's colour from its index, 0 to <paramref name="parts"/> - 1.</param>
    public void Ring(Vector3 center, float radius, float thickness, Func<int, Color> paint, int parts = 16, int sides = 6)
    {
        Point PointAt(int part, int side)
        {
            var outward = DirectionOfSide(part, parts);
            var (up, away) = MathF.SinCos(side * MathF.Tau / sides);
            var normal = (outward * away) + new Vector3(0, up, 0);
            return new Point(center + (outward * radius) + (normal * thickness), normal);
        }

        for (var part = 0; part < parts; part++)
        {
            for (var side = 0; side < sides; side++)
            {
                Quad(PointAt(part, side), PointAt(part + 1, side), PointAt(part + 1, side + 1), PointAt(part, side + 1), paint(part));
            }
        }
    }

    /// <summary>Adds a tube along a path, for tails, horns, trunks and ropes.</summary>
    /// <param name="thickness">Returns the radius at a fraction of the path, from 0 to 1. A radius of 0 at an end makes a tip.</param>
    public void Tube(IReadOnlyList<Vector3> path, Func<float, float> thickness, Color color, int sides = 6)
    {
        var last = path.Count - 1;
        Point PointAt(int step, int side)
        {
            var along = path[Math.Min(step + 1, last)] - path[Math.Max(step - 1, 0)];
            var normal = Vector3.Transform(DirectionOfSide(side, sides), RotationFromUp(along));
            return new Point(path[step] + (normal * thickness(step / (float)last)), normal);
        }

        for (var step = 0; step < last; step++)
        {
            for (var side = 0; side < sides; side++)
            {
                Quad(PointAt(step, side), PointAt(step, side + 1), PointAt(step + 1, side + 1), PointAt(step + 1, side), color);
            }
        }
    }

    /// <summary>Returns the shortest rotation from the y axis to a direction.</summary>
    private static Quaternion RotationFromUp(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        if (direction.Y < -0.9999f)
            return Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        var axis = Vector3.Cross(Vector3.UnitY, direction);
        return Quaternion.Normalize(new Quaternion(axis, 1 + direction.Y));
    }

    private static Vector3 DirectionOfSide(int side, int sides)
    {
        var (x, z) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
        return new Vector3(x, 0, z);
    }
}
