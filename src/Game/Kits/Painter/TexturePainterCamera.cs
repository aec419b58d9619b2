/// <summary>
/// Renders the texture coordinates and paint ids visible to its object's camera, and crops the area under the cursor into the brush
/// texture.
/// </summary>
public sealed class TexturePainterCamera : Component
{
    public TexturePainterConfiguration config = null!;

    /// <summary>An optional image that displays the brush texture.</summary>
    public RawImage? debugImage;

    private Camera camera = null!;
    private RenderTarget brush = null!;
    private long preparedInFrame = -1;

    public static Camera? viewCamera => Current?.camera;

    public static RenderTarget? brushRenderTexture => Current?.brush;

    /// <summary>The rendered texture coordinates and ids, at the size of the camera's viewport.</summary>
    public RenderTarget? viewCameraTexure { get; private set; }

    public float aspect { get; private set; }

    internal static TexturePainterCamera? Current => SceneSingleton<TexturePainterCamera>.Current;

    /// <summary>
    /// Renders the brush, at most once per frame. Called before each paint pass, so that the order of components does not matter.
    /// </summary>
    public void PrepareBrush()
    {
        if (preparedInFrame == Clock.Frame)
            return;
        preparedInFrame = Clock.Frame;

        var view = FitToCamera();
        var target = camera.Target;
        var viewport = camera.Viewport;
        var cursor = UITexturePainterCursor.position - new Vector2(camera.PixelArea.X, camera.PixelArea.Y);
        camera.Target = view;
        camera.Viewport = new(0, 0, 1, 1);
        try
        {
            camera.RenderWithShader(config.brushShader);
        }
        finally
        {
            camera.Target = target;
            camera.Viewport = viewport;
        }

        var size = UITexturePainterCursor.sizeAsScreenWidthPercent * new Vector2(1, aspect);
        var corner = (cursor / new Vector2(view.Width, view.Height)) - (size / 2);
        config.brushMaterial.SetVector("_OffsetScale", new Vector4(corner, size.X, size.Y));
        Rendering.Blit(view, brush, config.brushMaterial);
    }

    protected override void OnCreated()
    {
        SceneSingleton<TexturePainterCamera>.Current = this;
        camera = Get<Camera>()!;
        FitToCamera();
        brush = TexturePainterConfiguration.NewCoordinateTarget(config.brushResolution, config.brushResolution);
        config.brushMaterial.SetTexture("_BrushTex", config.brushTexture);
        debugImage?.Texture = brush;
    }

    protected override void OnLateFrame() => PrepareBrush();

    private RenderTarget FitToCamera()
    {
        var width = Math.Max(1, (int)camera.PixelArea.Width);
        var height = Math.Max(1, (int)camera.PixelArea.Height);
        if (viewCameraTexure is { } known && (known.Width, known.Height) == (width, height))
            return known;

        viewCameraTexure?.Release();
        aspect = (float)width / height;
        return viewCameraTexure = TexturePainterConfiguration.NewCoordinateTarget(width, height);
    }
}
