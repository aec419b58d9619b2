/*
 * Serves configured variants from one of four places: a bundle already in memory, streaming
 * assets, the local cache or the server. LoadResource tries them in that order and fills the
 * request it was given, while DownloadResource only makes sure that an up-to-date file exists and
 * reports through callbacks. Both check HasValidPaths before they touch the cache, and move a copy
 * from its old path before they decide that a download is needed. The shared state is the
 * variant's DownloadRequest: StartDownload sets it, its end handler clears it, and while it is set
 * another download of that variant is refused.
 */
using Driftrow.Engine;
using Driftrow.Engine.Resources;
using Norvella.Utility;

namespace Norvella.Assets;

// Resources that are listed in the configuration.
public sealed partial class AssetsService
{
    private const string AlreadyDownloadingError =
        "Another request is already downloading the resource variant. "
        + "Check if any request is downloading the variant before starting the download. ";

    /// <summary>
    /// A newer shipped version also counts: with requiredVersion 3, a shipped 3 or 4 passes and 2
    /// does not. Without a path the version is ignored.
    /// </summary>
    public static bool IsStreamingAssetsResourceUpToDate(AssetsResourceVariant variant) =>
        !string.IsNullOrEmpty(variant.streamingAssetsPath) && variant.versionInStreamingAssets >= variant.requiredVersion;

    /// <summary>
    /// The path check comes first, so a variant with invalid paths is reported as outdated even if
    /// streaming assets hold it, and its cache state is not queried.
    /// </summary>
    private static bool IsResourceUpToDate(ConfiguredVariant item) =>
        item.HasValidPaths && (IsStreamingAssetsResourceUpToDate(item.Variant) || item.IsCached);

    private static void DeleteCachedResource(ConfiguredVariant item)
    {
        // Identifiers come from configuration and could lead out of the cache folder, so with
        // invalid paths nothing is deleted and no error is raised.
        if (item.HasValidPaths)
            Cache.DeleteFile(item.CachePath, deleteEmptyParents: true);
    }

    private static string DescribeInvalidPaths(ConfiguredVariant item) =>
        $"Resource {item} has a path that is not allowed in the assets cache.";

    private static bool TryLoadBundleFromMemory(BundleRequest request, AssetsResourceVariant variant)
    {
        // The match is by resourceName alone; versions are not compared, so a bundle that is
        // already loaded wins over a newer required version.
        request.Bundle = AssetBundle.Loaded.FirstOrDefault(bundle => bundle.Name == variant.resourceName);
        if (request.Bundle == null)
            return false;
        Log.InfoFormat("Loading asset bundle \"{0}\" from memory...", variant.resourceName);
        request.Succeed();
        return true;
    }

    private static void LoadFromStreamingAssets(AssetRequest request, ConfiguredVariant item)
    {
        // Only a strictly higher version warns; an equal one is the normal case.
        if (item.Variant.versionInStreamingAssets > item.Variant.requiredVersion)
        {
            Log.WarningFormat(
                "Resource {0} version in streaming assets is higher than required. It can cause unexpected error in future updates.",
                item
            );
        }

        Log.InfoFormat("Loading resource {0} from streaming assets...", item);
        // The path can't be null here because LoadResource calls this only after
        // IsStreamingAssetsResourceUpToDate has found it non-empty.
        AssetsResourcesLoader.LoadResourceFromFile(request, item.Variant.streamingAssetsPath!, TargetDirectory.StreamingAssets);
    }

