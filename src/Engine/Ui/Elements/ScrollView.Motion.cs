using System.Numerics;

namespace Driftrow.Engine.Ui;

// Dragging, flinging, and springing back from beyond the ends.
public partial class ScrollView
{
    private const float WheelStep = 130;
    private const float Stretch = 0.4f;
    private const float Friction = 4;
    private const float Return = 14;

    private Vector2 velocity;
    private Vector2 turning;
    private bool isDragged;

    private Vector2 Free => new(Horizontal && IsDraggable ? 1 : 0, Vertical && IsDraggable ? 1 : 0);

    /// <summary>False while the content fits, so that the drag goes to a parent.</summary>
    bool IDragListener.CanBeDragged => Range * Free != Vector2.Zero;

    void IDragListener.OnDragBegin(PointerEvent pointer) => isDragged = true;

    void IDragListener.OnDrag(PointerEvent pointer)
    {
        var moved = new Vector2(-pointer.Delta.X, pointer.Delta.Y) / (Canvas?.PixelsPerUnit ?? 1) * Free;
        var range = Range;
        // Past either end, the content follows the pointer with resistance.
        if (offset.X < 0 || offset.X > range.X)
            moved.X *= Stretch;
        if (offset.Y < 0 || offset.Y > range.Y)
            moved.Y *= Stretch;
        asked = null;
        MoveTo(offset + moved);
        if (Clock.UnscaledDelta > 0)
            velocity = Vector2.Lerp(velocity, moved / Clock.UnscaledDelta, 0.6f);
    }

    void IDragListener.OnDragEnd(PointerEvent pointer) => isDragged = false;

    internal void Turn(Vector2 notches)
    {
        if (!HandlesWheel)
            return;
        turning += new Vector2(-notches.X, -notches.Y) * WheelStep * Free;
        velocity = Vector2.Zero;
    }

    protected internal override void OnFrame()
    {
        // Read Range first: it updates the layout, which can change the offset.
        var range = Range;
        var time = Clock.UnscaledDelta;
        if (isDragged)
        {
            velocity *= MathF.Exp(-Friction * time);
            return;
        }

        var step = (velocity * time) + (turning * Math.Min(1, Return * time));
        turning -= turning * Math.Min(1, Return * time);
        velocity *= MathF.Exp(-Friction * time);
        if (velocity.LengthSquared() < 25)
            velocity = Vector2.Zero;
        if (turning.LengthSquared() < 1)
            turning = Vector2.Zero;
        var place = offset + step;
        var inside = Vector2.Clamp(place, Vector2.Zero, range);
        if (place != inside)
        {
            turning = Vector2.Zero;
            velocity *= 0.5f;
            var back = Vector2.Lerp(place, inside, Math.Min(1, Return * time));
            place = Vector2.DistanceSquared(back, inside) < 0.25f ? inside : back;
        }

        if (place == offset)
            return;
        asked = null;
        MoveTo(place);
    }
}
