using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Single faces. A face is visible from the side on which its vertices run clockwise.</summary>
public sealed partial class MeshBuilder
{
    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        var p = Place(a);
        var q = Place(b);
        var r = Place(c);
        if (isMirrored)
            (q, r) = (r, q);
        var normal = Vector3.Cross(q - p, r - p);
        if (normal.LengthSquared() < 1e-12f)
            return;
        normal = Vector3.Normalize(normal);
        Corner(p, normal, color);
        Corner(q, normal, color);
        Corner(r, normal, color);
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        Triangle(a, b, c, color);
        Triangle(a, c, d, color);
    }

    /// <summary>Adds a double-sided quad with a slightly darker back, for cloth, leaves and paper.</summary>
    public void Cloth(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        Quad(a, b, c, d, color);
        Quad(d, c, b, a, color.Shade(0.88f));
    }

    /// <summary>Adds a triangle with per-vertex normals, for round solids.</summary>
    private void Triangle(Point a, Point b, Point c, Color color)
    {
        if (!Smooth)
        {
            Triangle(a.Position, b.Position, c.Position, color);
            return;
        }

        if (isMirrored)
            (b, c) = (c, b);
        var p = Place(a.Position);
        var q = Place(b.Position);
        var r = Place(c.Position);
        if (Vector3.Cross(q - p, r - p).LengthSquared() < 1e-12f)
            return;
        Corner(p, Turn(a.Normal), color);
        Corner(q, Turn(b.Normal), color);
        Corner(r, Turn(c.Normal), color);
    }

    private void Quad(Point a, Point b, Point c, Point d, Color color)
    {
        Triangle(a, b, c, color);
        Triangle(a, c, d, color);
    }

    /// <summary>Adds a face of a convex solid, wound so that it is visible from outside.</summary>
    private void FaceAwayFrom(Vector3 inside, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        var pointsIn = Vector3.Dot(Vector3.Cross(b - a, c - a), a - inside) < 0;
        if (pointsIn)
            Quad(a, d, c, b, color);
        else
            Quad(a, b, c, d, color);
    }

    private void Corner(Vector3 position, Vector3 normal, Color color)
    {
        positions.Add(position);
        normals.Add(normal);
        colors.Add(color.Packed);
        traits.Add(new Vector2(Sway * MathF.Max(0, position.Y - SwayFrom), Gloss));
        if (TextureMapping != null)
            SetTexCoord(TextureMapping(position));
    }

    private Vector3 Place(Vector3 point) => Vector3.Transform(point, frame);

    private Vector3 Turn(Vector3 normal) => Vector3.Normalize(Vector3.TransformNormal(normal, normalFrame));

    private readonly record struct Point(Vector3 Position, Vector3 Normal);
}
