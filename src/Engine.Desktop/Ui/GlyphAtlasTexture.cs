using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Ui;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Ui;

/// <summary>The GPU texture of the glyph atlas.</summary>
internal sealed unsafe class GlyphAtlasTexture
{
    private uint id;
    private GlyphAtlas? source;
    private int version;

    /// <summary>Returns the texture's OpenGL id, uploading the atlas first if glyphs were added.</summary>
    public uint IdOf(GlyphAtlas atlas)
    {
        if (source == atlas && version == atlas.Version)
            return id;
        source = atlas;
        version = atlas.Version;
        fixed (byte* pixels = atlas.Pixels)
        {
            if (id == 0)
                id = Framebuffers.CreateColorTexture(GlyphAtlas.Width, GlyphAtlas.Height, PixelFormat.UncompressedGrayscale, pixels);
            else
                Rlgl.UpdateTexture(id, 0, 0, GlyphAtlas.Width, GlyphAtlas.Height, PixelFormat.UncompressedGrayscale, pixels);
        }

        return id;
    }
}
