/*
 * Extends the shared request contract with a texture result, the arguments for loading it and
 * events that pass the request itself.
 */
using Driftrow.Engine.Graphics;

namespace Norvella.Assets;

public interface ITextureRequest : IAssetRequest
{
    event Action<ITextureRequest>? ProgressUpdated;

    /// <summary>Raised once, whatever the outcome.</summary>
    event Action<ITextureRequest>? Finished;

    Texture? LoadedTexture { get; set; }

    ITextureLoadArgs TextureLoadArgs { get; }
}
