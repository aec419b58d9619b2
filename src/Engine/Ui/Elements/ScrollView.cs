using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A clipped view that scrolls by drag, fling or mouse wheel. Added children go into <see cref="Content"/>.</summary>
public partial class ScrollView : UiElement, IDragListener
{
    private UiElement? content;
    private Vector2 offset;
    private Vector2? requestedNormalized;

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

    private Vector2 ViewportSize => LaidOutSize - Padding.Sum;

    /// <summary>Scrolls vertically as little as needed to show a descendant, or its top if it is taller than the view.</summary>
    public void ScrollIntoView(UiElement element)
    {
        var height = element.Size.Y;
        var top = 0f;
        for (var step = element; step != null && step != Content; step = step.ParentElement)
            top += step.LayoutCorner.Y;
        Offset = Offset with { Y = Math.Min(top, Math.Max(Offset.Y, top + height - ViewportSize.Y)) };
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

    private UiElement MakeContent()
    {
        var created = new SceneObject("Content", Transform).Add<UiElement>();
        created.Arrange = Arrangement.Column;
        new SceneObject("Bars", Transform).Add<ScrollBars>().Filling();
        return created;
    }

    /// <summary>Shifts the offset to compensate for content that grew above the view, without stopping a drag or fling.</summary>
    private protected void ShiftOffset(float down) => MoveTo(offset + new Vector2(0, down));

    private void MoveTo(Vector2 newOffset)
    {
        if (newOffset == offset)
            return;
        offset = newOffset;
        Content.Position = new Vector2(-newOffset.X, newOffset.Y);
        Scrolled.Invoke(Normalized);
    }
}
