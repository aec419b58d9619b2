using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Finds the UI elements under a screen position.</summary>
internal static class HitTest
{
    private const float Invisible = 0.01f;

    /// <summary>Adds the elements that catch the pointer, the topmost first.</summary>
    /// <param name="canvas">The canvas to search.</param>
    /// <param name="point">Pixels from the upper left.</param>
    /// <param name="hits">The list that the hits are added to.</param>
    /// <param name="onlyTopmost">Whether to stop at the first hit.</param>
    public static void Collect(Canvas canvas, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (canvas.IsActiveAndEnabled && canvas.View() is { } map)
            Collect(canvas, map, point, hits, onlyTopmost);
    }

    /// <summary>Adds the hits within an element that has a <see cref="SortingOverride"/>, the topmost first.</summary>
    public static void Collect(SortingOverride lifted, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (
            lifted is { ReceivesPointer: true, ParentAlpha: >= Invisible, Element: { Canvas: { } canvas } element }
            && canvas.View() is { } map
        )
        {
            Collect(element, map, point, hits, onlyTopmost);
        }
    }

    /// <summary>Converts a screen point to an element's local space; null if the element is scaled to zero.</summary>
    public static Vector2? Locate(UiElement element, in CanvasProjection map, Vector2 point) =>
        Matrix3x2.Invert(map.Of(element.Transform.LocalToWorld), out var inverse) ? Vector2.Transform(point, inverse) : null;

    private static bool Collect(UiElement element, in CanvasProjection map, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (element.Alpha < Invisible || Locate(element, map, point) is not { } inside)
            return false;
        var isInside = element.Area.Contains(inside);
        if (isInside || !element.Clips)
        {
            var parts = element.Parts;
            for (var i = parts.Count - 1; i >= 0; i--)
            {
                if (!parts[i].IsSortedApart && Collect(parts[i], map, point, hits, onlyTopmost))
                    return true;
            }
        }

        if (!element.CatchesPointer || !element.IsActiveAndEnabled || !element.CatchArea.Contains(inside))
            return false;
        hits.Add(element);
        return onlyTopmost;
    }
}
