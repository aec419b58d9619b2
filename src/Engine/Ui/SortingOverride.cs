namespace Driftrow.Engine.Ui;

/// <summary>
/// Draws and hit-tests its object's element and descendants as if they were a screen canvas with this sort order. The element keeps its
/// layout position and its ancestors' opacity, but is no longer clipped by them.
/// </summary>
public sealed class SortingOverride : Component
{
    /// <summary>The element is drawn above canvases of this order and below those of a higher one.</summary>
    public int SortOrder { get; set; }

    /// <summary>Whether the element is hit-tested. If false, presses go to whatever is below it.</summary>
    public bool ReceivesPointer { get; set; } = true;

    internal UiElement? Element { get; private set; }

    /// <summary>The combined opacity of the element's parents.</summary>
    internal float ParentAlpha
    {
        get
        {
            var alpha = 1f;
            for (var parent = Element?.ParentElement; parent != null; parent = parent.ParentElement)
                alpha *= parent.Alpha;
            return alpha;
        }
    }

    protected internal override void OnEnabled()
    {
        Element = Get<UiElement>() ?? throw new InvalidOperationException("A sorting override needs a UI element on its object.");
        Element.HasSortingOverride = true;
        Host.Current.Get<UiSystem>().Overrides.Add(this);
    }

    protected internal override void OnDisabled()
    {
        Host.Current.Get<UiSystem>().Overrides.Remove(this);
        Element?.HasSortingOverride = false;
    }
}
