using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A framebuffer with a colour texture and a depth buffer, for a <see cref="RenderTarget"/> or an intermediate pass.</summary>
internal sealed unsafe class GpuTarget
{
    private readonly uint depth;

    public GpuTarget(int width, int height, PixelFormat format = PixelFormat.UncompressedR8G8B8A8)
    {
        (Width, Height) = (width, height);
        Texture = Framebuffers.CreateColorTexture(width, height, format);
        depth = Rlgl.LoadTextureDepth(width, height, true);
        Framebuffer = Framebuffers.Create(Texture, depth, isRenderBuffer: true);
    }

    ~GpuTarget()
    {
        var framebuffer = Framebuffer;
        var texture = Texture;
        GpuDisposalQueue.Add(() => Free(framebuffer, texture));
    }

    public uint Framebuffer { get; }

    public uint Texture { get; }

    public int Width { get; }

    public int Height { get; }

    public static GpuTarget Of(RenderTarget target)
    {
        IGpuResource resource = target;
        if (resource.GpuHandle is GpuTarget existing)
            return existing;
        var created = new GpuTarget(target.Width, target.Height, FormatOf(target));
        if (!target.IsSmooth)
            GpuTexture.SetFilter(created.Texture, target);
        resource.GpuHandle = created;
        return created;
    }

    /// <summary>
    /// Returns the cached target, or replaces it if its size differs. The old one is freed immediately, because resizing the window creates
    /// many in a row.
    /// </summary>
    public static GpuTarget EnsureSize(ref GpuTarget? target, int width, int height)
    {
        if (target != null && target.Width == width && target.Height == height)
            return target;
        if (target != null)
        {
            GC.SuppressFinalize(target);
            Free(target.Framebuffer, target.Texture);
        }

        return target = new GpuTarget(width, height);
    }

    public static void Release(RenderTarget target)
    {
        IGpuResource resource = target;
        if (resource.GpuHandle is not GpuTarget existing)
            return;

        resource.GpuHandle = null;
        GC.SuppressFinalize(existing);
        Free(existing.Framebuffer, existing.Texture);
    }

    private static PixelFormat FormatOf(RenderTarget target) =>
        target.Format switch
        {
            TextureFormat.RGBAHalf => PixelFormat.UncompressedR16G16B16A16,
            TextureFormat.RG16 => PixelFormat.UncompressedGrayAlpha,
            _ => PixelFormat.UncompressedR8G8B8A8,
        };

    /// <summary>Frees the framebuffer, which includes its depth buffer, and the colour texture.</summary>
    private static void Free(uint framebuffer, uint texture)
    {
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(texture);
    }
}
