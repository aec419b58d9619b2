/*
 * Defines how the app fetches and manages files by identifier or URL, with parallel groups of
 * calls for plain files, textures and bundles. Downloads return nothing and report through
 * separate success and failure callbacks, while loads return a request whose single finished
 * callback has to check the outcome itself. Configured resources carry their minimum version in
 * the variant, whereas calls by URL take it from the caller. For a resource with variants, the
 * calls that name none need a matching default variant to have been added first.
 */
using Driftrow.Engine.Graphics;

namespace Norvella.Assets;

/// <summary>
/// Files that are not shipped with the app: configured resources by identifier, and temporary ones by URL. Overloads without
/// a variant use the default variant. An identifier or variant that is not configured throws <see cref="ArgumentException"/>.
/// Main thread only; callbacks may run before the call returns.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/assetsServiceType", "Norvella.Assets.AssetsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAssetsService : ICoreService
{
    /// <summary>
    /// AssetsResource.GetVariant() follows the order of the resource's own variants, not the order
    /// of these calls: for variants "a" and "b", adding "b" and then "a" still selects "a".
    /// </summary>
    void AddDefaultVariant(string variant);

    /// <summary>
    /// AssetsResource.GetVariant() reads this list through Core.Assets and throws when a resource
    /// has variants but none of them is listed here.
    /// </summary>
    IReadOnlyList<string> GetDefaultVariants();

    bool IsDownloadingResource(string id);

    bool IsDownloadingResource(string id, string variant);

    IAssetRequest? GetCurrentDownloadRequest(string id);

    IAssetRequest? GetCurrentDownloadRequest(string id, string variant);

    void CancelDownload(string id);

    void CancelDownload(string id, string variant);

    /// <summary>
    /// A variant's requiredVersion is a minimum: when it is 2, ConfiguredVariant.IsCached accepts a
    /// cached version 3 but not a cached version 1.
    /// </summary>
    bool IsResourceUpToDate(string id);

    bool IsResourceUpToDate(string id, string variant);

    void DeleteCachedResource(string id);

    void DeleteCachedResource(string id, string variant);

    void DownloadResource(string id);

    void DownloadResource(string id, string variant);

    /// <summary>
    /// The order is progress, success, failure. The last two have the same type, so swapping them
    /// still compiles.
    /// </summary>
    void DownloadResource(
        string id,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    );

    void DownloadResource(
        string id,
        string variant,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    );

    /// <summary>Downloads a file into the temporary cache, unless this version or a later one is already cached.</summary>
    void DownloadTemporaryResource(
        string? url,
        uint version,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    );

    bool IsTemporaryResourceUpToDate(string url, uint version);

    void DeleteTemporaryResource(string url);

    /// <summary>The absolute path at which the resource is cached, whether or not a file is there.</summary>
    string GetCachedResourcePath(string id);

    string GetCachedResourcePath(string id, string variant);

    /// <summary>The absolute path of the cached file; null when the URL was never downloaded.</summary>
    string? GetCachedTemporaryResourcePath(string url);

    ITextureRequest LoadTexture(string id);

    /// <summary>
    /// As the callback may run before this call returns, it should use the request it is given, not
    /// the variable that receives the result.
    /// </summary>
    ITextureRequest LoadTexture(string id, Action<ITextureRequest>? finished);

    ITextureRequest LoadTexture(string id, Action<ITextureRequest>? finished, Action<ITextureRequest>? progress);

    /// <summary>
    /// A bare null as the second argument is ambiguous between this overload and the one taking a
    /// callback, so name the argument or cast it.
    /// </summary>
    ITextureRequest LoadTexture(string id, string variant);

    ITextureRequest LoadTexture(string id, string variant, Action<ITextureRequest>? finished);

    /// <summary>
    /// Here finished comes before progress, the reverse of the download calls, and both have the
    /// same type, so the compiler can't catch a swap.
    /// </summary>
    ITextureRequest LoadTexture(string id, string variant, Action<ITextureRequest>? finished, Action<ITextureRequest>? progress);

    ITextureRequest LoadTemporaryTexture(string url, uint version);

    ITextureRequest LoadTemporaryTexture(string url, uint version, Action<ITextureRequest>? finished, Action<ITextureRequest>? progress);

    ITextureRequest LoadTemporaryTexture(string url, uint version, TextureFormat format, int mipCount, bool linear);

    ITextureRequest LoadTemporaryTexture(
        string url,
        uint version,
        TextureFormat format,
        Action<ITextureRequest>? finished,
        Action<ITextureRequest>? progress
    );

    ITextureRequest LoadTemporaryTexture(
        string url,
        uint version,
        TextureFormat format,
        int mipCount,
        bool linear,
        Action<ITextureRequest>? finished,
        Action<ITextureRequest>? progress
    );

    bool IsBundleUpToDate(string id);

    bool IsBundleUpToDate(string id, string variant);

    /// <summary>
    /// A bundle already in memory is found by the variant's resourceName. A request that needed no
    /// download has a null FileDownloadRequest.
    /// </summary>
    IBundleRequest LoadBundle(string id);

    IBundleRequest LoadBundle(string id, Action<IBundleRequest>? finished);

    IBundleRequest LoadBundle(string id, Action<IBundleRequest>? finished, Action<IBundleRequest>? progress);

    IBundleRequest LoadBundle(string id, string variant);

    IBundleRequest LoadBundle(string id, string variant, Action<IBundleRequest>? finished);

    IBundleRequest LoadBundle(string id, string variant, Action<IBundleRequest>? finished, Action<IBundleRequest>? progress);

    IBundleRequest LoadTemporaryBundle(string url, uint version);

    IBundleRequest LoadTemporaryBundle(string url, uint version, Action<IBundleRequest>? finished, Action<IBundleRequest>? progress);

    void DeleteCachedBundle(string id);

    void DeleteCachedBundle(string id, string variant);

    void DownloadBundle(string id);

    void DownloadBundle(string id, string variant);

    void DownloadBundle(
        string id,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    );

    void DownloadBundle(
        string id,
        string variant,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    );
}
