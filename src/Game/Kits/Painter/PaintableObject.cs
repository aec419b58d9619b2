/// <summary>On a rendered mesh with texture coordinates: the brush paints a mask, and the reveal texture shows where it is painted.</summary>
public sealed class PaintableObject : Component
{
    private const string ObjectId = "_ObjectID";
    private const int IdStep = 5;

    private static readonly PerHost<List<PaintableObject>> registry = new(static () => []);

    public TexturePainterConfiguration config = null!;
    public Texture revealTexture = null!;
    public bool useNormalMap;
    public Texture? revealNormalMap;
    public bool useMetallicMap;
    public Texture? revealMetallicMap;
    public int paintTextureResolution = 256;

    /// <summary>Shows the mask.</summary>
    public RawImage? debugImage;

    private Material material = null!;

    /// <summary>The enabled ones, in the order of enabling.</summary>
    public static List<PaintableObject> objects => registry.Value;

    /// <summary>Raised after each paint pass, whether or not the brush touched the object.</summary>
    public EventList onPainted { get; } = new();

    /// <summary>White, and opaque where it is painted.</summary>
    public RenderTarget paintMask { get; private set; } = null!;

    /// <summary>Tells its surface from others in the brush; unique among the enabled objects.</summary>
    public int id { get; private set; }

    public RenderTarget GetPaintMask() => paintMask;

    public int GetID() => id;

    public void Clear() => paintMask.Clear(Color.White.WithAlpha(0));

    public void Paint()
    {
        if (TexturePainterCamera.Current is not { } camera)
            return;

        camera.PrepareBrush();
        Apply(TexturePainterCamera.brushRenderTexture!);
        onPainted.Invoke();
    }

    /// <summary>Paints the texels whose coordinates a brush holds together with this object's id.</summary>
    internal void Apply(Texture brush)
    {
        config.uvPassMaterial.SetFloat(ObjectId, id);
        Rendering.Blit(brush, paintMask, config.uvPassMaterial);
    }

    protected override void OnCreated()
    {
        // Mask and id belong to this object alone.
        var renderer = Get<MeshRenderer>()!;
        material = renderer.Material.Copy();
        renderer.Material = material;
        material.Shader =
            useMetallicMap ? config.standardShaderNormalsMetallic
            : useNormalMap ? config.standardShaderNormals
            : config.standardShader;

        paintMask = new RenderTarget(paintTextureResolution, paintTextureResolution);
        debugImage?.Texture = paintMask;
        material.SetTexture("_RevealTex", revealTexture);
        material.SetTexture("_MaskTex", paintMask);
        if (useNormalMap || useMetallicMap)
            material.SetTexture("_RevealNormalTex", (useNormalMap ? revealNormalMap : null) ?? FlatNormalMap());
        if (useMetallicMap)
            material.SetTexture("_RevealMetallicTex", revealMetallicMap ?? Texture.White);

        config.uvPassMaterial.SetFloat("_BrushResolution", config.brushResolution);
        config.uvPassMaterial.SetFloat("_Tolerance", config.brushPadding);
    }

    protected override void OnEnabled()
    {
        id = IdStep;
        while (objects.Exists(other => other.id == id))
            id += IdStep;
        objects.Add(this);
        EngineLog.Info($"{Object.Name} ID = {id}");
        material.SetFloat(ObjectId, id);
    }

    protected override void OnStarted() => Clear();

    // Late, when the cursor and everything that moves have their places.
    protected override void OnLateFrame()
    {
        if (Pointer.IsHeld)
            Paint();
    }

    protected override void OnDisabled()
    {
        objects.Remove(this);

        // It may stay visible, and another object may get its id.
        material.SetFloat(ObjectId, 0);
    }

    private static Texture FlatNormalMap() => new(1, 1, [new Color(0.5f, 0.5f, 1).Packed]);
}
