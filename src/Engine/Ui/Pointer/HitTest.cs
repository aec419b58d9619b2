using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Finds the UI elements under a screen position.</summary>
internal static class HitTest
{
    private const float MinAlpha = 0.01f;

    /// <summary>Adds the elements that catch the pointer, the topmost first.</summary>
    /// <param name="canvas">The canvas to search.</param>
    /// <param name="point">Pixels from the upper left.</param>
    /// <param name="hits">The list that the hits are added to.</param>
    /// <param name="onlyTopmost">Whether to stop at the first hit.</param>
    public static void Collect(Canvas canvas, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (canvas.IsActiveAndEnabled && canvas.GetProjection() is { } projection)
            Collect(canvas, projection, point, hits, onlyTopmost);
    }

    /// <summary>Adds the hits within an element that has a <see cref="SortingOverride"/>, the topmost first.</summary>
    public static void Collect(SortingOverride sortingOverride, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (
            sortingOverride is { ReceivesPointer: true, ParentAlpha: >= MinAlpha, Element: { Canvas: { } canvas } element }
            && canvas.GetProjection() is { } projection
        )
        {
            Collect(element, projection, point, hits, onlyTopmost);
        }
    }

    /// <summary>Converts a screen point to an element's local space; null if the element is scaled to zero.</summary>
    public static Vector2? ScreenToLocal(UiElement element, in CanvasProjection projection, Vector2 point) =>
        Matrix3x2.Invert(projection.LocalToScreen(element.Transform.LocalToWorld), out var inverse)
            ? Vector2.Transform(point, inverse)
            : null;

    private static bool Collect(UiElement element, in CanvasProjection projection, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (element.Alpha < MinAlpha || ScreenToLocal(element, projection, point) is not { } local)
            return false;
        var isInside = element.Area.Contains(local);
        if (isInside || !element.Clips)
        {
            var children = element.ChildElements;
            for (var i = children.Count - 1; i >= 0; i--)
            {
                if (!children[i].HasSortingOverride && Collect(children[i], projection, point, hits, onlyTopmost))
                    return true;
            }
        }

        if (!element.CatchesPointer || !element.IsActiveAndEnabled || !element.HitArea.Contains(local))
            return false;
        hits.Add(element);
        return onlyTopmost;
    }
}
