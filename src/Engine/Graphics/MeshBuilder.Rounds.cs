using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Round solids.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>A cylinder, cone or anything between, standing on a point; a radius of 0 makes a tip.</summary>
    public void Frustum(Vector3 at, float bottomRadius, float topRadius, float height, Color color, int sides = 8, Color? top = null)
    {
        using var place = At(at);
        Lathe([new Vector2(bottomRadius, 0), new Vector2(topRadius, height)], color, sides);
        if (topRadius > 0)
            Disc(new Vector3(0, height, 0), topRadius, top ?? color, sides);
        if (bottomRadius > 0)
            Disc(Vector3.Zero, bottomRadius, color, sides, faceDown: true);
    }

    /// <summary>The skin that a line of (radius, height) points, read upwards, leaves when it turns about the vertical axis.</summary>
    public void Lathe(IReadOnlyList<Vector2> outline, Color color, int sides = 8) => Lathe(outline, (_, _) => color, sides);

    /// <param name="outline">The points (radius, height), read upwards.</param>
    /// <param name="paint">Answers the colour of a face by its ring and its side.</param>
    /// <param name="sides">How many flat sides go round.</param>
    public void Lathe(IReadOnlyList<Vector2> outline, Func<int, int, Color> paint, int sides = 8)
    {
        for (var ring = 0; ring + 1 < outline.Count; ring++)
        {
            var (low, high) = (outline[ring], outline[ring + 1]);
            var slope = Vector2.Normalize(new Vector2(high.Y - low.Y, low.X - high.X));
            for (var side = 0; side < sides; side++)
            {
                var (from, to) = (Around(side, sides), Around(side + 1, sides));
                Point On(Vector3 direction, Vector2 point) =>
                    new((direction * point.X) + new Vector3(0, point.Y, 0), (direction * slope.X) + new Vector3(0, slope.Y, 0));
                Quad(On(from, low), On(to, low), On(to, high), On(from, high), paint(ring, side));
            }
        }
    }

    /// <summary>A flat round face.</summary>
    public void Disc(Vector3 center, float radius, Color color, int sides = 8, bool faceDown = false)
    {
        for (var side = 1; side + 1 < sides; side++)
        {
            var first = Around(0, sides) * radius;
            var from = Around(side, sides) * radius;
            var to = Around(side + 1, sides) * radius;
            if (faceDown)
                (from, to) = (to, from);
            Triangle(center + first, center + from, center + to, color);
        }
    }

    /// <summary>A round mark on something upright, seen from its front along the forward axis.</summary>
    public void Dot(Vector3 center, float radius, Color color, int sides = 5)
    {
        using (At(center, new Vector3(90, 0, 0)))
            Disc(Vector3.Zero, radius, color, sides);
    }

    /// <summary>A ring lying flat around a point.</summary>
    /// <param name="paint">Answers the colour by the part of the ring, from 0 to <paramref name="parts"/> - 1.</param>
    public void Ring(Vector3 center, float radius, float thickness, Func<int, Color> paint, int parts = 16, int sides = 6)
    {
        Point On(int part, int side)
        {
            var outward = Around(part, parts);
            var (up, away) = MathF.SinCos(side * MathF.Tau / sides);
            var normal = (outward * away) + new Vector3(0, up, 0);
            return new Point(center + (outward * radius) + (normal * thickness), normal);
        }

        for (var part = 0; part < parts; part++)
        {
            for (var side = 0; side < sides; side++)
            {
                Quad(On(part, side), On(part + 1, side), On(part + 1, side + 1), On(part, side + 1), paint(part));
            }
        }
    }

    /// <summary>A tube along a line of points; tails, horns, trunks and ropes.</summary>
    /// <param name="thickness">The radius at a way from 0 to 1 along the line; 0 at an end makes a tip.</param>
    public void Tube(IReadOnlyList<Vector3> path, Func<float, float> thickness, Color color, int sides = 6)
    {
        var last = path.Count - 1;
        Point On(int step, int side)
        {
            var along = path[Math.Min(step + 1, last)] - path[Math.Max(step - 1, 0)];
            var normal = Vector3.Transform(Around(side, sides), UpTo(along));
            return new Point(path[step] + (normal * thickness(step / (float)last)), normal);
        }

        for (var step = 0; step < last; step++)
        {
            for (var side = 0; side < sides; side++)
            {
                Quad(On(step, side), On(step, side + 1), On(step + 1, side + 1), On(step + 1, side), color);
            }
        }
    }

    /// <summary>The shortest turn that takes the vertical axis to a direction.</summary>
    private static Quaternion UpTo(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        if (direction.Y < -0.9999f)
            return Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        var axis = Vector3.Cross(Vector3.UnitY, direction);
        return Quaternion.Normalize(new Quaternion(axis, 1 + direction.Y));
    }

    private static Vector3 Around(int side, int sides)
    {
        var (x, z) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
        return new Vector3(x, 0, z);
    }
}
