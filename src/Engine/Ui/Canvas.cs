using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// The root of a UI tree. A screen canvas is 1080 by 1920 units, extended in one direction to fill the window, and the world positions of
/// its elements are screen pixels. A world canvas is at its object's position, with the object's scale as the size of a unit; it is visible
/// while an on-screen camera renders its layer.
/// </summary>
public sealed class Canvas : UiElement
{
    public const float DefaultReferenceDpi = 96;

    /// <summary>The lowest sort order of system views. The game and the tester panel use lower orders.</summary>
    public const int SystemViewOrder = 3000;

    /// <summary>The minimum size of a screen canvas, in units.</summary>
    public static readonly Vector2 ReferenceSize = new(1080, 1920);

    private Vector2 screenSize;
    private Edges safeArea;

    /// <summary>Units per inch, for sizes that are given in millimetres.</summary>
    public float ReferenceDpi { get; set; } = DefaultReferenceDpi;

    public CanvasKind Kind
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Canvases with a higher order are drawn on top. World canvases are always below screen canvases.</summary>
    public int SortOrder { get; set; }

    /// <summary>A fixed scale in pixels per unit; 0 to scale with the window.</summary>
    public float FixedScale
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Whether the canvas receives input even while the game's <see cref="EventSystem"/> is disabled; for tools.</summary>
    public bool IsDocument { get; set; }

    /// <summary>Whether the canvas, while shown, blocks the back key and raw presses for the game and all lower canvases.</summary>
    public bool IsModal { get; set; }

    /// <summary>Whether the back key was pressed in this step with no modal canvas above this one.</summary>
    public bool BackPressed => Host.Current.Input.BackWentDown && Host.Current.Get<UiSystem>().IsAboveModals(this);

    /// <summary>
    /// Whether a world canvas is a billboard that is drawn over the world. Otherwise it keeps its object's rotation and can be hidden by
    /// objects in front of it.
    /// </summary>
    public bool FacesCamera { get; set; } = true;

    /// <summary>The scale of a screen canvas, in pixels per canvas unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>The primary sort key: the sort order, with world canvases below all screen canvases.</summary>
    internal int SortKey => Kind == CanvasKind.World ? int.MinValue / 2 + SortOrder : SortOrder;

    internal int SequenceNumber { get; private set; }

    /// <summary>
    /// Makes the canvas a system view, such as an ad, which is drawn and receives input above the game and the tester panel.
    /// </summary>
    /// <param name="order">The sort order among system views.</param>
    /// <param name="modal">False if the rest of the screen stays usable.</param>
    public Canvas AsSystemView(int order, bool modal = true)
    {
        SortOrder = SystemViewOrder + order;
        IsDocument = true;
        IsModal = modal;
        return this;
    }

    /// <summary>Moves the canvas above all others with the same sort order.</summary>
    public void BringToFront() => SequenceNumber = Host.Current.Get<UiSystem>().NextSequenceNumber();

    /// <summary>Recomputes the layout if anything changed.</summary>
    public void EnsureLayout()
    {
        if (Kind == CanvasKind.Screen)
            FitToScreen();
        if (IsStale)
            Resize(RootSize());
    }

    /// <summary>Returns an element's lower left corner, in canvas units from the canvas's centre.</summary>
    public Vector2 PositionOf(UiElement element)
    {
        EnsureLayout();
        var corner = element.Transform.TransformPoint(new Vector3(element.Area.Corner, 0));
        var local = Transform.InverseTransformPoint(corner);
        return new Vector2(local.X, local.Y);
    }

    protected internal override void OnEnabled()
    {
        BringToFront();
        Host.Current.Get<UiSystem>().Add(this);
    }

    protected internal override void OnDisabled() => Host.Current.Get<UiSystem>().Remove(this);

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

    private Vector2 RootSize()
    {
        if (Kind == CanvasKind.Screen)
            return screenSize / PixelsPerUnit;
        var width = PreferredWidth(float.PositiveInfinity);
        return new Vector2(width, PreferredHeight(width, float.PositiveInfinity));
    }
}
