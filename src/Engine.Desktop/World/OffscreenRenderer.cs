using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Renders cameras into their render targets. Small targets are supersampled at twice their size, for smooth edges.</summary>
internal sealed class OffscreenRenderer
{
    private const int MaxSupersampledSize = 512;

    private readonly ScreenPass downsamplePass = new("shrink.fragment");
    private GpuTarget? supersampledTarget;

    /// <param name="camera">A camera with a target.</param>
    /// <param name="draw">Draws the camera's view into the bound framebuffer.</param>
    public void Render(Camera camera, Action draw)
    {
        var target = GpuTarget.Of(camera.Target!);
        if (Math.Max(target.Width, target.Height) > MaxSupersampledSize)
        {
            ViewportClear.BindAndClear(camera, target.Framebuffer, target.Width, target.Height);
            draw();
        }
        else
        {
            var (width, height) = (target.Width * 2, target.Height * 2);
            ViewportClear.BindAndClear(camera, GpuTarget.EnsureSize(ref supersampledTarget, width, height).Framebuffer, width, height);
            draw();
            Downsample(supersampledTarget!, target);
        }

        Rlgl.DisableFramebuffer();
    }

    private void Downsample(GpuTarget from, GpuTarget to)
    {
        RenderState.Opaque(isUpsideDown: false);
        downsamplePass.Program.Use();
        downsamplePass.Program.Set("picture", 0, from.Texture);
        downsamplePass.Run(to);
        RenderState.Restore2D();
    }
}
