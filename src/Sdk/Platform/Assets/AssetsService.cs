/*
 * Holds the service's configuration and lifecycle, and the lookups that the rest of the class
 * builds on. Initialize reads the configuration and then cleans the cache; Deinitialize cancels
 * downloads and drops the configuration. Find and AllVariants wrap configured entries in
 * ConfiguredVariant objects, which the load, download and cleanup code works with. They go through
 * Node, so they are usable only between those two calls.
 */
using Driftrow.Engine;

namespace Norvella.Assets;

/// <summary>
/// Downloads, caches and loads remote files. On start it deletes cached files that are no longer configured or have expired.
/// </summary>
[RequiredServices(typeof(IFrameHostService))]
public sealed partial class AssetsService : CoreService, IAssetsService
{
    private readonly List<string> defaultVariants = [];
    private AssetsConfigNode? configNode;

    private AssetsConfigNode Node => configNode ?? throw new InvalidOperationException("The assets service is not initialized.");

    public void AddDefaultVariant(string variant) => defaultVariants.Add(variant);

    /// <summary>
    /// Returns the live list, so later additions and clearing show through it.
    /// </summary>
    public IReadOnlyList<string> GetDefaultVariants() => defaultVariants;

    public void ClearCache()
    {
        Cache.DeleteUnfinishedDownloads(AssetsUtility.CacheFolder);
        Cache.DeleteUnfinishedDownloads(AssetsUtility.TemporaryFolder);
        // The same set guides the moves and decides what is deleted. Variants with invalid paths
        // contribute nothing to it.
        var configured = GetCurrentPaths();
        // Otherwise the copies at their old paths would be deleted below.
        foreach (var item in AllVariants().Where(item => item.HasValidPaths))
            item.MoveFromOldPath(configured);
        foreach (
            var path in Cache.GetFilesInDirectory(AssetsUtility.CacheFolder).Where(path => !configured.Contains(Cache.GetFullPath(path)))
        )
        {
            Log.InfoFormat("Removed undefined assets resource from the cache: {0}", path);
            Cache.DeleteFile(path, deleteEmptyParents: true);
        }

        foreach (var path in Cache.GetFilesInDirectory(AssetsUtility.TemporaryFolder))
        {
            // A file exactly as old as the retention time is kept: with a span of 7 days, it goes
            // only once its age exceeds 7 days.
            if (Clock.UtcNow - Cache.GetLastAccessTimeToFile(path) <= Node.TemporaryResourcesRetentionTimeSpan)
                continue;
            Log.InfoFormat("Removed unused assets temporary file from the cache: {0}", path);
            Cache.DeleteFile(path, deleteEmptyParents: false);
        }
    }

    public void CancelAllDownloads()
    {
        // The list is completed before the first cancel, so callbacks that a cancel triggers can't
        // disturb the enumeration.
        foreach (var item in AllVariants().ToList())
            Cancel(item.Variant.DownloadRequest);
    }

    /// <summary>
    /// A custom configuration counts only if it has a URL, and then replaces the default as a
    /// whole; the two are not merged.
    /// </summary>
    public AssetsServerConfig? GetServerConfig(AssetsResourceVariant variant) =>
        string.IsNullOrEmpty(variant.customServerConfig?.url) ? Node.serverConfig : variant.customServerConfig;

    protected override void Initialize()
    {
        // Has to be set before ClearCache, which reads Node.
        configNode = Core.Config.GetDeserializedPropertyTree<AssetsConfigNode>(AssetsConfigNode.ConfigKey);
        defaultVariants.Clear();
        ClearCache();
    }

    protected override void Deinitialize()
    {
        defaultVariants.Clear();
        // Needs Node to find the variants, so the configuration is dropped only afterwards.
        CancelAllDownloads();
        configNode = null;
    }

    private static void Cancel(AssetRequest? request)
    {
        // A null request fails this comparison too, so callers can pass DownloadRequest unchecked.
        if (request?.State == AssetRequestState.Downloading)
            request.CancelDownload();
    }

    /// <summary>The full cache paths of all variants.</summary>
    private HashSet<string> GetCurrentPaths() =>
        AllVariants().Where(item => item.HasValidPaths).Select(item => Cache.GetFullPath(item.CachePath)).ToHashSet();

    /// <summary>
    /// The wrappers are new on each enumeration, but they refer to the configured variants, whose
    /// DownloadRequest therefore persists between calls.
    /// </summary>
    private IEnumerable<ConfiguredVariant> AllVariants() =>
        Node.Resources.SelectMany(resource => resource.GetVariants().Select(variant => new ConfiguredVariant(resource, variant)));

    private ConfiguredVariant Find(string id, string? variant = null)
    {
        var resource = Node.FindResource(id);
        return new ConfiguredVariant(resource, variant == null ? resource.GetVariant() : resource.GetVariant(variant));
    }
}
