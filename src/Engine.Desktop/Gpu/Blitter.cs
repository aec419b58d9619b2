/*
 * Runs a material's shader over a render target with a texture as its main input. An ordinary
 * shader covers the target with a single triangle. A shader with a scatter vertex stage gets six
 * vertices for each source texel instead, and where its output overlaps, the larger value of each
 * channel stays. Programs are built on a shader's first use and then cached.
 */
using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;
using Shader = Driftrow.Engine.Graphics.Shader;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>Copies textures into render targets through the shader of a material.</summary>
internal sealed class Blitter
{
    private const int VerticesPerTexel = 6;

    private readonly Dictionary<Shader, MaterialProgram> programs = [];
    /// <summary>
    /// Holds no attributes, as the vertex shaders work from the vertex index, but core OpenGL
    /// requires a bound vertex array for any draw.
    /// </summary>
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();

    public void Blit(Texture source, RenderTarget target, Material material)
    {
        var shader = material.Shader ?? throw new ArgumentException($"Material \"{material.Name}\" has no shader.", nameof(material));
        var framebuffer = GpuTarget.Of(target).Framebuffer;
        var scatters = shader.ScatterVertex != null;

        // Set the blend mode before the program: changing it makes Raylib bind its default shader.
        Rlgl.SetBlendFactors(Rlgl.ONE, Rlgl.ONE, Rlgl.MAX);
        Rlgl.SetBlendMode(BlendMode.Custom);
        if (scatters)
            Rlgl.EnableColorBlend();
        else
            Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();

        var program = ProgramOf(shader);
        program.Use(material);
        program.Bind(Material.MainTexture, TextureSlots.MainTexture, source);

        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        Rlgl.EnableVertexArray(emptyVertexArray);
        // A 64 x 32 source has 2048 texels, so scattering it draws 12288 vertices.
        Rlgl.DrawVertexArray(0, scatters ? source.Width * source.Height * VerticesPerTexel : 3);
        RenderState.Restore2D();
    }

    private MaterialProgram ProgramOf(Shader shader)
    {
        if (programs.TryGetValue(shader, out var cached))
            return cached;
        var vertex = shader.ScatterVertex ?? ShaderProgram.Include("screen.vertex");
        return programs[shader] = new MaterialProgram(ShaderProgram.FromSource(shader.Name, vertex, shader.Fragment));
    }
}
