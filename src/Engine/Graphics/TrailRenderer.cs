/*
 * Keeps a timed list of world positions and turns it into a flat ribbon mesh. OnLateFrame drops
 * expired points and appends the current position, so the list stays ordered from oldest to
 * newest. Draw depends on that order: it starts at the interpolated pose and walks back to the
 * oldest point.
 */
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Draws a horizontal, tapering ribbon behind a moving object, such as a wake or the sweep of a net.</summary>
public sealed class TrailRenderer : Renderer
{
    private const float MinPointDistance = 0.15f;

    private readonly List<(Vector3 Place, double Born)> points = [];

    public TrailRenderer() => CastsShadow = false;

    /// <summary>Seconds until a piece of the ribbon is gone.</summary>
    public float Time { get; set; } = 1;

    public float Width { get; set; } = 0.4f;

    /// <summary>Whether moving adds to the ribbon.</summary>
    public bool IsEmitting { get; set; } = true;

    public Material Material { get; set; } = new() { IsUnlit = true, IsTransparent = true };

    public override Box LocalBounds
    {
        get
        {
            // Points are in world space, so the box is moved into local space, which Bounds
            // transforms back. Including the object's own position keeps the box valid without
            // points.
            var bounds = Box.Around(points.Select(m => m.Place).Append(Transform.Position));
            return Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal) ? bounds.Transformed(toLocal) : bounds;
        }
    }

    public void Clear() => points.Clear();

    /// <summary>Builds a new mesh every frame, which is cheap because trails are few and short.</summary>
    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        if (points.Count < 2)
            return;
        var ribbon = new MeshBuilder();
        var position = pose.Translation;
        var color = Color.White;
        var side = SideOf(points[^1].Place, position) * (Width / 2);
        for (var i = points.Count - 1; i >= 0; i--)
        {
            var (next, born) = points[i];
            // Falls from 1 to 0 with age: with Time 1, a point 0.25 s old gives 0.75, so a 0.4
            // wide ribbon has half-width 0.15 there.
            var remainingLife = 1 - Math.Clamp((float)(Clock.Time - born) / Time, 0, 1);
            var nextSide = SideOf(points[Math.Max(i - 1, 0)].Place, position) * (Width / 2 * remainingLife);
            ribbon.Quad(next - nextSide, position - side, position + side, next + nextSide, color);
            // The next quad starts on this one's far edge, which leaves no gaps.
            position = next;
            side = nextSide;
            color = Color.White.WithAlpha(remainingLife);
        }

        list.AddTemporary(ribbon.Build(), Material);
    }

    private static Vector3 SideOf(Vector3 from, Vector3 to)
    {
        var along = to - from;
        return along.LengthSquared() < 1e-8f ? Vector3.Zero : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along));
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        points.Clear();
    }

    protected internal override void OnLateFrame()
    {
        points.RemoveAll(m => Clock.Time - m.Born > Time);
        var here = Transform.Position;
        if (IsEmitting && (points.Count == 0 || Vector3.Distance(points[^1].Place, here) > MinPointDistance))
            points.Add((here, Clock.Time));
        // Ageing alone changes the ribbon, so the bounding sphere must be recomputed even when the
        // object stands still.
        if (points.Count > 0)
            MarkGeometryChanged();
    }
}
