/*
 * Gathers what the painter needs, compiling the reveal shader source in three variants that differ
 * in their defines.
 */
namespace Driftrow.Content.Kits.Painter;

/// <summary>The painter's shaders and a round brush with a soft edge.</summary>
internal static class PainterSetup
{
    /// <summary>
    /// Returns new objects on each call. The brush is opaque up to about 0.39 from its centre (0.5
    /// - 1/9) and fades to nothing at 0.5.
    /// </summary>
    public static TexturePainterConfiguration Configuration() =>
        new()
        {
            brushTexture = ProceduralTexture.Of(
                64,
                static at => Color.White.WithAlpha(Math.Clamp((0.5f - Vector2.Distance(at, new Vector2(0.5f))) * 9, 0, 1))
            ),
            brushMaterial = new Material { Shader = Load("brush") },
            brushShader = Load("coordinates"),
            standardShader = Load("reveal"),
            standardShaderNormals = Load("reveal", "#define NORMALS\n"),
            standardShaderNormalsMetallic = Load("reveal", "#define NORMALS\n#define METALLIC\n"),
            uvPassMaterial = new Material { Shader = Load("uv-pass") with { ScatterVertex = Source("uv-pass-vertex") } },
            pixelCounterShader = Load("count"),
        };

    /// <summary>
    /// The defines must precede the source that tests them, each ending in a line break.
    /// </summary>
    private static Shader Load(string name, string defines = "") => new(name, defines + Source(name));

    /// <summary>
    /// Fails here, with the name, when the text is absent.
    /// </summary>
    private static string Source(string name) =>
        ResourceStore.Text($"shaders/painter/{name}") ?? throw new InvalidOperationException($"The shader file painter/{name} is missing.");
}
