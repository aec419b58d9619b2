using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Whatever can be seen in the world. It is known to the display while it is switched on.</summary>
public abstract class Renderer : Component
{
    /// <summary>Steps without a move after which a thing counts as standing.</summary>
    private const int StepsToRest = 15;

    private PoseTrack poses;
    private int stillFor;
    private bool hasNewShape;

    public bool CastsShadow { get; set; } = true;

    /// <summary>The box around it in the world.</summary>
    public Box Bounds => LocalBounds.Transformed(Transform.LocalToWorld);

    /// <summary>The box around it, as seen from its own object.</summary>
    public abstract Box LocalBounds { get; }

    /// <summary>Whether it has not moved for a while; the shadows of such things are kept.</summary>
    public bool IsAtRest => stillFor >= StepsToRest;

    /// <summary>Centre and radius of the sphere around it after the last step; the display leaves out what is out of view.</summary>
    public Vector4 Sphere { get; private set; }

    /// <summary>The same sphere in the middle of a step.</summary>
    public Vector4 SphereNow => LocalBounds.SphereIn(Transform.LocalToWorld);

    /// <summary>Hands over what is to be seen between two steps.</summary>
    /// <param name="list">Takes the meshes.</param>
    /// <param name="pose">The object's blended pose.</param>
    /// <param name="blend">How far the display is between the last two steps.</param>
    public abstract void Draw(DrawList list, in Matrix4x4 pose, float blend);

    public Matrix4x4 PoseAt(float blend) => poses.At(blend);

    /// <summary>Hands over what is to be seen as of now, in the middle of a step; for stills of things just made.</summary>
    public void DrawNow(DrawList list)
    {
        if (!poses.IsKnown)
            Capture();
        Draw(list, Transform.LocalToWorld, 1);
    }

    /// <summary>Notes where it stands after a step; true when it came to rest or began to move.</summary>
    internal virtual bool Capture()
    {
        if (!poses.Capture(Transform) && !hasNewShape)
            return ++stillFor == StepsToRest;
        var wasAtRest = IsAtRest;
        stillFor = 0;
        hasNewShape = false;
        Sphere = LocalBounds.SphereIn(poses.Current);
        return wasAtRest;
    }

    protected internal override void OnEnabled()
    {
        poses.Restart();
        stillFor = 0;
        RenderScene.Current.Add(this);
    }

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);

    /// <summary>To be called when the shape changed, so that shadows and culling follow.</summary>
    protected void NoteNewShape() => hasNewShape = true;
}