    /// <summary>Starts a download under a request of its own, which marks the variant as downloading and can be cancelled.</summary>
    private static void StartDownload(
        ConfiguredVariant item,
        AssetFileDownloadRequest download,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest> ended
    )
    {
        // Stored before the download starts, so that a download which ends during the
        // StartDownload call still has its entry cleared by OnEnded.
        var request = item.Variant.DownloadRequest = new AssetRequest
        {
            State = AssetRequestState.Downloading,
            FileDownloadRequest = download,
        };
        Log.InfoFormat("Downloading resource {0} from remote server...", item);
        // OnEnded is passed for both success and failure, and tells them apart by the result. The
        // request's own progress is updated before the caller's handler runs.
        download.StartDownload(OnProgress + progress, OnEnded, OnEnded);

        // A late report can't move a finished request backwards: 0.4 arriving after the end is
        // stored as 1.
        void OnProgress(float value) => request.Progress = request.IsDone ? 1 : value;

        void OnEnded(IAssetFileDownloadRequest result)
        {
            // Cleared before anyone is notified, so a callback can start a new download of the
            // same variant without being refused. A request that is already done keeps its
            // outcome, but the ended callback still runs.
            item.Variant.DownloadRequest = null;
            if (!request.IsDone && result.IsSuccessful)
                request.Succeed();
            else if (!request.IsDone)
                request.Fail(result.StatusCode, result.Error);
            ended(result);
        }
    }

    private T LoadResource<T>(T request, ConfiguredVariant item)
        where T : AssetRequest
    {
        // The memory lookup precedes the path check because it reads no file.
        if (request is BundleRequest bundleRequest && TryLoadBundleFromMemory(bundleRequest, item.Variant))
            return request;
        if (!item.HasValidPaths)
            request.Fail(AssetsRequestStatusCode.BadWebRequest, DescribeInvalidPaths(item));
        else if (IsStreamingAssetsResourceUpToDate(item.Variant))
            LoadFromStreamingAssets(request, item);
        else
            LoadFromCacheOrServer(request, item);
        return request;
    }

    private void LoadFromCacheOrServer(AssetRequest request, ConfiguredVariant item)
    {
        // Has to precede the IsCached check, or a copy at its old path would be downloaded again.
        item.MoveFromOldPath(GetCurrentPaths());
        if (item.IsCached)
        {
            Log.InfoFormat("Loading resource {0} from local cache...", item);
            AssetsResourcesLoader.LoadResourceFromFile(request, item.CachePath, TargetDirectory.PersistentDataPath);
        }
        else if (item.Variant.DownloadRequest != null)
        {
            // A load does not wait for or join the running download; it fails at once and the
            // caller has to retry.
            request.Fail(AssetsRequestStatusCode.AlreadyDownloading, AlreadyDownloadingError);
        }
        else
        {
            Log.InfoFormat("Downloading resource {0} from remote server...", item);
            AssetsResourcesLoader.DownloadResourceFromRemoteAndLoad(
                request,
                GetServerConfig(item.Variant),
                item.Resource,
                item.Variant,
                Node.timeout
            );
        }
    }

    private void DownloadResource(
        ConfiguredVariant item,
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    )
    {
        var server = GetServerConfig(item.Variant);
        if (!item.HasValidPaths)
        {
            Log.Error(DescribeInvalidPaths(item));
            var url = AssetsUtility.CombineUri(server?.url, item.Variant.serverRelativePath);
            CompleteImmediately(
                new FailedProcessingAssetFileDownloadRequest(url) { StatusCode = AssetsRequestStatusCode.BadWebRequest },
                progress,
                failed
            );
            return;
        }

        var download = AssetsResourcesLoader.CreateDownload(server, item.Resource, item.Variant, Node.timeout);
        // The move can turn an outdated variant into a cached one, hence the second check below.
        // That check also precedes the DownloadRequest test, so an up-to-date variant succeeds
        // even while a download is registered.
        if (!IsResourceUpToDate(item))
            item.MoveFromOldPath(GetCurrentPaths());
        if (IsResourceUpToDate(item))
            download.Finalize(success: true);
        else if (item.Variant.DownloadRequest != null)
            download.FinalizeAsFailed(AssetsRequestStatusCode.AlreadyDownloading);

        // A request finalized above never reaches the network, and its callbacks run before this
        // method returns.
        if (download.IsDone)
            CompleteImmediately(download, progress, download.IsSuccessful ? succeeded : failed);
        else
            StartDownload(item, download, progress, result => Guard.Raise(result.IsSuccessful ? succeeded : failed, result));
    }
}
