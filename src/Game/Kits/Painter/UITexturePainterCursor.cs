/// <summary>Makes its canvas element follow the pointer and show the size of the brush.</summary>
public sealed class UITexturePainterCursor : Component
{
    private static readonly PerHost<Vector2> pointer = new();
    private static readonly PerHost<float> size = new();

    public float initialBrushSize = 0.2f;

    /// <summary>The cursor's position, in pixels from the bottom left of the window.</summary>
    public static Vector2 position => pointer.Value;

    /// <summary>The width of the brush as a fraction of the screen's width, from 0 to 1.</summary>
    public static float sizeAsScreenWidthPercent => size.Value;

    public static UiElement? cursor => SceneSingleton<UITexturePainterCursor>.Current?.Get<UiElement>();

    public static Canvas? canvas => cursor?.Canvas;

    public static void SetSize(float fractionOfScreenWidth)
    {
        size.Value = fractionOfScreenWidth;
        if (canvas is not { } parent || TexturePainterCamera.viewCamera is not { } camera)
            return;

        parent.EnsureLayout();
        var side = camera.PixelArea.Width * fractionOfScreenWidth / parent.PixelsPerUnit;
        cursor!.SetSize(side, side);
    }

    protected override void OnCreated() => SceneSingleton<UITexturePainterCursor>.Current = this;

    protected override void OnStarted() => SetSize(initialBrushSize);

    protected override void OnFrame()
    {
        // The window may have been resized.
        SetSize(size.Value);
        pointer.Value = Pointer.Position;
        Get<UiElement>()!.ScreenPosition = Pointer.Position;
    }
}
