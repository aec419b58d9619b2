using System.Numerics;

namespace Driftrow.Engine.Ui;

public sealed partial class Canvas
{
    private Vector2 screenSize;
    private Edges safeArea;

    /// <summary>The scale of a screen canvas, in pixels per canvas unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Returns an element's lower left corner, in canvas units from the canvas's centre.</summary>
    public Vector2 PositionOf(UiElement element)
    {
        EnsureLayout();
        var corner = element.Transform.TransformPoint(new Vector3(element.Area.Corner, 0));
        var local = Transform.InverseTransformPoint(corner);
        return new Vector2(local.X, local.Y);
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
        CenterOnScreen(new Vector3(pixels / 2, 0), scale);
        if (pixels == screenSize && scale == PixelsPerUnit && safe == safeArea)
            return;
        safeArea = safe;
        Padding = new Edges(safe.Left / scale, safe.Top / scale, safe.Right / scale, safe.Bottom / scale);
        screenSize = pixels;
        PixelsPerUnit = scale;
        InvalidateLayout();
    }

    /// <summary>Centres and scales the canvas on the screen, compensating for its parent's transform.</summary>
    private void CenterOnScreen(Vector3 center, float scale)
    {
        if (Transform.Parent is { } parent)
        {
            Transform.Rotation = Quaternion.Identity;
            scale /= Math.Max(parent.Scale.X, 0.0001f);
        }

        Transform.LocalScale = new Vector3(scale);
        if (Transform.Position != center)
            Transform.Position = center;
    }

    /// <summary>Returns the canvas's current projection to the screen; null if no camera shows it.</summary>
    internal CanvasProjection? GetProjection()
    {
        var height = Host.Current.Platform.Window.Size.Y;
        if (Kind == CanvasKind.Screen)
            return CanvasProjection.ForScreen(height);
        if (Host.Current.Get<UiSystem>().Views.ForLayer(Object.Layer) is not { } view)
            return null;
        if (FacesCamera && Transform.Rotation != view.CameraRotation)
            Transform.Rotation = view.CameraRotation;
        return FacesCamera ? view.ProjectionAt(Transform.Position) : view.DepthTestedProjectionAt(Transform.Position);
    }

    private Vector2 RootSize()
    {
        if (Kind == CanvasKind.Screen)
            return screenSize / PixelsPerUnit;
        var width = PreferredWidth(float.PositiveInfinity);
        return new Vector2(width, PreferredHeight(width, float.PositiveInfinity));
    }
}
