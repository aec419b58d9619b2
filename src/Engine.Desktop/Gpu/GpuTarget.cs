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
        Texture = Framebuffers.NewColor(width, height, format);
        depth = Rlgl.LoadTextureDepth(width, height, true);
        Frame = Framebuffers.NewFrame(Texture, depth, isRenderBuffer: true);
    }

    ~GpuTarget()
    {
        var frame = Frame;
        var texture = Texture;
        GpuDisposalQueue.Add(() => Free(frame, texture));
    }

    public uint Frame { get; }

    public uint Texture { get; }

    public int Width { get; }

    public int Height { get; }

    public static GpuTarget Of(RenderTarget target)
    {
        IGpuResource displayed = target;
        if (displayed.OnDisplay is GpuTarget known)
            return known;
        var made = new GpuTarget(target.Width, target.Height, FormatOf(target));
        if (!target.IsSmooth)
            GpuTexture.SetFilter(made.Texture, target);
        displayed.OnDisplay = made;
        return made;
    }

    /// <summary>
    /// Returns the cached target, or replaces it if its size differs. The old one is freed immediately, because resizing the window creates
    /// many in a row.
    /// </summary>
    public static GpuTarget Sized(ref GpuTarget? target, int width, int height)
    {
        if (target != null && target.Width == width && target.Height == height)
            return target;
        if (target != null)
        {
            GC.SuppressFinalize(target);
            Free(target.Frame, target.Texture);
        }

        return target = new GpuTarget(width, height);
    }

    public static void Release(RenderTarget target)
    {
        IGpuResource displayed = target;
        if (displayed.OnDisplay is not GpuTarget known)
            return;

        displayed.OnDisplay = null;
        GC.SuppressFinalize(known);
        Free(known.Frame, known.Texture);
    }

    private static PixelFormat FormatOf(RenderTarget target) =>
        target.Format switch
        {
            TextureFormat.RGBAHalf => PixelFormat.UncompressedR16G16B16A16,
            TextureFormat.RG16 => PixelFormat.UncompressedGrayAlpha,
            _ => PixelFormat.UncompressedR8G8B8A8,
        };

    /// <summary>Frees the framebuffer, which includes its depth buffer, and the colour texture.</summary>
    private static void Free(uint frame, uint texture)
    {
        Rlgl.UnloadFramebuffer(frame);
        Rlgl.UnloadTexture(texture);
    }
}
