using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A character steered by code: it slides along solid colliders, climbs low steps and falls by itself. It keeps no place
/// of its own, so that a position set from outside holds. Switched off, it neither moves nor touches anything.
/// </summary>
public sealed class CharacterMover : CapsuleCollider
{
    private Vector3 leftAt;
    private float fall;

    /// <summary>How fast falling speeds up, in units a second each second.</summary>
    public float Gravity { get; set; } = 9.81f;

    /// <summary>The highest edge it walks up.</summary>
    public float StepHeight { get; set; } = 0.35f;

    /// <summary>How it really moved in the last walk, walls and falling included, in units a second.</summary>
    public Vector3 Velocity { get; private set; }

    public bool IsGrounded { get; private set; }

    /// <summary>Walks for the length of this frame. Call it in every frame, also to stand: it falls only then.</summary>
    /// <param name="velocity">Units a second; the height part is ignored.</param>
    public void Walk(Vector3 velocity)
    {
        var delta = Clock.Delta;
        Velocity = default;
        if (delta <= 0 || !IsActiveAndEnabled)
            return;
        var from = Transform.Position;
        // Whoever moved it meanwhile also ended its fall.
        if (from != leftAt)
            fall = 0;
        var shape = Measure(Transform.LocalToWorld);
        var start = shape.Middle;
        World.Slide(this, ref shape, new Vector3(velocity.X, 0, velocity.Z) * delta, StepHeight);
        var to = from + shape.Middle - start;
        to.Y += Fall(shape, delta);
        Transform.Position = to;
        leftAt = Transform.Position;
        Velocity = (leftAt - from) / delta;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        World.BeginBody(this);
        fall = 0;
    }

    protected internal override void OnDisabled()
    {
        World.EndBody(this);
        base.OnDisabled();
        Velocity = default;
    }

    /// <summary>How far it sinks or climbs in this frame.</summary>
    private float Fall(in CollisionShape shape, float delta)
    {
        fall += Gravity * delta;
        var ground = World.GroundBelow(this, new Vector3(shape.X, shape.Bottom, shape.Z), StepHeight, out var height);
        IsGrounded = ground != null && shape.Bottom - (fall * delta) <= height;
        if (!IsGrounded)
            return -fall * delta;
        fall = 0;
        return height - shape.Bottom;
    }
}
