using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Lets an object with colliders be thrown: it flies, bounces, slides and comes to rest. A kinematic one is only moved
/// by code, and marks its colliders as things that move.
/// </summary>
public sealed class FreeBody : Component
{
    public bool IsKinematic { get; set; }

    public Vector3 Velocity { get; set; }

    /// <summary>Turn about each axis of the world, in radians a second.</summary>
    public Vector3 Spin { get; set; }

    public float Mass { get; set; } = 1;

    public float Gravity { get; set; } = 9.81f;

    /// <summary>How much of its speed along the ground it loses, from 0 for ice.</summary>
    public float Friction { get; set; } = 0.6f;

    /// <summary>How much of its speed it keeps when it bounces, from 0 to 1.</summary>
    public float Bounce { get; set; } = 0.3f;

    public bool IsResting { get; private set; }

    /// <summary>The solid colliders it touched in the last physics step.</summary>
    public IReadOnlyList<Collider> Touching => touching;

    private readonly List<Collider> touching = [];

    public void Push(Vector3 impulse)
    {
        Velocity += impulse / Mass;
        Wake();
    }

    public void Wake() => IsResting = false;

    protected internal override void OnEnabled() => Host.Current.Get<PhysicsWorld>().BeginBody(this);

    protected internal override void OnDisabled() => Host.Current.Get<PhysicsWorld>().EndBody(this);

    protected internal override void OnPhysicsStep()
    {
        if (IsKinematic || IsResting) return;
        Velocity -= new Vector3(0, Gravity * Clock.Delta, 0);
        Transform.Position += Velocity * Clock.Delta;
    }
}
