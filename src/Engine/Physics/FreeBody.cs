using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Lets an object with a solid collider be thrown: it flies, bounces, slides and comes to rest. A kinematic one is moved
/// by code alone, and its colliders count as things that move.
/// </summary>
public sealed partial class FreeBody : Component
{
    private readonly List<Collider> touching = [];

    public bool IsKinematic { get; set; }

    /// <summary>Units a second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>The axis it turns about, as long as the radians it turns in a second.</summary>
    public Vector3 Spin { get; set; }

    public float Mass { get; set; } = 1;

    /// <summary>How fast falling speeds up, in units a second each second.</summary>
    public float Gravity { get; set; } = 9.81f;

    /// <summary>How strongly the ground brakes it, from 0 for ice.</summary>
    public float Friction { get; set; } = 0.6f;

    /// <summary>How much of its speed a bounce leaves, from 0 to 1.</summary>
    public float Bounce { get; set; } = 0.3f;

    /// <summary>Whether it lies still. It wakes when it is pushed or moved, or when its ground goes away.</summary>
    public bool IsResting { get; private set; }

    /// <summary>The solid colliders it touched in the last physics step.</summary>
    public IReadOnlyList<Collider> Touching => touching;

    /// <summary>A sudden push; a heavy body takes up less speed from it.</summary>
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
