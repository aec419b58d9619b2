using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// The collision volume of an object. A solid collider blocks characters and bodies; a trigger lets them through and reports the contact to
/// both sides. Layer and tag are those of the object.
/// </summary>
public abstract class Collider : Component
{
    private Vector3 center;

    /// <summary>The offset from the object, in local space.</summary>
    public Vector3 Center
    {
        get => center;
        set => Reshape(ref center, value);
    }

    public bool IsTrigger { get; set; }

    /// <summary>The axis-aligned bounding box in world space.</summary>
    public Box Bounds
    {
        get
        {
            var shape = ComputeShape(Transform.LocalToWorld);
            return new Box(
                new Vector3(shape.X - shape.ExtentX, shape.Bottom, shape.Z - shape.ExtentZ),
                new Vector3(shape.X + shape.ExtentX, shape.Top, shape.Z + shape.ExtentZ)
            );
        }
    }

    /// <summary>The physics world; set when the collider is first enabled.</summary>
    internal PhysicsWorld World { get; private set; } = null!;

    /// <summary>The collider's index in the physics world's arrays; -1 while it is disabled.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>A new id each time the collider is enabled, so that disabling it always ends its contacts.</summary>
    internal uint ActivationId { get; set; }

    internal bool IsStale { get; set; }

    /// <summary>The index in the physics world's list of moving colliders, or -1.</summary>
    internal int MovingIndex { get; set; } = -1;

    /// <summary>The collider's centre in the previous physics step.</summary>
    internal Vector3 LastCenter { get; set; }

    /// <summary>The nearest object with a body: this one or an ancestor.</summary>
    internal SceneObject? BodyObject
    {
        get
        {
            for (var current = Transform; current != null; current = current.Parent)
            {
                if (current.Object.Body != null)
                    return current.Object;
            }

            return null;
        }
    }

    /// <summary>The distance from a point to the collider, seen from above; 0 inside. It also works while the collider is off.</summary>
    public float GroundDistanceTo(Vector3 point)
    {
        var shape = ComputeShape(Transform.LocalToWorld);
        var outside = Vector2.Max(Vector2.Abs(shape.ToLocal(point.X, point.Z)) - new Vector2(shape.HalfX, shape.HalfZ), Vector2.Zero);
        return Math.Max(0, outside.Length() - shape.Radius);
    }

    internal abstract CollisionShape ComputeShape(in Matrix4x4 localToWorld);

    protected internal override void OnEnabled()
    {
        World = Host.Current.Get<PhysicsWorld>();
        World.Add(this);
        Transform.Invalidated += MarkStale;
    }

    protected internal override void OnDisabled()
    {
        Transform.Invalidated -= MarkStale;
        World.Remove(this);
    }

    private protected void Reshape<T>(ref T field, T value)
    {
        field = value;
        MarkStale();
    }

    private void MarkStale()
    {
        if (Slot >= 0 && !IsStale)
            World.MarkStale(this);
    }
}
