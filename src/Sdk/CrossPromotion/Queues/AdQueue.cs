using System.Threading;

namespace Norvella.CrossPromo;

/// <summary>
/// The circular queue of promoted games for one placement. It skips installed games, prefers games whose files are downloaded, and starts
/// the downloads for upcoming games.
/// </summary>
public sealed class AdQueue(string placementId)
{
    private const int DownloadPriority = 2;

    private readonly List<AdData> queue = [];

    /// <summary>Indices skipped because their files were missing; they are served first once the files arrive.</summary>
    private readonly List<int> notReadyElements = [];

    /// <summary>Lock order: take this lock before the download manager's, never after it.</summary>
    private readonly Lock queueLock = new();

    /// <summary>The index of the current game. It may be past the end until the next lookup wraps it.</summary>
    private int currentAdIndex;

    /// <summary>Whether any game has been ready since the start.</summary>
    private bool isAnyAdReady;

    public int Size
    {
        get
        {
            lock (queueLock)
                return queue.Count;
        }
    }

    /// <summary>Moves to the next game, and rotates the current game to its next content.</summary>
    public void Advance()
    {
        lock (queueLock)
        {
            if (currentAdIndex < queue.Count)
                queue[currentAdIndex].RotateContent();
            currentAdIndex++;
            QueueNextAdForDownload();
        }
    }

    /// <summary>Queues the downloads that the given number of upcoming games still need.</summary>
    public void StartDownloadingAssets(int adsDownloadedInAdvance)
    {
        Log.Info($"[CP] Starting assets prewarm for placement {placementId}");
        QueueDownloads(adsDownloadedInAdvance, countsDownloaded: true);
    }

    /// <summary>Selects the next game as <see cref="GetNextReadyQueueElement"/> does, and returns whether there is one.</summary>
    public bool IsNextAdAvailable(bool requireHostContent, bool requireAssetContent) =>
        SelectNextAndStartDownloads(new Requirements(requireHostContent, requireAssetContent)) != null;

    internal void Add(AdData game)
    {
        lock (queueLock)
            queue.Add(game);
    }

    /// <summary>Queues the downloads of the next game that may be shown, lacks files and has no failed download.</summary>
    internal void QueueNextAdForDownload() => QueueDownloads(count: 1, countsDownloaded: false);

    /// <summary>Returns the game to show next: the same until <see cref="Advance"/>, unless a skipped game has become ready.</summary>
    internal AdData? GetNextReadyQueueElement(bool requireHostContent, bool requireAssetContent) =>
        SelectNextAndStartDownloads(new Requirements(requireHostContent, requireAssetContent));

    /// <summary>
    /// Selects a skipped game whose files have arrived, and forgets that it was skipped; without one, moves on to the next ready game. Requests
    /// the downloads of upcoming games on the way.
    /// </summary>
    private AdData? SelectNextAndStartDownloads(Requirements requirements)
    {
        lock (queueLock)
        {
            isAnyAdReady = isAnyAdReady || queue.Exists(game => IsReady(game, requirements));
            if (!isAnyAdReady)
            {
                // The game that was downloaded in advance may have failed, or been installed since.
                QueueNextAdForDownload();
                return null;
            }

            if (currentAdIndex >= queue.Count)
                currentAdIndex = 0;
            return TakeSkipped(requirements) ?? MoveToNextReady(requirements);
        }
    }

    /// <summary>Queues the downloads of upcoming games that may be shown. The later ones have a lower priority.</summary>
    /// <param name="count">The number of games, without those whose download has failed.</param>
    /// <param name="countsDownloaded">Whether the number includes games that have their files.</param>
    private void QueueDownloads(int count, bool countsDownloaded)
    {
        if (CrossPromoService.Current is not { } service)
            return;
        var downloads = service.AssetsDownloadManager;
        lock (queueLock)
        {
            for (int i = 0, found = 0; i < queue.Count && found < count; i++)
            {
                var game = queue[(currentAdIndex + i) % queue.Count];
                if ((IsDownloaded(game) && !countsDownloaded) || !service.CanShowAd(game))
                    continue;
                if (downloads.HasFailed(game.remoteContentAssetUrl) || downloads.HasFailed(game.remoteHostAssetUrl))
                    continue;
                if (!game.ContentAssetReady)
                    downloads.QueueAssetDownload(game.remoteContentAssetUrl!, isContent: true, game, DownloadPriority + found);
                if (!game.HostAssetReady)
                    downloads.QueueAssetDownload(game.remoteHostAssetUrl!, isContent: false, game, DownloadPriority + found);
                found++;
            }
        }
    }

    private AdData? TakeSkipped(Requirements requirements)
    {
        var found = notReadyElements.FindIndex(position => IsReady(queue[position], requirements));
        if (found < 0)
            return null;
        var position = notReadyElements[found];
        notReadyElements.RemoveAt(found);
        Log.Info($"[CP] Next ad is ready at {position + 1} of {queue.Count}");
        return queue[position];
    }

    private AdData? MoveToNextReady(Requirements requirements)
    {
        for (var attempt = 0; attempt < queue.Count; attempt++)
        {
            var game = queue[currentAdIndex];
            var wasSkippedBefore = notReadyElements.Contains(currentAdIndex);
            if (!wasSkippedBefore && CanShow(game, requirements))
            {
                if (IsDownloaded(game))
                    return game;
                notReadyElements.Add(currentAdIndex);
            }

            currentAdIndex = (currentAdIndex + 1) % queue.Count;
            if (!wasSkippedBefore)
                QueueNextAdForDownload();
        }

        return null;
    }

    private static bool IsReady(AdData game, Requirements requirements) => IsDownloaded(game) && CanShow(game, requirements);

    private static bool IsDownloaded(AdData game) => game.ContentAssetReady && game.HostAssetReady;

    private static bool CanShow(AdData game, Requirements requirements) =>
        !game.IsContentRejected
        && (!requirements.Host || !string.IsNullOrEmpty(game.remoteHostAssetUrl))
        && (!requirements.Asset || !string.IsNullOrEmpty(game.remoteContentAssetUrl))
        && CrossPromoService.Current?.CanShowAd(game) != false;

    private readonly record struct Requirements(bool Host, bool Asset);
}
