using System.Numerics;

namespace Driftrow.Engine.Ui;

// How large the element would like to be. Answers are kept until something inside changes.
public partial class UiElement
{
    private readonly List<UiElement> parts = [];
    private FlexLine? line;
    private int seenContent = -1;
    private int seenParts = -1;
    private int measuredContent = -1;
    private float? contentWidth;
    private (float Width, float Height)? contentHeight;
    private bool isStale = true;

    /// <summary>The active elements directly inside. A canvas among them stands for itself.</summary>
    internal List<UiElement> Parts
    {
        get
        {
            if (seenParts == Transform.ContentVersion)
                return parts;
            seenParts = Transform.ContentVersion;
            parts.Clear();
            foreach (var child in Transform.Children)
            {
                if (child.Object.ActiveSelf && Only(child.Object) is { } part)
                    parts.Add(part);
            }

            return parts;
        }
    }

    /// <summary>Working space for a row or column, kept so that layouts allocate nothing.</summary>
    internal FlexLine Line => line ??= new FlexLine();

    internal bool IsStale
    {
        get => isStale || seenContent != Transform.ContentVersion;
        private set => isStale = value;
    }

    /// <summary>Has the element and all around it measured and placed again before the next picture.</summary>
    public void NeedsLayout()
    {
        for (var step = this; step is { isStale: false }; step = step.ParentElement)
        {
            step.isStale = true;
            step.Forget();
        }
    }

    internal float WantedWidth(float available)
    {
        var wanted = Width.In(available);
        if (wanted == null && Aspect > 0 && Height.Kind == LengthKind.Units)
            wanted = Height.Value / Aspect;
        return ClampWidth(wanted ?? MeasuredWidth() + Padding.Horizontal);
    }

    internal float WantedHeight(float width, float available)
    {
        var wanted = Height.In(available);
        if (wanted == null && Aspect > 0)
            wanted = width * Aspect;
        return ClampHeight(wanted ?? MeasuredHeight(width - Padding.Horizontal) + Padding.Vertical);
    }

    internal float ClampWidth(float width) => Math.Max(MinWidth, Math.Min(width, MaxWidth));

    internal float ClampHeight(float height) => Math.Max(MinHeight, Math.Min(height, MaxHeight));

    /// <summary>Width of the content when there is room enough.</summary>
    protected virtual float ContentWidth() => ChildLayout.Width(this);

    /// <summary>Height of the content at a width.</summary>
    protected virtual float ContentHeight(float width) => ChildLayout.Height(this, width);

    /// <summary>Places what is inside a box of this size.</summary>
    protected virtual void ArrangeChildren(Vector2 room) => ChildLayout.Arrange(this, room);

    /// <summary>The one element of an object; a second one would be neither placed nor shown.</summary>
    private static UiElement? Only(SceneObject item)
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
        if (measuredContent != Transform.ContentVersion)
            Forget();
        return contentWidth ??= ContentWidth();
    }

    private float MeasuredHeight(float width)
    {
        if (measuredContent != Transform.ContentVersion)
            Forget();
        if (contentHeight is { } known && known.Width == width)
            return known.Height;
        var height = ContentHeight(width);
        contentHeight = (width, height);
        return height;
    }

    private void Forget()
    {
        contentWidth = null;
        contentHeight = null;
        measuredContent = Transform.ContentVersion;
    }
}
