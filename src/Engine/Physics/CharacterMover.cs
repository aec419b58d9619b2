using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A character controller: it slides along solid colliders, climbs low steps and falls under gravity. The position can also be set through
/// the transform. While disabled, it neither moves nor collides.
/// </summary>
public sealed class CharacterMover : CapsuleCollider
{
    private Vector3 lastPosition;
    private float fallSpeed;

    /// <summary>Downward acceleration in units per second squared.</summary>
    public float Gravity { get; set; } = 9.81f;

    /// <summary>The height of the highest step that the character can climb.</summary>
    public float StepHeight { get; set; } = 0.35f;

    /// <summary>The actual velocity of the last <see cref="Walk"/>, including collisions and falling, in units per second.</summary>
    public Vector3 Velocity { get; private set; }

    public bool IsGrounded { get; private set; }

    /// <summary>Moves the character for one frame. Call it every frame, even at zero velocity, since it also applies gravity.</summary>
    /// <param name="velocity">Units per second; the y component is ignored.</param>
    public void Walk(Vector3 velocity)
    {
        var delta = Clock.Delta;
        Velocity = default;
        if (delta <= 0 || !IsActiveAndEnabled)
            return;
        var from = Transform.Position;
        // Setting the position from outside resets the fall.
        if (from != lastPosition)
            fallSpeed = 0;
        var shape = ComputeShape(Transform.LocalToWorld);
        var start = shape.Center;
        World.Slide(this, ref shape, new Vector3(velocity.X, 0, velocity.Z) * delta, StepHeight);
        var to = from + shape.Center - start;
        to.Y += ApplyGravity(shape, delta);
        Transform.Position = to;
        lastPosition = Transform.Position;
        Velocity = (lastPosition - from) / delta;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        World.BeginBody(this);
        fallSpeed = 0;
    }

    protected internal override void OnDisabled()
    {
        World.EndBody(this);
        base.OnDisabled();
        Velocity = default;
    }

    /// <summary>Applies gravity and returns the vertical displacement of this frame.</summary>
    private float ApplyGravity(in CollisionShape shape, float delta)
    {
        fallSpeed += Gravity * delta;
        var ground = World.GroundBelow(this, new Vector3(shape.X, shape.Bottom, shape.Z), StepHeight, out var height);
        IsGrounded = ground != null && shape.Bottom - (fallSpeed * delta) <= height;
        if (!IsGrounded)
            return -fallSpeed * delta;
        fallSpeed = 0;
        return height - shape.Bottom;
    }
}
