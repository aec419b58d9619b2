using System.Numerics;

namespace Driftrow.Engine.Ui;

// The result of the layout. The transform can still be animated: moving, rotating or scaling it needs no new layout, and later layouts keep
// the offset.
public partial class UiElement
{
    private Vector2 home;
    private Vector2 size;
    private int seenCarry;

    /// <summary>The element's offset from its layout position; y points up.</summary>
    public Vector2 Position
    {
        get => Local - home;
        set => Local = home + value;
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
    public Vector2 ToScreen(Vector2 inside)
    {
        if (Canvas?.View() is not { } map)
            return Vector2.Zero;
        var seen = Vector2.Transform(inside, map.Of(Transform.LocalToWorld));
        return new Vector2(seen.X, Host.Current.Platform.Window.Size.Y - seen.Y);
    }

    /// <summary>Converts a screen point to local space; null while the element is not visible.</summary>
    public Vector2? Locate(Vector2 screen)
    {
        if (Canvas?.View() is not { } map)
            return null;
        return HitTest.Locate(this, map, new Vector2(screen.X, Host.Current.Platform.Window.Size.Y - screen.Y));
    }

    private Vector2 Local
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
    }

    /// <summary>The element's area in its own space, whose origin is the pivot.</summary>
    protected internal UiRect Area => new(-Pivot * size, size);

    /// <summary>The area within the padding.</summary>
    protected UiRect Inner => Area.Inset(Padding);

    internal Vector2 LaidOutSize => size;

    /// <summary>The element's upper left corner in the layout, relative to its parent's; y points down.</summary>
    internal Vector2 Spot { get; private set; }

    /// <summary>Sets the element's size and its upper left corner, relative to the parent's; y points down.</summary>
    internal void SetLayoutRect(Vector2 corner, Vector2 newSize, UiElement parent)
    {
        Spot = corner;
        var own = corner + new Vector2(Pivot.X * newSize.X, (1 - Pivot.Y) * newSize.Y);
        var origin = new Vector2(parent.Pivot.X * parent.size.X, (1 - parent.Pivot.Y) * parent.size.Y);
        Rehome(new Vector2(own.X - origin.X, origin.Y - own.Y), parent);
        Resize(newSize);
    }

    internal void Resize(Vector2 newSize)
    {
        if (!IsStale && newSize == size)
            return;
        size = newSize;
        ArrangeChildren(newSize);
        IsStale = false;
        seenContent = Transform.ContentVersion;
    }

    private void Rehome(Vector2 newHome, UiElement parent)
    {
        // An element that was reparented with its world position kept stays at that position instead of keeping its old offset. A row,
        // column or grid still moves it to its layout position.
        var wasCarried = seenCarry != Transform.ReparentVersion;
        var standsFree = parent.Arrange == Arrangement.Free || Floats;
        seenCarry = Transform.ReparentVersion;
        if (!wasCarried)
            Local = newHome + Local - home;
        else if (!standsFree)
            Local = newHome;
        home = newHome;
    }
}
