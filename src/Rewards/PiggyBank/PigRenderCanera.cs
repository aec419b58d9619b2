/// <summary>Keeps the render target of the pig's camera at the window's size.</summary>
public sealed class PigRenderCanera : Component
{
    public readonly EventList<RenderTarget> OnResolutionChanged = new();
    public Camera cameraTarget = null!;

    private RenderTarget? currentTexture;
    private Vector2 cachedResolution;

    private static Vector2 WindowSize => Vector2.Max(Host.Current.Platform.Window.Size, Vector2.One);

    /// <summary>Replaces the texture. The old one's GPU memory is freed once nothing refers to it.</summary>
    public void _refresh()
    {
        var (width, height) = ((int)WindowSize.X, (int)WindowSize.Y);
        currentTexture = new RenderTarget(width, height) { Name = $"RT_AutoResoltion_{width}_{height}" };
        OnResolutionChanged.Invoke(currentTexture);
        cameraTarget.Target = currentTexture;
    }

    protected override void OnStarted() => _refresh();

    protected override void OnFrame()
    {
        if (WindowSize == cachedResolution)
            return;
        cachedResolution = WindowSize;
        _refresh();
    }
}
