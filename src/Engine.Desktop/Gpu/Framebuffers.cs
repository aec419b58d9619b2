using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>Short ways to textures that are drawn into, and to the frames that hold them.</summary>
internal static unsafe class Framebuffers
{
    /// <summary>A texture to draw into, smoothed and ending at its edges.</summary>
    public static uint NewColor(int width, int height, PixelFormat format, void* pixels = null)
    {
        var id = Rlgl.LoadTexture(pixels, width, height, format, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }

    /// <summary>A single black pixel, where a program wants a map and there is none.</summary>
    public static uint NewBlack()
    {
        var pixel = 0xFF000000u;
        return NewColor(1, 1, PixelFormat.UncompressedR8G8B8A8, &pixel);
    }

    /// <param name="color">Takes the colours; 0 for none.</param>
    /// <param name="depth">Takes the depths; 0 for none.</param>
    /// <param name="isRenderBuffer">Whether the depths are only tested, never read.</param>
    public static uint NewFrame(uint color, uint depth, bool isRenderBuffer = false)
    {
        // Textures may be made while something else is being drawn into.
        var active = Rlgl.GetActiveFramebuffer();
        var frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        if (color != 0)
            Rlgl.FramebufferAttach(frame, color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        var kind = isRenderBuffer ? FramebufferAttachTextureType.Renderbuffer : FramebufferAttachTextureType.Texture2D;
        if (depth != 0)
            Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, kind, 0);
        Rlgl.EnableFramebuffer(active);
        return frame;
    }

    /// <summary>Turns all drawing to a frame and clears it.</summary>
    public static void Begin(uint frame, int width, int height)
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearScreenBuffers();
    }
}
