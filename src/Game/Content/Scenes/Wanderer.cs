/*
 * Turns a drag or, failing that, the Stick value into one push vector per frame, which drives
 * walking, turning and the animation alike. Mover and Animator must be set before the first frame.
 */
using System.Numerics;
using Driftrow.Content.Models.Animals;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;

namespace Driftrow.Content.Scenes;

/// <summary>Walks where the keys or a drag of the pointer point.</summary>
internal sealed class Wanderer : Component
{
    private const float Speed = 5;
    private const float TurnRate = 15;

    /// <summary>A drag over this share of the window's height is a full push.</summary>
    private const float FullDrag = 0.08f;

    private Vector2 dragStart;
    private bool isDragging;

    public CharacterMover Mover { get; set; } = null!;

    public Animator Animator { get; set; } = null!;

    protected override void OnFrame()
    {
        var push = Push();
        Mover.Walk(new Vector3(push.X, 0, push.Y) * Speed);
        if (push != Vector2.Zero)
        {
            var wanted = Angles.Looking(new Vector3(push.X, 0, push.Y), Vector3.UnitY);
            // At 60 frames per second this covers a quarter of the remaining turn, and the cap at
            // 1 prevents overshooting in long frames.
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, wanted, Math.Min(1, Clock.Delta * TurnRate));
        }

        Animator.Play(push == Vector2.Zero ? AnimalStates.Idle : AnimalStates.Walk);
    }

    private Vector2 Push()
    {
        // A press that starts over the UI doesn't count as a drag until the next press.
        if (Pointer.WentDown) (dragStart, isDragging) = (Pointer.Position, !UiInput.IsPointerOver);
        if (!Pointer.IsHeld || !isDragging) return Stick.Value;
        var drag = (Pointer.Position - dragStart) / (Host.Current.Borders.Window.Size.Y * FullDrag);
        // Shorter drags keep their length and so walk more slowly.
        return drag.LengthSquared() > 1 ? Vector2.Normalize(drag) : drag;
    }
}
