using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A simple physics body for thrown objects with a solid collider: it flies, bounces, slides and comes to rest. A kinematic body is moved
/// only by code, and its colliders count as moving.
/// </summary>
public sealed partial class FreeBody : Component
{
    private readonly List<Collider> touching = [];

    public bool IsKinematic { get; set; }

    /// <summary>Velocity in units per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Angular velocity: the rotation axis, scaled to radians per second.</summary>
    public Vector3 AngularVelocity { get; set; }

    public float Mass { get; set; } = 1;

    /// <summary>Downward acceleration in units per second squared.</summary>
    public float Gravity { get; set; } = 9.81f;

    /// <summary>The coefficient of ground friction; 0 is frictionless.</summary>
    public float Friction { get; set; } = 0.6f;

    /// <summary>The fraction of its speed that the body keeps in a bounce, from 0 to 1.</summary>
    public float Bounce { get; set; } = 0.3f;

    /// <summary>Whether the body is at rest. It wakes when it is pushed or moved, or when its ground is removed.</summary>
    public bool IsResting { get; private set; }

    /// <summary>The solid colliders that the body touched in the last physics step.</summary>
    public IReadOnlyList<Collider> Touching => touching;

    /// <summary>Applies an impulse, changing the velocity by impulse / mass.</summary>
    public void Push(Vector3 impulse)
    {
        Velocity += impulse / MathF.Max(Mass, 0.001f);
        Wake();
    }

    public void Wake() => IsResting = false;

    protected internal override void OnEnabled()
    {
        Host.Current.Get<PhysicsWorld>().BeginBody(this);
        Wake();
    }

    protected internal override void OnDisabled() => Host.Current.Get<PhysicsWorld>().EndBody(this);
}
