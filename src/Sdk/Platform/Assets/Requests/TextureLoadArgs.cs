/*
 * Immutable texture load settings whose shorter constructors chain down to RG32, all mip levels
 * and non-linear data.
 */
using Driftrow.Engine.Graphics;

namespace Norvella.Assets;

public sealed record TextureLoadArgs(TextureFormat Format, int MipCount, bool Linear) : ITextureLoadArgs
{
    public TextureLoadArgs()
        : this(TextureFormat.RG32) { }

    public TextureLoadArgs(TextureFormat format)
        : this(format, Texture.AllMipLevels, Linear: false) { }
}
