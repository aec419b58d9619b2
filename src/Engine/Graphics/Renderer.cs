using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// The base class of components that are drawn in the world. It is registered with the <see cref="RenderScene"/> while enabled.
/// </summary>
public abstract class Renderer : Component
{
    /// <summary>The number of steps without movement after which a renderer is at rest.</summary>
    private const int StepsToRest = 15;

    private PoseHistory poses;
    private int stillSteps;
    private bool geometryChanged;

    public bool CastsShadow { get; set; } = true;

    /// <summary>The bounding box in world space.</summary>
    public Box Bounds => LocalBounds.Transformed(Transform.LocalToWorld);

    /// <summary>The bounding box in local space.</summary>
    public abstract Box LocalBounds { get; }

    /// <summary>Whether the renderer has not moved for a while. The shadows of renderers at rest are cached.</summary>
    public bool IsAtRest => stillSteps >= StepsToRest;

    /// <summary>The bounding sphere (centre and radius) after the last step, used for culling.</summary>
    public Vector4 BoundingSphere { get; private set; }

    /// <summary>The bounding sphere computed from the current transform, for use during a step.</summary>
    public Vector4 CurrentBoundingSphere => LocalBounds.BoundingSphere(Transform.LocalToWorld);

    /// <summary>Adds this renderer's meshes to a draw list.</summary>
    /// <param name="list">The list to add to.</param>
    /// <param name="pose">The object's interpolated world matrix.</param>
    /// <param name="blend">The interpolation factor between the last two steps, from 0 to 1.</param>
    public abstract void Draw(DrawList list, in Matrix4x4 pose, float blend);

    public Matrix4x4 PoseAt(float blend) => poses.At(blend);

    /// <summary>
    /// Adds the meshes with the current transform, without interpolation; for rendering an object in the step that created it.
    /// </summary>
    public void DrawNow(DrawList list)
    {
        if (!poses.HasPose)
            Capture();
        Draw(list, Transform.LocalToWorld, 1);
    }

    /// <summary>Records the pose after a step. Returns true if the renderer came to rest or started moving.</summary>
    internal virtual bool Capture()
    {
        if (!poses.Capture(Transform) && !geometryChanged)
            return ++stillSteps == StepsToRest;
        var wasAtRest = IsAtRest;
        stillSteps = 0;
        geometryChanged = false;
        BoundingSphere = LocalBounds.BoundingSphere(poses.Current);
        return wasAtRest;
    }

    protected internal override void OnEnabled()
    {
        poses.Restart();
        stillSteps = 0;
        RenderScene.Current.Add(this);
    }

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);

    /// <summary>Marks the geometry as changed, so that the bounding sphere and cached shadows are updated.</summary>
    protected void MarkGeometryChanged() => geometryChanged = true;
}
