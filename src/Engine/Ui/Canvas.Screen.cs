using System.Numerics;

namespace Driftrow.Engine.Ui;

public sealed partial class Canvas
{
    private Vector2 screen;
    private Edges safeArea;

    /// <summary>The scale of a screen canvas, in pixels per canvas unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Returns an element's lower left corner, in canvas units from the canvas's centre.</summary>
    public Vector2 PlaceOf(UiElement element)
    {
        EnsureLayout();
        var corner = element.Transform.TransformPoint(new Vector3(element.Area.Corner, 0));
        var own = Transform.InverseTransformPoint(corner);
        return new Vector2(own.X, own.Y);
    }

    private void FitToScreen()
    {
        var pixels = Host.Current.Platform.Window.Size;
        var safe = UiInput.SafeArea;
        var scale =
            FixedScale > 0
                ? FixedScale
                : Math.Min((pixels.X - safe.Horizontal) / ReferenceSize.X, (pixels.Y - safe.Vertical) / ReferenceSize.Y);
        // A minimised window has no size; the canvas keeps its last one.
        if (scale <= 0)
            return;
        StandOnScreen(new Vector3(pixels / 2, 0), scale);
        if (pixels == screen && scale == PixelsPerUnit && safe == safeArea)
            return;
        safeArea = safe;
        Padding = new Edges(safe.Left / scale, safe.Top / scale, safe.Right / scale, safe.Bottom / scale);
        screen = pixels;
        PixelsPerUnit = scale;
        NeedsLayout();
    }

    /// <summary>Centres and scales the canvas on the screen, compensating for its parent's transform.</summary>
    private void StandOnScreen(Vector3 middle, float scale)
    {
        if (Transform.Parent is { } parent)
        {
            Transform.Rotation = Quaternion.Identity;
            scale /= Math.Max(parent.Scale.X, 0.0001f);
        }

        Transform.LocalScale = new Vector3(scale);
        if (Transform.Position != middle)
            Transform.Position = middle;
    }

    /// <summary>Returns the canvas's current projection to the screen; null if no camera shows it.</summary>
    internal CanvasProjection? View()
    {
        var height = Host.Current.Platform.Window.Size.Y;
        if (Kind == CanvasKind.Screen)
            return CanvasProjection.Flat(height);
        if (Host.Current.Get<UiSystem>().Views.Of(Object.Layer) is not { } view)
            return null;
        if (FacesCamera && Transform.Rotation != view.Facing)
            Transform.Rotation = view.Facing;
        return FacesCamera ? view.At(Transform.Position) : view.Among(Transform.Position);
    }

    private Vector2 Room()
    {
        if (Kind == CanvasKind.Screen)
            return screen / PixelsPerUnit;
        var width = WantedWidth(float.PositiveInfinity);
        return new Vector2(width, WantedHeight(width, float.PositiveInfinity));
    }
}
