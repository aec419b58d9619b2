/// <summary>The shaders, materials and brush that all parts of the texture painter share.</summary>
public sealed class TexturePainterConfiguration : DataAsset
{
    /// <summary>The brush's shape.</summary>
    public required Texture brushTexture;
    public int brushResolution = 64;

    /// <summary>The padding around each painted spot, in texture coordinates.</summary>
    public float brushPadding = 0.0001f;

    /// <summary>The material that crops the square under the cursor and masks it with the brush's shape.</summary>
    public required Material brushMaterial;

    /// <summary>The replacement shader that renders texture coordinates and paint ids.</summary>
    public required Shader brushShader;
    public required Shader standardShader;
    public required Shader standardShaderNormals;
    public required Shader standardShaderNormalsMetallic;

    /// <summary>The material that writes a brush's texels into a paint mask.</summary>
    public required Material uvPassMaterial;
    public required Shader pixelCounterShader;

    /// <summary>
    /// Creates a render target for texture coordinates and ids: half-float because 8 bits are too coarse, and unfiltered because filtering
    /// would mix them.
    /// </summary>
    internal static RenderTarget NewCoordinateTarget(int width, int height) =>
        new(width, height) { Format = TextureFormat.RGBAHalf, IsSmooth = false };
}
