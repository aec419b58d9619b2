/*
 * Extends the shared request contract with a bundle result and events that hand the request itself
 * to their handlers.
 */
using Driftrow.Engine.Resources;

namespace Norvella.Assets;

public interface IBundleRequest : IAssetRequest
{
    event Action<IBundleRequest>? ProgressUpdated;

    /// <summary>Raised once, whatever the outcome.</summary>
    event Action<IBundleRequest>? Finished;

    AssetBundle? Bundle { get; set; }
}
