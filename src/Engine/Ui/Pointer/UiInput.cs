using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Static access to the UI's pointer state, text focus and safe area.</summary>
public static class UiInput
{
    private static UiSystem System => Host.Current.Get<UiSystem>();

    /// <summary>Whether the pointer is over an element that catches it.</summary>
    public static bool IsPointerOver => System.Pointer.IsOverInterface;

    /// <summary>The insets in pixels at the window's edges that canvases keep free of content, as for a phone's notch.</summary>
    public static Edges SafeArea
    {
        get => System.SafeArea;
        set => System.SafeArea = value;
    }

    /// <summary>The text field that typed text goes to.</summary>
    public static TextField? Focused
    {
        get => System.Focused.OrNull();
        set => System.Focus(value);
    }

    /// <summary>All elements at a point of the screen that catch the pointer, the topmost first.</summary>
    public static List<UiElement> HitsAt(Vector2 point)
    {
        var hits = new List<UiElement>();
        System.HitsAt(point, hits);
        return hits;
    }
}
