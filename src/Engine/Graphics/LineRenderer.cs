/*
 * Draws a point list as a chain of rods. SetPoints stores the line, Capture records it in the
 * track after a step, and Draw blends the recorded points, so new points reach the screen through
 * Capture.
 */
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Draws a thin tube through a list of points, for ropes, fishing lines and paths.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly PointHistory track = new();
    private Vector3[] points = [];

    /// <summary>Whether the points are in world space instead of the object's local space.</summary>
    public bool UsesWorldSpace { get; set; } = true;

    public float Width { get; set; } = 0.05f;

    public Material Material { get; set; } = new();

    public override Box LocalBounds
    {
        get
        {
            // World-space points are brought into local space by the inverse matrix; if the matrix
            // has no inverse, the box is returned untransformed.
            var bounds = Box.Around(points);
            return UsesWorldSpace && Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal) ? bounds.Transformed(toLocal) : bounds;
        }
    }

    public Vector3 this[int index] => points[index];

    public void SetPoints(params ReadOnlySpan<Vector3> line)
    {
        if (points.Length != line.Length)
            points = new Vector3[line.Length];
        line.CopyTo(points);
        MarkGeometryChanged();
    }

    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        // Four points give three rods; none or one gives nothing.
        for (var i = 0; i + 1 < track.Count; i++)
        {
            var segment = PrimitiveMeshes.RodBetween(track.At(i, blend), track.At(i + 1, blend), Width / 2);
            // World-space rods skip the pose, which would move them a second time.
            list.Add(PrimitiveMeshes.Rod, Material, UsesWorldSpace ? segment : segment * pose);
        }
    }

    internal override bool Capture()
    {
        track.Capture(points);
        return base.Capture();
    }
}
