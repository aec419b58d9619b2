/*
 * Exposes the service by resource id or by URL, with bundle methods that forward to the general
 * resource ones. Calls with an id resolve it through Find, which uses the resource's parameterless
 * GetVariant when no variant is named, and then reach the private overloads that take a
 * ConfiguredVariant. Calls with a URL skip the configuration lookup and go to
 * LoadTemporaryResource. Load methods build the request with its callbacks attached before they
 * pass it on, since loading may finish before the call returns.
 */
using Driftrow.Engine.Graphics;
using BundleCallback = System.Action<Norvella.Assets.IBundleRequest>;
using DownloadCallback = System.Action<Norvella.Assets.IAssetFileDownloadRequest>;
using TextureCallback = System.Action<Norvella.Assets.ITextureRequest>;

namespace Norvella.Assets;

// The public overloads. Each looks up the variant or builds the request, then delegates to the implementation.
public sealed partial class AssetsService
{
    /// <summary>
    /// Derived from the variant's DownloadRequest, so it turns false as soon as the end handler
    /// clears that, before the caller's callbacks run.
    /// </summary>
    public bool IsDownloadingResource(string id) => GetCurrentDownloadRequest(id) != null;

    public bool IsDownloadingResource(string id, string variant) => GetCurrentDownloadRequest(id, variant) != null;

    /// <summary>
    /// Null means that no download is registered for the variant, not that the resource is missing.
    /// </summary>
    public IAssetRequest? GetCurrentDownloadRequest(string id) => Find(id).Variant.DownloadRequest;

    public IAssetRequest? GetCurrentDownloadRequest(string id, string variant) => Find(id, variant).Variant.DownloadRequest;

    public void CancelDownload(string id)
    {
        // Cancel acts only on a request in the Downloading state. The warning is for a variant
        // with no registered request at all.
        if (Find(id).Variant.DownloadRequest is { } request)
            Cancel(request);
        else
            Log.WarningFormat("There is no asset download request being active for the resource: {0}.", id);
    }

    public void CancelDownload(string id, string variant)
    {
        if (Find(id, variant).Variant.DownloadRequest is { } request)
            Cancel(request);
        else
            Log.WarningFormat("There is no asset download request being active for the resource: {0} with variant {1}.", id, variant);
    }

    /// <summary>
    /// The ConfiguredVariant argument selects the private overload, which accepts either a
    /// streaming assets copy or a cached one.
    /// </summary>
    public bool IsResourceUpToDate(string id) => IsResourceUpToDate(Find(id));

    public bool IsResourceUpToDate(string id, string variant) => IsResourceUpToDate(Find(id, variant));

    /// <summary>
    /// Removes only the cached copy. A variant that streaming assets satisfy is still up to date
    /// afterwards.
    /// </summary>
    public void DeleteCachedResource(string id) => DeleteCachedResource(Find(id));

    public void DeleteCachedResource(string id, string variant) => DeleteCachedResource(Find(id, variant));

    /// <summary>
    /// Without callbacks the outcome is not reported to the caller, who can query
    /// IsResourceUpToDate once IsDownloadingResource is false.
    /// </summary>
    public void DownloadResource(string id) => DownloadResource(id, null, null, null);

    public void DownloadResource(string id, string variant) => DownloadResource(id, variant, null, null, null);

    public void DownloadResource(string id, Action<float>? progress, DownloadCallback? succeeded, DownloadCallback? failed) =>
        DownloadResource(Find(id), progress, succeeded, failed);

    public void DownloadResource(
        string id,
        string variant,
        Action<float>? progress,
        DownloadCallback? succeeded,
        DownloadCallback? failed
    ) => DownloadResource(Find(id, variant), progress, succeeded, failed);

    /// <summary>
    /// Only computes where the cached copy belongs. It does not check that a file is there, and a
    /// variant served from streaming assets gets a cache path too.
    /// </summary>
    public string GetCachedResourcePath(string id) => Cache.GetFullPath(Find(id).CachePath);

    public string GetCachedResourcePath(string id, string variant) => Cache.GetFullPath(Find(id, variant).CachePath);

    /// <summary>
    /// The argument names are needed: with two bare nulls the compiler could not choose between
    /// this callback overload and the one that takes a variant string.
    /// </summary>
    public ITextureRequest LoadTexture(string id) => LoadTexture(id, finished: null, progress: null);

    public ITextureRequest LoadTexture(string id, TextureCallback? finished) => LoadTexture(id, finished, progress: null);

    /// <summary>
    /// Arguments are evaluated first, so the callbacks are attached and the id is resolved before
    /// any loading starts.
    /// </summary>
    public ITextureRequest LoadTexture(string id, TextureCallback? finished, TextureCallback? progress) =>
        LoadResource(NewTextureRequest(null, finished, progress), Find(id));

    /// <summary>
    /// Bare nulls are unambiguous here because only one overload takes four arguments.
    /// </summary>
    public ITextureRequest LoadTexture(string id, string variant) => LoadTexture(id, variant, null, null);

    public ITextureRequest LoadTexture(string id, string variant, TextureCallback? finished) => LoadTexture(id, variant, finished, null);

