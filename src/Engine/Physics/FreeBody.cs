using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A simple physics body for thrown objects with a solid collider: it flies, bounces, slides and comes to rest. A kinematic body is moved
/// only by code, and its colliders count as moving.
/// </summary>
public sealed class FreeBody : Component
{
    /// <summary>A body that has fallen below this height is no longer simulated.</summary>
    private const float MinHeight = -100;

    /// <summary>Below this speed the body comes to rest.</summary>
    private const float RestSpeed = 0.15f;

    /// <summary>A collider that reaches no higher than this above the body's bottom counts as ground, not as a wall.</summary>
    private const float GroundGap = 0.02f;

    private readonly List<Collider> touching = [];
    private Vector3 restPosition;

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

    protected internal override void OnPhysicsStep()
    {
        if (IsKinematic || Transform.Position.Y < MinHeight)
            return;
        if (FindSolid() is not { } collider)
        {
            Integrate(Clock.Delta);
            return;
        }

        if (IsResting && Transform.Position == restPosition && HasGround(collider))
            return;
        IsResting = false;
        touching.Clear();
        Integrate(Clock.Delta);
        var shape = collider.ComputeShape(Transform.LocalToWorld);
        Land(collider, ref shape);
        HitWalls(collider.World.PushOut(collider, ref shape, GroundGap));
    }

    private Collider? FindSolid()
    {
        foreach (var component in Object.ComponentList)
        {
            if (component is Collider { IsTrigger: false, Slot: >= 0 } own)
                return own;
        }

        return null;
    }

    private bool HasGround(Collider collider)
    {
        var shape = collider.ComputeShape(Transform.LocalToWorld);
        return collider.World.GroundBelow(collider, shape.Center, 0, out var height) != null && shape.Bottom <= height + GroundGap;
    }

    private void Integrate(float delta)
    {
        Velocity -= new Vector3(0, Gravity * delta, 0);
        Transform.Position += Velocity * delta;
        var angle = AngularVelocity.Length() * delta;
        if (angle > 1e-5f)
        {
            Transform.Rotation = Quaternion.Normalize(
                Quaternion.CreateFromAxisAngle(Vector3.Normalize(AngularVelocity), angle) * Transform.Rotation
            );
        }
    }

    /// <summary>Lands the body on the ground under its centre, even if this step's fall took it through that ground.</summary>
    private void Land(Collider collider, ref CollisionShape shape)
    {
        var middle = shape.Center - new Vector3(0, MathF.Min(Velocity.Y * Clock.Delta, 0), 0);
        if (collider.World.GroundBelow(collider, middle, 0, out var height) is not { } ground || shape.Bottom > height)
            return;
        touching.Add(ground);
        var lift = new Vector3(0, height - shape.Bottom, 0);
        shape = shape.MovedBy(lift);
        Transform.Position += lift;
        HitGround(Clock.Delta);
    }

    private void HitGround(float delta)
    {
        var fall = -Velocity.Y;
        var along = Velocity with { Y = 0 };
        var speed = along.Length();
        if (speed > 0)
            along *= MathF.Max(speed - (Friction * Gravity * delta), 0) / speed;
        // The speed that gravity adds in a step or two must not cause a bounce.
        var up = fall > Gravity * delta * 2 ? fall * Bounce : 0;
        Velocity = along with { Y = up };
        AngularVelocity *= 0.6f;
        var isFlat = SettleFlat(delta);
        IsResting = isFlat && Velocity.Length() < RestSpeed && AngularVelocity.Length() < RestSpeed;
        if (!IsResting)
            return;
        Velocity = default;
        AngularVelocity = default;
        restPosition = Transform.Position;
    }

    /// <summary>Rotates the body towards lying on its nearest face. Returns whether it already lies flat.</summary>
    private bool SettleFlat(float delta)
    {
        var up = Vector3.UnitY;
        var best = up;
        var steepest = 0f;
        foreach (var axis in (ReadOnlySpan<Vector3>)[Transform.Right, Transform.Up, Transform.Forward])
        {
            if (MathF.Abs(axis.Y) <= steepest)
                continue;
            steepest = MathF.Abs(axis.Y);
            best = axis.Y < 0 ? -axis : axis;
        }

        var tilt = Vector3.Cross(best, up);
        if (tilt.Length() < 0.01f)
            return true;
        Transform.Rotation = Quaternion.Normalize(
            Quaternion.CreateFromAxisAngle(Vector3.Normalize(tilt), MathF.Asin(MathF.Min(tilt.Length(), 1)) * MathF.Min(delta * 12, 1))
                * Transform.Rotation
        );
        return false;
    }

    private void HitWalls(Vector3 push)
    {
        if (push == default)
            return;
        Transform.Position += push;
        var normal = Vector3.Normalize(push);
        var into = Vector3.Dot(Velocity, normal);
        if (into < 0)
            Velocity -= normal * (into * (1 + Bounce));
    }
}
