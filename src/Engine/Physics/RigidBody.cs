using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A fully simulated rigid body, shaped by the <see cref="HullCollider"/>s on and below its object. Rigid bodies collide only with each
/// other, not with the upright <see cref="Collider"/>s. The object's origin is the centre of mass. The object's components receive the
/// contact callbacks, with the two bodies as the sides of the contact.
/// </summary>
public sealed partial class RigidBody : Component
{
    /// <summary>A kinematic body follows its transform and pushes or carries the dynamic ones.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            AngularVelocity = Vector3.Zero;
            Velocity = Vector3.Zero;
            Invalidate();
        }
    }

    /// <summary>Velocity in units per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Angular velocity about the world's axes, in radians per second.</summary>
    public Vector3 AngularVelocity { get; set; }

    public float Mass
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>The higher friction of two bodies applies to their contact.</summary>
    public float Friction
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>Keeps a fast body from passing through thin ones.</summary>
    public bool UsesContinuousCollision { get; set; }

    /// <summary>Applies an impulse at the centre of mass.</summary>
    public void Push(Vector3 impulse) => Velocity += impulse / Mass;

    /// <summary>Resumes the simulation of a body that has come to rest.</summary>
    public void Wake() => simulated?.SetActivationState(true);

    protected internal override void OnEnabled() => Host.Current.Get<RigidBodyWorld>().Add(this);

    protected internal override void OnDisabled() => Host.Current.Get<RigidBodyWorld>().Remove(this);

    private void Change(ref float setting, float value)
    {
        setting = value;
        Invalidate();
    }
}
