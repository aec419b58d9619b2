using System.Numerics;

namespace Driftrow.Engine.Ui;

// Measures the element's preferred size. Results are cached until its content changes.
public partial class UiElement
{
    private readonly List<UiElement> childElements = [];
    private FlexLine? line;
    private int layoutVersion = -1;
    private int childElementsVersion = -1;
    private int measuredVersion = -1;
    private float? contentWidth;
    private (float Width, float Height)? contentHeight;
    private bool isStale = true;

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

    /// <summary>Marks the element and its ancestors for a new layout before the next frame.</summary>
    public void InvalidateLayout()
    {
        for (var step = this; step is { isStale: false }; step = step.ParentElement)
        {
            step.isStale = true;
            step.ClearMeasurements();
        }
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
}
