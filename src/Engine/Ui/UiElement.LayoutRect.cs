using System.Numerics;

namespace Driftrow.Engine.Ui;

// Where the layout put the element. The transform stays free for motion: it moves, turns and grows the element without
// a new layout, and later layouts keep what was moved.
public partial class UiElement
{
    private Vector2 home;
    private Vector2 size;
    private int seenCarry;

    /// <summary>How far the element was moved from where the layout puts it; y grows upwards.</summary>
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

    /// <summary>Where the element's pivot is seen, in pixels from the bottom left. Setting it moves an element of a screen canvas there.</summary>
    public Vector2 ScreenPosition
    {
        get => ToScreen(Vector2.Zero);
        set => Transform.Position = new Vector3(value, Transform.Position.Z);
    }

    /// <summary>Where a point of the element's own space is seen.</summary>
    public Vector2 ToScreen(Vector2 inside)
    {
        if (Canvas?.View() is not { } map)
            return Vector2.Zero;
        var seen = Vector2.Transform(inside, map.Of(Transform.LocalToWorld));
        return new Vector2(seen.X, Host.Current.Platform.Window.Size.Y - seen.Y);
    }

    /// <summary>A point of the screen in the element's own space; null while the element can't be seen.</summary>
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

    /// <summary>The upper left corner the layout gave the element, measured from its parent's; y grows downwards.</summary>
    internal Vector2 Spot { get; private set; }

    /// <summary>Gives the element its place: the upper left corner, measured from the parent's, y downwards.</summary>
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
        // Moved here with its place in the world kept: that place counts, not the way it once had from another home. A
        // row or column places its children anew all the same.
        var wasCarried = seenCarry != Transform.CarryVersion;
        var standsFree = parent.Arrange == Arrangement.Free || Floats;
        seenCarry = Transform.CarryVersion;
        if (!wasCarried)
            Local = newHome + Local - home;
        else if (!standsFree)
            Local = newHome;
        home = newHome;
    }
}
