using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Room that an object takes up. A solid one stops characters and bodies; a trigger lets them through and tells both
/// sides of the contact. Layer and tag are those of the object.
/// </summary>
public abstract class Collider : Component
{
    private Vector3 center;

    /// <summary>Offset from the object, in its own space.</summary>
    public Vector3 Center
    {
        get => center;
        set => Reshape(ref center, value);
    }

    public bool IsTrigger { get; set; }

    /// <summary>The upright box around it in the world.</summary>
    public Box Bounds
    {
        get
        {
            var shape = Measure(Transform.LocalToWorld);
            return new Box(
                new Vector3(shape.X - shape.ReachX, shape.Bottom, shape.Z - shape.ReachZ),
                new Vector3(shape.X + shape.ReachX, shape.Top, shape.Z + shape.ReachZ)
            );
        }
    }

    /// <summary>The world it is in since it was first switched on.</summary>
    internal PhysicsWorld World { get; private set; } = null!;

    /// <summary>Its place in the physics world while it is switched on.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>Grows each time it is switched on, so that a contact never outlives a time hidden.</summary>
    internal uint Shown { get; set; }

    internal bool IsStale { get; set; }

    /// <summary>Its place in the list of those that move, or -1.</summary>
    internal int MovingPlace { get; set; } = -1;

    /// <summary>Where its middle was in the last physics step.</summary>
    internal Vector3 LastMiddle { get; set; }

    /// <summary>The nearest object from here upwards that a body moves.</summary>
    internal SceneObject? BodyObject
    {
        get
        {
            for (var step = Transform; step != null; step = step.Parent)
            {
                if (step.Object.Body != null)
                    return step.Object;
            }

            return null;
        }
    }

    /// <summary>The distance from a point to the collider, seen from above; 0 inside. It also works while the collider is off.</summary>
    public float GroundDistanceTo(Vector3 point)
    {
        var shape = Measure(Transform.LocalToWorld);
        var outside = Vector2.Max(Vector2.Abs(shape.ToLocal(point.X, point.Z)) - new Vector2(shape.HalfX, shape.HalfZ), Vector2.Zero);
        return Math.Max(0, outside.Length() - shape.Radius);
    }

    internal abstract CollisionShape Measure(in Matrix4x4 place);

    protected internal override void OnEnabled()
    {
        World = Host.Current.Get<PhysicsWorld>();
        World.Add(this);
        Transform.Touched += NoteMove;
    }

    protected internal override void OnDisabled()
    {
        Transform.Touched -= NoteMove;
        World.Remove(this);
    }

    private protected void Reshape<T>(ref T field, T value)
    {
        field = value;
        NoteMove();
    }

    private void NoteMove()
    {
        if (Slot >= 0 && !IsStale)
            World.NoteMove(this);
    }
}
