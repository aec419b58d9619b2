/// <summary>
/// Makes a mesh with texture coordinates paintable: the brush paints a mask, and the reveal texture shows where the mask is painted.
/// </summary>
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

    /// <summary>An optional image that displays the mask.</summary>
    public RawImage? debugImage;

    private Material material = null!;

    /// <summary>The enabled paintable objects, in the order in which they were enabled.</summary>
    public static List<PaintableObject> objects => registry.Value;

    /// <summary>Raised after each paint pass, whether or not the brush touched the object.</summary>
    public EventList onPainted { get; } = new();

    /// <summary>The paint mask: white, opaque where painted and transparent elsewhere.</summary>
    public RenderTarget paintMask { get; private set; } = null!;

    /// <summary>Identifies this object's surface in the brush texture; unique among the enabled objects.</summary>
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

    /// <summary>Paints the mask at every texture coordinate that the brush texture contains with this object's id.</summary>
    internal void Apply(Texture brush)
    {
        config.uvPassMaterial.SetFloat(ObjectId, id);
        Rendering.Blit(brush, paintMask, config.uvPassMaterial);
    }

    protected override void OnCreated()
    {
        // Copy the material, because the mask and the id are specific to this object.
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

    // Paints in the late frame, after the cursor and all objects have moved.
    protected override void OnLateFrame()
    {
        if (Pointer.IsHeld)
            Paint();
    }

    protected override void OnDisabled()
    {
        objects.Remove(this);

        // Clear the id: the object may stay visible while another one reuses its id.
        material.SetFloat(ObjectId, 0);
    }

    private static Texture FlatNormalMap() => new(1, 1, [new Color(0.5f, 0.5f, 1).Packed]);
}
