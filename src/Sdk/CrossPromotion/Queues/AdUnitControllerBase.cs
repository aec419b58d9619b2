namespace Norvella.CrossPromo;

/// <summary>Keeps a queue of promoted games for each placement of one ad unit. Subclasses turn its games into ads.</summary>
public abstract class AdUnitControllerBase : IAdUnitController
{
    protected readonly Dictionary<string, AdQueue> queues = [];

    public bool IsAvailable { get; private set; }

    public abstract AdUnit SupportedAdUnit { get; }

    /// <summary>The placement whose queue is used for placements without their own.</summary>
    public virtual string? DefaultPlacement => Configuration?.defaultPlacementIdentifier;

    /// <summary>Whether an ad of this unit needs a video or picture. Otherwise it needs a page, which may show several games instead.</summary>
    private protected virtual bool RequiresCreative => true;

    private AdUnitConfiguration? Configuration => CrossPromoService.Current?.GetAdUnitConfiguration(SupportedAdUnit);

    public virtual void Initialize() { }

    public virtual void Deinitialize() { }

    public virtual IAd? GetAdForPlacement(string? placement) => null;

    /// <summary>Appends the entries to their queues and starts the first downloads.</summary>
    public virtual void SetWaterfallsData(List<WaterfallEntry> entries)
    {
        foreach (var entry in entries)
        {
            if (!queues.TryGetValue(entry.targetPlacement, out var queue))
            {
                queue = new AdQueue(entry.targetPlacement);
                queues[entry.targetPlacement] = queue;
            }
            queue.Add(AdData.FromWaterfallEntry(entry));
        }

        var inAdvance = Configuration?.adsDownloadedInAdvance ?? 0;
        foreach (var (placement, queue) in queues)
        {
            queue.StartDownloadingAssets(placement == CrossPromoConfigNode.OfflineQueueName ? queue.Size : inAdvance);
        }

        IsAvailable = true;
    }

    public bool IsAdAvailableForPlacement(string? placement) =>
        FindQueue(placement)?.IsNextAdAvailable(requireHostContent: !RequiresCreative, requireAssetContent: RequiresCreative) == true;

    public void AdvanceQueue(string? placement)
    {
        if (string.IsNullOrEmpty(placement))
            Exceptions.Throw(new ArgumentNullException(nameof(placement)));
        else
            FindQueue(placement)?.Advance();
    }

    private protected static void LogCreated(string kind, AdData game) =>
        Log.Info($"[CP] Created {kind} ad with content at index {game.ContentIndex + 1} out of {game.contents?.Count}.");

    /// <returns>The placement's queue, or else the default placement's; null if neither exists, as before any data has arrived.</returns>
    protected AdQueue? FindQueue(string? placement) => QueueNamed(placement) ?? QueueNamed(DefaultPlacement);

    private AdQueue? QueueNamed(string? name) => name == null ? null : queues.GetValueOrDefault(name);
}
