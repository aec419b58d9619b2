/*
 * Handles files known only by URL and version, with no entry in the configuration. Downloading and
 * loading both ask FindUpToDateFile first and contact the server only when it returns null. New
 * files are downloaded to the base path that AssetsUtility derives from the URL, and ClearCache
 * later removes those whose last access is too long ago. CompleteImmediately also serves
 * configured downloads that end without network access.
 */
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Assets;

// Temporary resources: files that are identified by URL and expire when unused.
public sealed partial class AssetsService
{
    public void DownloadTemporaryResource(
        string? url,
        uint version,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    )
    {
        // A missing URL is reported through the failed callback rather than by an exception.
        if (string.IsNullOrEmpty(url))
        {
            Log.ErrorFormat("Invalid url `{0}`.", url);
            CompleteImmediately(new FailedProcessingAssetFileDownloadRequest(url), progress, failed);
        }
        else if (FindUpToDateFile(url, version) is { } path)
        {
            // Created only to give the callback a finished request; it is finalized without being
            // started.
            var cached = new AssetFileDownloadRequest(url, path, version, Node.timeout);
            cached.Finalize(success: true);
            CompleteImmediately(cached, progress, succeeded);
        }
        else
        {
            Log.InfoFormat("Downloading resource \"{0}\" from remote server...", url);
            // No DownloadRequest is registered for a URL, so a second call during the download
            // starts another one.
            new AssetFileDownloadRequest(url, AssetsUtility.GetTemporaryBasePath(url), version, Node.timeout).StartDownload(
                progress,
                succeeded,
                failed
            );
        }
    }

    public bool IsTemporaryResourceUpToDate(string url, uint version) => FindUpToDateFile(url, version) != null;

    /// <summary>
    /// Temporary files lie directly in one shared folder, which is kept even when empty.
    /// </summary>
    public void DeleteTemporaryResource(string url) =>
        Cache.DeleteFile(AssetsUtility.GetTemporaryCachePathForUrl(url, out _), deleteEmptyParents: false);

    public string? GetCachedTemporaryResourcePath(string url)
    {
        var path = AssetsUtility.GetTemporaryCachePathForUrl(url, out var metadata);
        // Without metadata there is no usable cached copy. The version is not checked, so an
        // outdated file is returned as well.
        if (metadata == null)
            return null;
        // ClearCache expires files by last access, so handing out the path has to count as use.
        Cache.MarkAsUsed(path);
        return Cache.GetFullPath(path);
    }

    /// <summary>
    /// An outdated copy is treated like a missing one.
    /// </summary>
    private static string? FindUpToDateFile(string url, uint version) =>
        Cache.GetCachedFilePathForUrl(url, version, out var isUpToDate) is { } path && isUpToDate ? path : null;

    private static void CompleteImmediately(
        IAssetFileDownloadRequest result,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? callback
    )
    {
        // Progress reaches 1 before the final callback, even for a failure.
        Guard.Raise(progress, 1f);
        Guard.Raise(callback, result);
    }

    private T LoadTemporaryResource<T>(T request, string url, uint version)
        where T : AssetRequest
    {
        if (FindUpToDateFile(url, version) is { } path)
        {
            Log.InfoFormat("Will load resource '{0}' from local cache under path '{1}'.", url, path);
            AssetsResourcesLoader.LoadResourceFromFile(request, path, TargetDirectory.PersistentDataPath);
        }
        else
        {
            Log.InfoFormat("Will download resource '{0}' from remote server.", url);
            AssetsResourcesLoader.DownloadResourceFromRemoteAndLoad(
                request,
                AssetsUtility.GetTemporaryBasePath(url),
                url,
                version,
                Node.timeout
            );
        }

        return request;
    }
}
