using System.Threading;
using Norvella.Assets;
using Norvella.Utility;

namespace Norvella.CrossPromo;

/// <summary>Downloads creative files, a few at a time and each once a run; a failed download is not tried again.</summary>
public sealed class AssetsDownloadManager
{
    /// <summary>A changed creative gets a new address.</summary>
    private const int ResourceVersion = 1;

    private readonly Lock requestLock = new();
    private readonly Dictionary<string, AssetRequest> requests = [];
    private readonly StablePriorityQueue<AssetRequest> queue = new();
    private int activeDownloads;

    public int MaximumActiveDownloads { get; set; } = 3;

    /// <summary>Has a file downloaded for a game. A lower priority comes first; asking again moves a waiting request ahead.</summary>
    public void QueueAssetDownload(string remoteUrl, bool isContent, AdData element, int priority)
    {
        lock (requestLock)
        {
            if (!requests.TryGetValue(remoteUrl, out var request))
            {
                requests[remoteUrl] = request = new AssetRequest(remoteUrl, isContent);
                if (WebAddress.IsHttp(remoteUrl)) queue.Enqueue(request, priority);
                else Log.Warning($"[CP] Not downloading {remoteUrl}: it is not an http or https address.");
            }
            else if (request.localUrl != null) element.SetLocalPath(remoteUrl, request.localUrl);
            else if (queue.Contains(request)) queue.UpdatePriority(request, Math.Min(queue.GetPriority(request), priority) / 2);

            request.elements.Add(element);
            StartNextDownload();
        }
    }

    /// <summary>Drops the waiting requests, which can be made again later. Running downloads go on.</summary>
    public void StopAllDownloads()
    {
        lock (requestLock)
        {
            foreach (var request in queue.InOrder) requests.Remove(request.remoteUrl);
            queue.Clear();
        }
    }

    public bool IsQueued(string assetUrl)
    {
        lock (requestLock) return requests.TryGetValue(assetUrl, out var request) && queue.Contains(request);
    }

    /// <summary>A cached file is answered inside this call, so the state is complete before the assets service is asked.</summary>
    private void StartNextDownload()
    {
        if (activeDownloads >= MaximumActiveDownloads || queue.Count == 0 || Core.GetService<IAssetsService>() is not { } assets) return;
        var request = queue.Dequeue();
        activeDownloads++;
        request.isBeingDownloaded = true;
        assets.DownloadTemporaryResource(
            request.remoteUrl,
            ResourceVersion,
            null,
            download => ThreadUtility.ExecuteOnMainThread(() => OnDownloaded(download)),
            download => ThreadUtility.ExecuteOnMainThread(() => OnFailed(download)));
    }

    private void OnDownloaded(IAssetFileDownloadRequest download)
    {
        Log.Info($"[CP] Received asset {download.FileUrl} {download.DestinationPath}");
        lock (requestLock)
        {
            if (download is { FileUrl: { } url, DestinationPath: { } path } && requests.TryGetValue(url, out var request))
            {
                request.localUrl = path;
                foreach (var game in request.elements) game.SetLocalPath(url, path);
            }
            else Log.Warning($"[CP] Could not find matching request for url {download.FileUrl}");

            activeDownloads--;
            StartNextDownload();
        }
    }

    private void OnFailed(IAssetFileDownloadRequest download)
    {
        lock (requestLock)
        {
            activeDownloads--;
            if (NetworkHandler.Offline) return;
            Log.Error($"[CP] Could not download asset {download.FileUrl} with error {download.Error} status code {download.StatusCode}");
            StartNextDownload();
        }
    }
}