    public ITextureRequest LoadTexture(string id, string variant, TextureCallback? finished, TextureCallback? progress) =>
        LoadResource(NewTextureRequest(null, finished, progress), Find(id, variant));

    public ITextureRequest LoadTemporaryTexture(string url, uint version) => LoadTemporaryTexture(url, version, null, null);

    public ITextureRequest LoadTemporaryTexture(string url, uint version, TextureCallback? finished, TextureCallback? progress) =>
        LoadTemporaryResource(NewTextureRequest(null, finished, progress), url, version);

    public ITextureRequest LoadTemporaryTexture(string url, uint version, TextureFormat format, int mipCount, bool linear) =>
        LoadTemporaryTexture(url, version, format, mipCount, linear, null, null);

    /// <summary>
    /// Leaves mip count and linear to the TextureLoadArgs constructor. It has as many parameters as
    /// the overload with mipCount and linear, so the types of the last two decide; two nulls select
    /// this one.
    /// </summary>
    public ITextureRequest LoadTemporaryTexture(
        string url,
        uint version,
        TextureFormat format,
        TextureCallback? finished,
        TextureCallback? progress
    ) => LoadTemporaryResource(NewTextureRequest(new TextureLoadArgs(format), finished, progress), url, version);

    public ITextureRequest LoadTemporaryTexture(
        string url,
        uint version,
        TextureFormat format,
        int mipCount,
        bool linear,
        TextureCallback? finished,
        TextureCallback? progress
    ) => LoadTemporaryResource(NewTextureRequest(new TextureLoadArgs(format, mipCount, linear), finished, progress), url, version);

    /// <summary>
    /// Looks at files only. LoadBundle may still succeed from memory when this returns false.
    /// </summary>
    public bool IsBundleUpToDate(string id) => IsResourceUpToDate(id);

    public bool IsBundleUpToDate(string id, string variant) => IsResourceUpToDate(id, variant);

    /// <summary>
    /// Named arguments keep the call apart from the overload whose second parameter is a variant
    /// string.
    /// </summary>
    public IBundleRequest LoadBundle(string id) => LoadBundle(id, finished: null, progress: null);

    public IBundleRequest LoadBundle(string id, BundleCallback? finished) => LoadBundle(id, finished, progress: null);

    /// <summary>
    /// Because the request is a BundleRequest, LoadResource first searches the loaded bundles for
    /// the variant's resourceName.
    /// </summary>
    public IBundleRequest LoadBundle(string id, BundleCallback? finished, BundleCallback? progress) =>
        LoadResource(NewBundleRequest(finished, progress), Find(id));

    public IBundleRequest LoadBundle(string id, string variant) => LoadBundle(id, variant, null, null);

    public IBundleRequest LoadBundle(string id, string variant, BundleCallback? finished) => LoadBundle(id, variant, finished, null);

    public IBundleRequest LoadBundle(string id, string variant, BundleCallback? finished, BundleCallback? progress) =>
        LoadResource(NewBundleRequest(finished, progress), Find(id, variant));

    public IBundleRequest LoadTemporaryBundle(string url, uint version) => LoadTemporaryBundle(url, version, null, null);

    /// <summary>
    /// Temporary bundles skip the search through loaded bundles; only the temporary cache and the
    /// server are tried.
    /// </summary>
    public IBundleRequest LoadTemporaryBundle(string url, uint version, BundleCallback? finished, BundleCallback? progress) =>
        LoadTemporaryResource(NewBundleRequest(finished, progress), url, version);

    /// <summary>
    /// Deletes the file but does not unload the bundle, so LoadBundle can still find it in memory.
    /// </summary>
    public void DeleteCachedBundle(string id) => DeleteCachedResource(id);

    public void DeleteCachedBundle(string id, string variant) => DeleteCachedResource(id, variant);

    /// <summary>
    /// Fetches the file into the cache without loading a bundle from it; LoadBundle does that.
    /// </summary>
    public void DownloadBundle(string id) => DownloadResource(id);

    public void DownloadBundle(string id, string variant) => DownloadResource(id, variant);

    public void DownloadBundle(string id, Action<float>? progress, DownloadCallback? succeeded, DownloadCallback? failed) =>
        DownloadResource(id, progress, succeeded, failed);

    public void DownloadBundle(string id, string variant, Action<float>? progress, DownloadCallback? succeeded, DownloadCallback? failed) =>
        DownloadResource(id, variant, progress, succeeded, failed);

    private static TextureRequest NewTextureRequest(ITextureLoadArgs? args, TextureCallback? finished, TextureCallback? progress)
    {
        // Null args mean that the caller asked for no particular format, mip count or colour
        // space.
        var request = new TextureRequest(args);
        // Subscribed before the request is handed over: invalid paths, for example, make
        // LoadResource fail it before returning it, too early for a handler added by the caller.
        request.Finished += finished;
        request.ProgressUpdated += progress;
        return request;
    }

    private static BundleRequest NewBundleRequest(BundleCallback? finished, BundleCallback? progress)
    {
        // Callbacks are attached here for the same reason as for textures: a bundle found in
        // memory completes inside LoadResource.
        var request = new BundleRequest();
        request.Finished += finished;
        request.ProgressUpdated += progress;
        return request;
    }
}
