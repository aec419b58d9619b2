/*
 * Keeps the OpenGL copy of an engine texture and hands out its id. IdOf is the way in: it passes
 * render targets on to GpuTarget, and otherwise takes the upload stored in the texture's GpuHandle
 * or creates and stores one. It then compares version numbers to decide whether the pixels must be
 * sent again.
 */
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A texture uploaded to the GPU.</summary>
internal sealed unsafe class GpuTexture
{
    private readonly uint id;
    private int version;

    private GpuTexture(Texture texture)
    {
        version = texture.Version;
        fixed (uint* pixels = AlphaBleed.Apply(texture))
        {
            id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        }

        SetFilter(id, texture);
    }

    ~GpuTexture()
    {
        // Finalizers run on the garbage collector's thread, but OpenGL calls need the thread that
        // owns the context, so the unload is queued. The local copy makes the lambda capture the
        // number instead of this dying object.
        var old = id;
        GpuDisposalQueue.Add(() => Rlgl.UnloadTexture(old));
    }

    /// <summary>Returns a texture's OpenGL id, uploading the texture first if it is new or has changed.</summary>
    public static uint IdOf(Texture texture)
    {
        if (texture is RenderTarget target)
            return GpuTarget.Of(target).Texture;
        IGpuResource resource = texture;
        if (resource.GpuHandle is not GpuTexture uploaded)
        {
            uploaded = new GpuTexture(texture);
            resource.GpuHandle = uploaded;
        }

        if (uploaded.version != texture.Version)
            uploaded.Reupload(texture);
        return uploaded.id;
    }

    internal static void SetFilter(uint id, Texture texture)
    {
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, texture.IsSmooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST);
        if (texture.IsSmooth)
            GenerateMipmaps(id, texture);
        else
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
    }

    /// <summary>Generates mipmaps, which prevent flicker when the texture is drawn much smaller than its size.</summary>
    private static void GenerateMipmaps(uint id, Texture texture)
    {
        int levels;
        Rlgl.GenTextureMipmaps(id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    private void Reupload(Texture texture)
    {
        version = texture.Version;
        fixed (uint* pixels = AlphaBleed.Apply(texture))
        {
            // Overwrites the existing storage from its corner, so the id, wrap mode and filters
            // stay as they were, and the size must match the first upload.
            Rlgl.UpdateTexture(id, 0, 0, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
        }

        // The update replaces only the full-size level; without this, the smaller levels would
        // still show the old pixels.
        if (texture.IsSmooth)
            GenerateMipmaps(id, texture);
    }
}
