/*
 * Holds one particle's motion, spin, size and age as an immutable value. Advanced returns a copy
 * moved on by one step, which the caller must store back, and PoseAt turns the state into a matrix
 * for drawing.
 */
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>The state of one particle.</summary>
internal readonly record struct Particle
{
    public Vector3 Position { get; init; }

    public Vector3 PreviousPosition { get; init; }

    public Vector3 Velocity { get; init; }

    public Vector3 Axis { get; init; }

    public float Angle { get; init; }

    public float AngularSpeed { get; init; }

    public float Size { get; init; }

    public float Age { get; init; }

    public float Lifetime { get; init; }

    public Color Color { get; init; }

    /// <summary>The drawn size, which grows quickly at first and shrinks to 0 at the end of the particle's life.</summary>
    private float CurrentSize
    {
        get
        {
            var progress = Age / Lifetime;
            // Growth starts at 0.4 of Size and is capped from progress 0.1 on; halfway through
            // life the cubic term leaves 1 - 0.125 = 0.875 of Size.
            return Size * Math.Min(1, 0.4f + (progress * 6)) * (1 - (progress * progress * progress));
        }
    }

    public Particle Advanced(float delta, float gravity, float drag)
    {
        // The clamp at 0 keeps a large drag * delta from reversing the velocity.
        var velocity = (Velocity * MathF.Max(0, 1 - (drag * delta))) - new Vector3(0, gravity * delta, 0);
        return this with
        {
            PreviousPosition = Position,
            Position = Position + (velocity * delta),
            Velocity = velocity,
            Angle = Angle + (AngularSpeed * delta),
            Age = Age + delta,
        };
    }

    /// <summary>
    /// Scale and spin come before the translation, so that the particle turns about its own centre.
    /// Only the position is blended.
    /// </summary>
    public Matrix4x4 PoseAt(float blend) =>
        Matrix4x4.CreateScale(CurrentSize)
        * Matrix4x4.CreateFromAxisAngle(Axis, Angle)
        * Matrix4x4.CreateTranslation(Vector3.Lerp(PreviousPosition, Position, blend));
}
