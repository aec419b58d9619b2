/// <summary>The shaders, materials and brush that all parts of the texture painter share.</summary>
public sealed class TexturePainterConfiguration : DataAsset
{
    /// <summary>The brush's shape.</summary>
    public required Texture brushTexture;
    public int brushResolution = 64;

    /// <summary>Added around each painted spot, in texture coordinates.</summary>
    public float brushPadding = 0.0001f;

    /// <summary>Crops the square under the cursor and shapes it.</summary>
    public required Material brushMaterial;

    /// <summary>The replacement shader that renders texture coordinates and paint ids.</summary>
    public required Shader brushShader;
    public required Shader standardShader;
    public required Shader standardShaderNormals;
    public required Shader standardShaderNormalsMetallic;

    /// <summary>Writes the texels of a brush into a mask.</summary>
    public required Material uvPassMaterial;
    public required Shader pixelCounterShader;

    /// <summary>A target for texture coordinates and ids: 8 bits are too coarse for them, and filtering would mix them.</summary>
    internal static RenderTarget NewCoordinateTarget(int width, int height) =>
        new(width, height) { Format = TextureFormat.RGBAHalf, IsSmooth = false };
}
