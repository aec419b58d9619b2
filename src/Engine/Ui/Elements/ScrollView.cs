using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A clipped view that scrolls by drag, fling or mouse wheel. Added children go into <see cref="Content"/>.</summary>
public class ScrollView : UiElement, IDragListener
{
    private const float WheelStep = 130;
    private const float OverscrollFactor = 0.4f;
    private const float Friction = 4;
    private const float SpringRate = 14;

    private UiElement? content;
    private Vector2 offset;
    private Vector2? requestedNormalized;
    private Vector2 velocity;
    private Vector2 pendingWheelScroll;
    private bool isDragged;

    public ScrollView()
    {
        CatchesPointer = true;
        Clips = true;
    }

    public bool Horizontal
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    public bool Vertical
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = true;

    public bool ShowsBars { get; set; } = true;

    public float BarThickness { get; set; } = 10;

    public BoxLook BarLook { get; set; } = Style.ScrollBar;

    /// <summary>Whether the player can scroll; code always can.</summary>
    public bool IsDraggable { get; set; } = true;

    /// <summary>Whether the wheel scrolls, too; off where it does something else, such as zooming.</summary>
    public bool HandlesWheel { get; set; } = true;

    /// <summary>Raised with the normalized position whenever the offset changes.</summary>
    public EventList<Vector2> Scrolled { get; } = new();

    /// <summary>The element that is scrolled; a column by default.</summary>
    public UiElement Content => content ??= MakeContent();

    public override UiElement Inside => Content;

    /// <summary>How far the content is scrolled, in units from its upper left corner.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            velocity = Vector2.Zero;
            requestedNormalized = null;
            // The range is unknown before the first layout, which clamps the offset itself.
            MoveTo(LaidOutSize == Vector2.Zero ? value : Vector2.Clamp(value, Vector2.Zero, Range));
        }
    }

    /// <summary>The scroll position from 0 to 1: x from the left, y from the bottom. A value that was set is returned unchanged.</summary>
    public Vector2 Normalized
    {
        get
        {
            if (requestedNormalized is { } requested)
                return requested;
            var range = Range;
            return new Vector2(range.X > 0 ? offset.X / range.X : 0, range.Y > 0 ? 1 - (offset.Y / range.Y) : 1);
        }
        set
        {
            var clamped = Vector2.Clamp(value, Vector2.Zero, Vector2.One);
            Offset = new Vector2(clamped.X, 1 - clamped.Y) * Range;
            requestedNormalized = clamped;
        }
    }

    /// <summary>How far the content can be scrolled.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Size - ViewportSize);

    /// <summary>False while the content fits, so that the drag goes to a parent.</summary>
    bool IDragListener.CanBeDragged => Range * DraggableAxes != Vector2.Zero;

    private Vector2 ViewportSize => LaidOutSize - Padding.Sum;

    private Vector2 DraggableAxes => new(Horizontal && IsDraggable ? 1 : 0, Vertical && IsDraggable ? 1 : 0);

    /// <summary>Scrolls vertically as little as needed to show a descendant, or its top if it is taller than the view.</summary>
    public void ScrollIntoView(UiElement element)
    {
        var height = element.Size.Y;
        var top = 0f;
        for (var step = element; step != null && step != Content; step = step.ParentElement)
            top += step.LayoutCorner.Y;
        Offset = Offset with { Y = Math.Min(top, Math.Max(Offset.Y, top + height - ViewportSize.Y)) };
    }

    internal void ScrollByWheel(Vector2 notches)
    {
        if (!HandlesWheel)
            return;
        pendingWheelScroll += new Vector2(-notches.X, -notches.Y) * WheelStep * DraggableAxes;
        velocity = Vector2.Zero;
    }

    void IDragListener.OnDragBegin(PointerEvent pointer) => isDragged = true;

    void IDragListener.OnDrag(PointerEvent pointer)
    {
        var moved = new Vector2(-pointer.Delta.X, pointer.Delta.Y) / (Canvas?.PixelsPerUnit ?? 1) * DraggableAxes;
        var range = Range;
        // Past either end, the content follows the pointer with resistance.
        if (offset.X < 0 || offset.X > range.X)
            moved.X *= OverscrollFactor;
        if (offset.Y < 0 || offset.Y > range.Y)
            moved.Y *= OverscrollFactor;
        requestedNormalized = null;
        MoveTo(offset + moved);
        if (Clock.UnscaledDelta > 0)
            velocity = Vector2.Lerp(velocity, moved / Clock.UnscaledDelta, 0.6f);
    }

    void IDragListener.OnDragEnd(PointerEvent pointer) => isDragged = false;

    /// <summary>Scrolls on after a fling or a turn of the wheel, and springs back from beyond the ends.</summary>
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

        var step = (velocity * time) + (pendingWheelScroll * Math.Min(1, SpringRate * time));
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

        if (position == offset)
            return;
        requestedNormalized = null;
        MoveTo(position);
    }

    protected override float ContentWidth() => Content.PreferredWidth(float.PositiveInfinity);

    protected override float ContentHeight(float width) => Content.PreferredHeight(width, float.PositiveInfinity);

    protected override void ArrangeChildren(Vector2 available)
    {
        var inner = available - Padding.Sum;
        var width = Horizontal ? Math.Max(inner.X, Content.PreferredWidth(inner.X)) : inner.X;
        var height = Vertical ? Math.Max(inner.Y, Content.PreferredHeight(width, inner.Y)) : inner.Y;
        Content.SetLayoutRect(new Vector2(Padding.Left, Padding.Top), new Vector2(width, height), this);
        foreach (var part in ChildElements)
        {
            // The scroll bars ignore the padding, so that they are beside the content if there is any.
            if (part != Content)
                part.SetLayoutRect(Vector2.Zero, available, this);
        }

        // A position set through Normalized keeps its fraction when the content grows.
        var range = Vector2.Max(Vector2.Zero, new Vector2(width, height) - inner);
        MoveTo(
            requestedNormalized is { } fraction
                ? new Vector2(fraction.X, 1 - fraction.Y) * range
                : Vector2.Clamp(offset, Vector2.Zero, range)
        );
    }

    /// <summary>Shifts the offset to compensate for content that grew above the view, without stopping a drag or fling.</summary>
    private protected void ShiftOffset(float down) => MoveTo(offset + new Vector2(0, down));

    private UiElement MakeContent()
    {
        var created = new SceneObject("Content", Transform).Add<UiElement>();
        created.Arrange = Arrangement.Column;
        new SceneObject("Bars", Transform).Add<ScrollBars>().Filling();
        return created;
    }

    private void MoveTo(Vector2 newOffset)
    {
        if (newOffset == offset)
            return;
        offset = newOffset;
        Content.Position = new Vector2(-newOffset.X, newOffset.Y);
        Scrolled.Invoke(Normalized);
    }
}
