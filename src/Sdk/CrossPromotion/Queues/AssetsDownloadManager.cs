using System.Threading;
using Norvella.Assets;
using Norvella.Utility;

namespace Norvella.CrossPromo;

/// <summary>Downloads creative files, a few at a time and each once per run. A failed download is not retried.</summary>
public sealed class AssetsDownloadManager
{
    /// <summary>The cache version of all creatives. It is constant, because a changed creative gets a new URL.</summary>
    internal const int ResourceVersion = 1;

    private readonly Lock requestLock = new();
    private readonly Dictionary<string, AssetRequest> requests = [];
    private readonly StablePriorityQueue<AssetRequest> queue = new();
    private int activeDownloads;

    public int MaximumActiveDownloads { get; set; } = 3;

    /// <summary>Queues a file's download for a game. Lower priority values go first; repeating a request moves it ahead.</summary>
    public void QueueAssetDownload(string remoteUrl, bool isContent, AdData element, int priority)
    {
        lock (requestLock)
        {
            if (!requests.TryGetValue(remoteUrl, out var request))
            {
                Add(new AssetRequest(remoteUrl, isContent) { elements = { element } }, priority);
            }
            else
            {
                request.elements.Add(element);
                if (request.localUrl != null)
                    element.SetLocalPath(remoteUrl, request.localUrl);
                else if (queue.Contains(request))
                    queue.UpdatePriority(request, Math.Min(queue.GetPriority(request), priority) / 2);
            }

            StartNextDownload();
        }
    }

    /// <summary>Removes the queued requests, which can be repeated later. Running downloads continue.</summary>
    public void StopAllDownloads()
    {
        lock (requestLock)
        {
            foreach (var request in queue.InOrder)
                requests.Remove(request.remoteUrl);
            queue.Clear();
        }
    }

    public bool IsQueued(string assetUrl)
    {
        lock (requestLock)
            return requests.TryGetValue(assetUrl, out var request) && queue.Contains(request);
    }

    /// <summary>Whether the file was requested and will not arrive in this run.</summary>
    internal bool HasFailed(string? assetUrl)
    {
        lock (requestLock)
            return assetUrl != null && requests.TryGetValue(assetUrl, out var request) && request.hasFailed;
    }

    private void Add(AssetRequest request, int priority)
    {
        var url = request.remoteUrl;
        requests[url] = request;
        request.hasFailed = !WebAddress.IsHttp(url);
        if (request.hasFailed)
            Log.Warning($"[CP] Not downloading {url}: it is not an http or https address.");
        // Cached files bypass the queue. Offline, they would wait forever behind failing downloads.
        else if (Core.GetService<IAssetsService>() is { } assets && assets.IsTemporaryResourceUpToDate(url, ResourceVersion))
            Start(request, assets);
        else
            queue.Enqueue(request, priority);
    }

    private void StartNextDownload()
    {
        // Without a network each download would fail, and a failed one is not repeated in the same run.
        if (NetworkHandler.IsNetworkNotReachable)
            return;
        if (activeDownloads < MaximumActiveDownloads && queue.Count > 0 && Core.GetService<IAssetsService>() is { } assets)
            Start(queue.Dequeue(), assets);
    }

    /// <summary>Starts a download. The state is updated first, because for a cached file the callback runs synchronously.</summary>
    private void Start(AssetRequest request, IAssetsService assets)
    {
        activeDownloads++;
        request.isBeingDownloaded = true;
        assets.DownloadTemporaryResource(
            request.remoteUrl,
            ResourceVersion,
            null,
            download => ThreadUtility.ExecuteOnMainThread(() => OnDownloaded(download)),
            download => ThreadUtility.ExecuteOnMainThread(() => OnFailed(request, download))
        );
    }

    private void OnDownloaded(IAssetFileDownloadRequest download)
    {
        Log.Info($"[CP] Received asset {download.FileUrl} {download.DestinationPath}");
        lock (requestLock)
        {
            if (download is not { FileUrl: { } url, DestinationPath: { } path } || !requests.TryGetValue(url, out var request))
                Log.Warning($"[CP] Could not find matching request for url {download.FileUrl}");
            else if (IsExpectedFile(request, path))
            {
                request.localUrl = path;
                foreach (var game in request.elements)
                    game.SetLocalPath(url, path);
            }
            else
            {
                Log.Warning($"[CP] What {url} answered is not part of an ad. The next start downloads it again.");
                request.hasFailed = true;
                Cache.DeleteDamagedFile(path);
            }

            activeDownloads--;
            StartNextDownload();
        }
    }

    private static bool IsExpectedFile(AssetRequest request, string path) =>
        request.isContent
            ? CachedAdFiles.IsCreative(path)
            : CachedAdFiles.IsAdPage(
                path,
                [WebViewBridge.AssetPathKey, WebViewBridge.GameLinkKey, .. request.elements.Select(game => game.internalIdentifier)]
            );

    private void OnFailed(AssetRequest request, IAssetFileDownloadRequest download)
    {
        lock (requestLock)
        {
            request.hasFailed = true;
            activeDownloads--;
            if (NetworkHandler.Offline)
                return;
            Log.Error($"[CP] Could not download asset {download.FileUrl} with error {download.Error} status code {download.StatusCode}");
            StartNextDownload();
        }
    }
}
