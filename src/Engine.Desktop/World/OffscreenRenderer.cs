using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Renders cameras into their render targets. Small targets are supersampled at twice their size, for smooth edges.</summary>
internal sealed class OffscreenRenderer
{
    private const int LargestSmoothed = 512;

    private readonly ScreenPass shrink = new("shrink.fragment");
    private GpuTarget? large;

    /// <param name="camera">A camera with a target.</param>
    /// <param name="draw">Draws the camera's view into the bound framebuffer.</param>
    public void Take(Camera camera, Action draw)
    {
        var target = GpuTarget.Of(camera.Target!);
        if (Math.Max(target.Width, target.Height) > LargestSmoothed)
        {
            ViewportClear.Part(camera, target.Frame, target.Width, target.Height);
            draw();
        }
        else
        {
            var (width, height) = (target.Width * 2, target.Height * 2);
            ViewportClear.Part(camera, GpuTarget.Sized(ref large, width, height).Frame, width, height);
            draw();
            Shrink(large!, target);
        }

        Rlgl.DisableFramebuffer();
    }

    private void Shrink(GpuTarget from, GpuTarget to)
    {
        RenderState.Opaque(isUpsideDown: false);
        shrink.Program.Use();
        shrink.Program.Set("picture", 0, from.Texture);
        shrink.Fill(to);
        RenderState.Flat();
    }
}
