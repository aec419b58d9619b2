using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Finds what lies under a point of the screen.</summary>
internal static class HitTest
{
    private const float Invisible = 0.01f;

    /// <summary>Adds the elements that catch the pointer, the topmost first.</summary>
    /// <param name="canvas">Where to look.</param>
    /// <param name="point">Pixels from the upper left.</param>
    /// <param name="hits">Takes the elements.</param>
    /// <param name="onlyTopmost">Whether the first one is enough.</param>
    public static void Collect(Canvas canvas, Vector2 point, List<UiElement> hits, bool onlyTopmost)
    {
        if (canvas.IsActiveAndEnabled && canvas.View() is { } map)
            Collect(canvas, map, point, hits, onlyTopmost);
    }

    /// <summary>The same for an element that is sorted apart from its canvas.</summary>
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

    /// <summary>The point in an element's own space; null for an element that has no area now.</summary>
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
