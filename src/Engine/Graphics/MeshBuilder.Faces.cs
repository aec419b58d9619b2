/*
 * Turns triangles into vertices, with quads and cloth split into triangles first. Corners go
 * through the builder's current transform, then AddVertex appends them with the sway, emission and
 * texture mapping set at that moment. Triangles share no vertices, so each can have its own colour
 * and normals.
 */
using System.Numerics;

namespace Driftrow.Engine.Graphics;

// Single faces. A face is visible from the side on which its vertices run clockwise.
public sealed partial class MeshBuilder
{
    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        var p = TransformPoint(a);
        var q = TransformPoint(b);
        var r = TransformPoint(c);
        if (isMirrored)
            (q, r) = (r, q);
        var normal = Vector3.Cross(q - p, r - p);
        // The cross product's length is twice the area. Collapsed triangles, such as half of each
        // quad at a cone's tip, have no direction to normalise and are dropped.
        if (normal.LengthSquared() < 1e-12f)
            return;
        normal = Vector3.Normalize(normal);
        AddVertex(p, normal, color);
        AddVertex(q, normal, color);
        AddVertex(r, normal, color);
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
        // Flat shading must branch off before the swap below, because the other overload swaps
        // mirrored corners itself.
        if (!Smooth)
        {
            Triangle(a.Position, b.Position, c.Position, color);
            return;
        }

        if (isMirrored)
            (b, c) = (c, b);
        var p = TransformPoint(a.Position);
        var q = TransformPoint(b.Position);
        var r = TransformPoint(c.Position);
        if (Vector3.Cross(q - p, r - p).LengthSquared() < 1e-12f)
            return;
        AddVertex(p, TransformNormal(a.Normal), color);
        AddVertex(q, TransformNormal(b.Normal), color);
        AddVertex(r, TransformNormal(c.Normal), color);
    }

    private void Quad(Point a, Point b, Point c, Point d, Color color)
    {
        Triangle(a, b, c, color);
        Triangle(a, c, d, color);
    }

    /// <summary>Adds a face of a convex solid, wound so that it is visible from outside.</summary>
    private void FaceAwayFrom(Vector3 inside, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        // With inside at the origin, a (0, 1, 0), b (1, 1, 0) and c (1, 1, 1) give the normal (0,
        // -1, 0) and a dot product of -1, so the order is reversed.
        var pointsIn = Vector3.Dot(Vector3.Cross(b - a, c - a), a - inside) < 0;
        if (pointsIn)
            Quad(a, d, c, b, color);
        else
            Quad(a, b, c, d, color);
    }

    private void AddVertex(Vector3 position, Vector3 normal, Color color)
    {
        positions.Add(position);
        normals.Add(normal);
        colors.Add(color.Packed);
        // Sway grows with transformed height and is zero below SwayFrom: a Sway of 0.5 from height
        // 1 gives 1 at height 3.
        swayAndEmission.Add(new Vector2(Sway * MathF.Max(0, position.Y - SwayFrom), Emission));
        if (TextureMapping != null)
            SetTexCoord(TextureMapping(position));
    }

    private Vector3 TransformPoint(Vector3 point) => Vector3.Transform(point, transform);

    /// <summary>
    /// Normalised afterwards because callers pass normals of any length, such as a ball's direction
    /// divided by its radii.
    /// </summary>
    private Vector3 TransformNormal(Vector3 normal) => Vector3.Normalize(Vector3.TransformNormal(normal, normalTransform));

    private readonly record struct Point(Vector3 Position, Vector3 Normal);
}
