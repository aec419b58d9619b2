using System.Numerics;

namespace Driftrow.Engine.Ui;

// Measures and places the element. Measurements are cached until the content changes. The transform can still be animated: moving, rotating
// or scaling it needs no new layout, and later layouts keep the offset.
public partial class UiElement
{
    private readonly List<UiElement> childElements = [];
    private FlexLine? line;
    private Vector2 size;
    private Vector2 layoutPosition;
    private bool isStale = true;
    private int layoutVersion = -1;
    private int childElementsVersion = -1;
    private int measuredVersion = -1;
    private int lastCarryVersion;
    private float? contentWidth;
    private (float Width, float Height)? contentHeight;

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

    /// <summary>The element's area in its own space, whose origin is the pivot.</summary>
    protected internal UiRect Area => new(-Pivot * size, size);

    /// <summary>The area within the padding.</summary>
    protected UiRect ContentArea => Area.Inset(Padding);

    internal Vector2 LaidOutSize => size;

    /// <summary>The element's upper left corner in the layout, relative to its parent's; y points down.</summary>
    internal Vector2 LayoutCorner { get; private set; }

    /// <summary>The active child elements, excluding nested canvases, which are laid out separately.</summary>
    internal List<UiElement> ChildElements
    {
        get
        {
            if (childElementsVersion == Transform.ContentVersion)
                return childElements;
            childElementsVersion = Transform.ContentVersion;
            childElements.Clear();
            foreach (var child in Transform.Children)
            {
                if (child.Object.ActiveSelf && SingleElementOf(child.Object) is { } element)
                    childElements.Add(element);
            }

            return childElements;
        }
    }

    /// <summary>Working space for a row or column, kept so that layouts allocate nothing.</summary>
    internal FlexLine Line => line ??= new FlexLine();

    internal bool IsStale
    {
        get => isStale || layoutVersion != Transform.ContentVersion;
        private set => isStale = value;
    }

    private Vector2 LocalPosition2D
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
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

    /// <summary>Marks the element and its ancestors for a new layout before the next frame.</summary>
    public void InvalidateLayout()
    {
        for (var step = this; step is { isStale: false }; step = step.ParentElement)
        {
            step.isStale = true;
            step.ClearMeasurements();
        }
    }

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

    internal float PreferredWidth(float available)
    {
        var wanted = Width.Resolve(available);
        if (wanted == null && Aspect > 0 && Height.Kind == LengthKind.Units)
            wanted = Height.Value / Aspect;
        return ClampWidth(wanted ?? MeasuredWidth() + Padding.Horizontal);
    }

    internal float PreferredHeight(float width, float available)
    {
        var wanted = Height.Resolve(available);
        if (wanted == null && Aspect > 0)
            wanted = width * Aspect;
        return ClampHeight(wanted ?? MeasuredHeight(width - Padding.Horizontal) + Padding.Vertical);
    }

    internal float ClampWidth(float width) => Math.Max(MinWidth, Math.Min(width, MaxWidth));

    internal float ClampHeight(float height) => Math.Max(MinHeight, Math.Min(height, MaxHeight));

    /// <summary>Returns the content's width when space is unlimited.</summary>
    protected virtual float ContentWidth() => ChildLayout.Width(this);

    /// <summary>Returns the content's height at a given width.</summary>
    protected virtual float ContentHeight(float width) => ChildLayout.Height(this, width);

    /// <summary>Lays out the children for the given size of this element.</summary>
    protected virtual void ArrangeChildren(Vector2 available) => ChildLayout.Arrange(this, available);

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

    private float MeasuredWidth()
    {
        if (measuredVersion != Transform.ContentVersion)
            ClearMeasurements();
        return contentWidth ??= ContentWidth();
    }

    private float MeasuredHeight(float width)
    {
        if (measuredVersion != Transform.ContentVersion)
            ClearMeasurements();
        if (contentHeight is { } cached && cached.Width == width)
            return cached.Height;
        var height = ContentHeight(width);
        contentHeight = (width, height);
        return height;
    }

    private void ClearMeasurements()
    {
        contentWidth = null;
        contentHeight = null;
        measuredVersion = Transform.ContentVersion;
    }

    /// <summary>
    /// Returns an object's element, or null for a canvas. Logs an error if there are two, since the second is never drawn.
    /// </summary>
    private static UiElement? SingleElementOf(SceneObject item)
    {
        UiElement? found = null;
        foreach (var component in item.Components)
        {
            if (component is not UiElement element || !element.IsAlive())
                continue;
            if (found != null)
                EngineLog.Error($"{item} holds both a {found.GetType().Name} and a {element.GetType().Name}; give each its own object.");
            found ??= element;
        }

        return found is Canvas ? null : found;
    }
}
