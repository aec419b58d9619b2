using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A full-screen pass: runs a fragment shader once for each pixel of a framebuffer.</summary>
/// <param name="fragment">The fragment shader's file name, without ".glsl".</param>
internal sealed class ScreenPass(string fragment)
{
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();

    public ShaderProgram Program { get; } = new("screen.vertex", fragment);

    /// <summary>Runs the pass into a framebuffer. The program must be bound and its uniforms set.</summary>
    public void Run(GpuTarget target) => Run(target.Framebuffer, target.Width, target.Height);

    /// <inheritdoc cref="Run(GpuTarget)"/>
    public void Run(uint framebuffer, int width, int height)
    {
        Framebuffers.BindAndClear(framebuffer, width, height);
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.EnableBackfaceCulling();
    }
}
