namespace Driftrow.Engine.Graphics;

/// <summary>
/// GLSL source that comes with the content. Its uniforms are the named values of a <see cref="Material"/>. On a mesh's
/// material it defines <c>void shade(inout Surface surface)</c>, and the engine lights the result. For
/// <see cref="Camera.RenderWithShader"/> and <see cref="Rendering.Blit"/> it is a whole fragment stage.
/// </summary>
/// <param name="Name">Shown when it does not compile.</param>
/// <param name="Fragment">The source, without a version line.</param>
public sealed record Shader(string Name, string Fragment)
{
    /// <summary>
    /// A vertex stage that makes a blit scatter: it runs for six vertices per source texel, and places their two triangles
    /// anywhere in the target. Each channel of the target keeps the larger of its old and new value.
    /// </summary>
    public string? ScatterVertex { get; init; }
}
