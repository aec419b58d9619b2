using System.Numerics;

namespace Driftrow.Engine.Ui;

// The result of the layout. The transform can still be animated: moving, rotating or scaling it needs no new layout, and later layouts keep
// the offset.
public partial class UiElement
{
    private Vector2 layoutPosition;
    private Vector2 size;
    private int lastCarryVersion;

    /// <summary>The element's offset from its layout position; y points up.</summary>
    public Vector2 Position
    {
        get => LocalPosition2D - layoutPosition;
        set => LocalPosition2D = layoutPosition + value;
    }

    /// <summary>The size the layout gave the element, in canvas units.</summary>
    public Vector2 Size
    {
        get
        {
            Canvas?.EnsureLayout();
            return size;
        }
    }

    /// <summary>The pivot's screen position, in pixels from the bottom left. Set it only on elements of a screen canvas.</summary>
    public Vector2 ScreenPosition
    {
        get => ToScreen(Vector2.Zero);
        set => Transform.Position = new Vector3(value, Transform.Position.Z);
    }

    /// <summary>Converts a local point to screen pixels from the bottom left.</summary>
    public Vector2 ToScreen(Vector2 local)
    {
        if (Canvas?.GetProjection() is not { } projection)
            return Vector2.Zero;
        var pixel = Vector2.Transform(local, projection.LocalToScreen(Transform.LocalToWorld));
        return new Vector2(pixel.X, Host.Current.Platform.Window.Size.Y - pixel.Y);
    }

    /// <summary>Converts a screen point to local space; null while the element is not visible.</summary>
    public Vector2? ScreenToLocal(Vector2 screen)
    {
        if (Canvas?.GetProjection() is not { } projection)
            return null;
        return HitTest.ScreenToLocal(this, projection, new Vector2(screen.X, Host.Current.Platform.Window.Size.Y - screen.Y));
    }

    private Vector2 LocalPosition2D
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
    }

    /// <summary>The element's area in its own space, whose origin is the pivot.</summary>
    protected internal UiRect Area => new(-Pivot * size, size);

    /// <summary>The area within the padding.</summary>
    protected UiRect ContentArea => Area.Inset(Padding);

    internal Vector2 LaidOutSize => size;

    /// <summary>The element's upper left corner in the layout, relative to its parent's; y points down.</summary>
    internal Vector2 LayoutCorner { get; private set; }

    /// <summary>Sets the element's size and its upper left corner, relative to the parent's; y points down.</summary>
    internal void SetLayoutRect(Vector2 corner, Vector2 newSize, UiElement parent)
    {
        LayoutCorner = corner;
        var pivotPosition = corner + new Vector2(Pivot.X * newSize.X, (1 - Pivot.Y) * newSize.Y);
        var origin = new Vector2(parent.Pivot.X * parent.size.X, (1 - parent.Pivot.Y) * parent.size.Y);
        SetLayoutPosition(new Vector2(pivotPosition.X - origin.X, origin.Y - pivotPosition.Y), parent);
        Resize(newSize);
    }

    internal void Resize(Vector2 newSize)
    {
        if (!IsStale && newSize == size)
            return;
        size = newSize;
        ArrangeChildren(newSize);
        IsStale = false;
        layoutVersion = Transform.ContentVersion;
    }

    private void SetLayoutPosition(Vector2 newPosition, UiElement parent)
    {
        // An element that was reparented with its world position kept stays at that position instead of keeping its old offset. A row,
        // column or grid still moves it to its layout position.
        var wasReparented = lastCarryVersion != Transform.ReparentVersion;
        var isAnchored = parent.Arrange == Arrangement.Free || Floats;
        lastCarryVersion = Transform.ReparentVersion;
        if (!wasReparented)
            LocalPosition2D = newPosition + LocalPosition2D - layoutPosition;
        else if (!isAnchored)
            LocalPosition2D = newPosition;
        layoutPosition = newPosition;
    }
}
