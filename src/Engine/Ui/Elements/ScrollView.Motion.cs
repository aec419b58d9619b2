/*
 * Turns drags and wheel turns into changes of the offset. A drag moves the content at once and
 * records a velocity; after release, OnFrame carries on with that velocity, works off the pending
 * wheel distance and pulls the content back into range. Both paths clear requestedNormalized
 * before MoveTo, or the next layout would return to the fraction set earlier.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

// Dragging, flinging, and springing back from beyond the ends.
public partial class ScrollView
{
    private const float WheelStep = 130;
    private const float OverscrollFactor = 0.4f;
    private const float Friction = 4;
    private const float SpringRate = 14;

    private Vector2 velocity;
    private Vector2 pendingWheelScroll;
    private bool isDragged;

    private Vector2 DraggableAxes => new(Horizontal && IsDraggable ? 1 : 0, Vertical && IsDraggable ? 1 : 0);

    /// <summary>False while the content fits, so that the drag goes to a parent.</summary>
    bool IDragListener.CanBeDragged => Range * DraggableAxes != Vector2.Zero;

    void IDragListener.OnDragBegin(PointerEvent pointer) => isDragged = true;

    void IDragListener.OnDrag(PointerEvent pointer)
    {
        // Pixels become canvas units. X is negated because the offset grows as the content moves
        // left, while Y grows as it moves up.
        var moved = new Vector2(-pointer.Delta.X, pointer.Delta.Y) / (Canvas?.PixelsPerUnit ?? 1) * DraggableAxes;
        var range = Range;
        // Past either end, the content follows the pointer with resistance.
        if (offset.X < 0 || offset.X > range.X)
            moved.X *= OverscrollFactor;
        if (offset.Y < 0 || offset.Y > range.Y)
            moved.Y *= OverscrollFactor;
        requestedNormalized = null;
        MoveTo(offset + moved);
        // Blending in 60% of the newest speed evens out jerky pointer steps; a frame without
        // elapsed time would divide by zero.
        if (Clock.UnscaledDelta > 0)
            velocity = Vector2.Lerp(velocity, moved / Clock.UnscaledDelta, 0.6f);
    }

    void IDragListener.OnDragEnd(PointerEvent pointer) => isDragged = false;

    internal void ScrollByWheel(Vector2 notches)
    {
        if (!HandlesWheel)
            return;
        pendingWheelScroll += new Vector2(-notches.X, -notches.Y) * WheelStep * DraggableAxes;
        velocity = Vector2.Zero;
    }

    protected internal override void OnFrame()
    {
        // Read Range first: it updates the layout, which can change the offset.
        var range = Range;
        var time = Clock.UnscaledDelta;
        if (isDragged)
        {
            // Fades the speed during the drag too, so a pointer held still for half a second
            // before release keeps only about 14% of its fling.
            velocity *= MathF.Exp(-Friction * time);
            return;
        }

        var step = (velocity * time) + (pendingWheelScroll * Math.Min(1, SpringRate * time));
        // Removes just the share that went into step, so it must come after it. At 60 frames per
        // second, a notch of 130 moves about 30 units in the first frame.
        pendingWheelScroll -= pendingWheelScroll * Math.Min(1, SpringRate * time);
        velocity *= MathF.Exp(-Friction * time);
        if (velocity.LengthSquared() < 25)
            velocity = Vector2.Zero;
        if (pendingWheelScroll.LengthSquared() < 1)
            pendingWheelScroll = Vector2.Zero;
        var position = offset + step;
        var clamped = Vector2.Clamp(position, Vector2.Zero, range);
        if (position != clamped)
        {
            pendingWheelScroll = Vector2.Zero;
            velocity *= 0.5f;
            var back = Vector2.Lerp(position, clamped, Math.Min(1, SpringRate * time));
            position = Vector2.DistanceSquared(back, clamped) < 0.25f ? clamped : back;
        }

        // At rest nothing is touched, so a position set through Normalized survives.
        if (position == offset)
            return;
        requestedNormalized = null;
        MoveTo(position);
    }
}
