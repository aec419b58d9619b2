/// <summary>
/// Measures how much of the <see cref="PaintableObject"/> on the same object is painted. Reduces the mask to one pixel on the GPU, and
/// reads only that back.
/// </summary>
public sealed class PixelCounter : Component
{
    public TexturePainterConfiguration config = null!;

    /// <summary>The number of points along each side of the square grid on which the mask is sampled.</summary>
    public int sampleResolution = 16;

    private readonly RenderTarget result = new(1, 1) { Format = TextureFormat.RG16 };
    private Material? material;
    private RenderTarget? mask;

    /// <summary>Raised after each paint pass.</summary>
    public EventList onCountChanged { get; } = new();

    /// <summary>The painted amount, from 0 to 255.</summary>
    public int Count()
    {
        if (mask == null || material == null)
            return 0;

        Rendering.Blit(mask, result, material);
        return (byte)result.Pixels[0];
    }

    /// <summary>The painted amount, from 0 to 1.</summary>
    public float CountDt() => Count() / 255f;

    public void debugCount() => EngineLog.Info($"Pixels = {Count()}");

    protected override void OnStarted()
    {
        var paintable = Get<PaintableObject>()!;
        mask = paintable.GetPaintMask();
        paintable.onPainted.Add(onCountChanged.Invoke);
        material = new Material { Shader = config.pixelCounterShader };
        material.SetFloat("_SampleResolution", sampleResolution);
    }
}
