using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>Runs a program once for each pixel of a frame.</summary>
/// <param name="fragment">The file of its fragment stage, without its last ending.</param>
internal sealed class ScreenPass(string fragment)
{
    private readonly uint noCorners = Rlgl.LoadVertexArray();

    public ShaderProgram Program { get; } = new("screen.vertex", fragment);

    /// <summary>Fills a frame. The program must be in use, with all its values set.</summary>
    public void Fill(GpuTarget target) => Fill(target.Frame, target.Width, target.Height);

    /// <inheritdoc cref="Fill(GpuTarget)"/>
    public void Fill(uint frame, int width, int height)
    {
        Framebuffers.Begin(frame, width, height);
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(noCorners);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.EnableBackfaceCulling();
    }
}
