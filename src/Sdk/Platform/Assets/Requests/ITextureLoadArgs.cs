using Driftrow.Engine.Graphics;

namespace Norvella.Assets;

public interface ITextureLoadArgs
{
    TextureFormat Format { get; }

    /// <summary>The number of mip levels; -1 for all.</summary>
    int MipCount { get; }

    bool Linear { get; }
}
