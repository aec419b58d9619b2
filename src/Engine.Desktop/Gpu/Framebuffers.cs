using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>Helpers that create and bind framebuffers and their textures.</summary>
internal static unsafe class Framebuffers
{
    /// <summary>Creates a colour texture with linear filtering and clamped edges.</summary>
    public static uint CreateColorTexture(int width, int height, PixelFormat format, void* pixels = null)
    {
        var id = Rlgl.LoadTexture(pixels, width, height, format, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }

    /// <summary>Creates a 1 x 1 black texture, to bind in place of a missing map.</summary>
    public static uint CreateBlackTexture()
    {
        var pixel = 0xFF000000u;
        return CreateColorTexture(1, 1, PixelFormat.UncompressedR8G8B8A8, &pixel);
    }

    /// <param name="color">The colour attachment; 0 for none.</param>
    /// <param name="depth">The depth attachment; 0 for none.</param>
    /// <param name="isRenderBuffer">Whether the depth attachment is a renderbuffer, which can't be sampled.</param>
    public static uint Create(uint color, uint depth, bool isRenderBuffer = false)
    {
        // This can be called in the middle of a pass, so restore the bound framebuffer afterwards.
        var active = Rlgl.GetActiveFramebuffer();
        var framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        if (color != 0)
            Rlgl.FramebufferAttach(framebuffer, color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        var kind = isRenderBuffer ? FramebufferAttachTextureType.Renderbuffer : FramebufferAttachTextureType.Texture2D;
        if (depth != 0)
            Rlgl.FramebufferAttach(framebuffer, depth, FramebufferAttachType.Depth, kind, 0);
        Rlgl.EnableFramebuffer(active);
        return framebuffer;
    }

    /// <summary>Binds a framebuffer, sets the viewport and clears it.</summary>
    public static void BindAndClear(uint framebuffer, int width, int height)
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearScreenBuffers();
    }
}
