/*
 * Runs passes that write into render targets outside the window's own drawing: a camera drawn with
 * a replacement shader, a texture copied through a material, and a plain clear. Each one ends by
 * binding the window's framebuffer and viewport again, so window drawing can go on afterwards. The
 * two helper renderers are created when first used.
 */
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Color = Driftrow.Engine.Graphics.Color;
using Material = Driftrow.Engine.Graphics.Material;
using Shader = Driftrow.Engine.Graphics.Shader;

namespace Driftrow.Engine.Desktop;

// Passes that draw into a render target immediately and then bind the window's framebuffer again.
public sealed partial class DesktopGraphicsDevice
{
    private readonly Lazy<Blitter> blitter = new(static () => new Blitter());
    private readonly Lazy<ReplacementRenderer> replacementRenderer = new(static () => new ReplacementRenderer());

    public void Render(Camera camera, Shader shader)
    {
        var target = camera.Target ?? throw new InvalidOperationException($"{camera} has no target to render into.");
        Clear(target, Color.Clear);
        replacementRenderer.Value.Draw(camera, target, shader);
        BindWindowFramebuffer();
    }

    public void Blit(Texture source, RenderTarget target, Material material)
    {
        Rlgl.DrawRenderBatchActive();
        blitter.Value.Blit(source, target, material);
        BindWindowFramebuffer();
    }

    public void Clear(RenderTarget target, Color color)
    {
        // Raylib's batch may still hold shapes meant for the framebuffer bound so far; without
        // this flush they would land in the target.
        Rlgl.DrawRenderBatchActive();
        var packed = color.Packed;
        // Red is the lowest byte and alpha the highest: 0xFF0000FF gives 255, 0, 0, 255.
        Rlgl.ClearColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
        Framebuffers.BindAndClear(GpuTarget.Of(target).Framebuffer, target.Width, target.Height);
        BindWindowFramebuffer();
    }

    public void Release(RenderTarget target) => GpuTarget.Release(target);

    private static void BindWindowFramebuffer()
    {
        var (width, height) = WindowSize;
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }
}
