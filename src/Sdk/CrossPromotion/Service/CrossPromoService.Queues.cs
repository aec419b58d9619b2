using System.Collections;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.CrossPromo;

// Requesting and refreshing the queues, and the selector data that comes with them.
public sealed partial class CrossPromoService
{
    private const float SecondsPerHour = 3600;

    private bool areQueuesPrepared;
    private bool isWaterfallRefreshLoopActive;
    private IEnumerator? refreshLoop;

    /// <summary>The queues, besides "offline", that ad units use by default. The source requests them once it may use the advertising id.</summary>
    internal IEnumerable<string> UnitQueueNames =>
        Enum.GetValues<AdUnit>()
            .Select(DefaultPlacementOf)
            .OfType<string>()
            .Where(static name => name is not ("" or CrossPromoConfigNode.OfflineQueueName));

    /// <summary>Requests the queues, once for each start of the service.</summary>
    public void PrepareQueues()
    {
        if (configNode == null || WaterfallsSource is not { IsInitialized: false } source || areQueuesPrepared)
            return;
        Log.Info("[CP] Queues preparation has been requested...");
        areQueuesPrepared = true;
        source.Initialize(GetController);
        RequestQueues(source, configNode.AdditionalQueueNames);
        if (source is IMoreGamesWaterfallSource moreGamesSource)
            moreGamesSource.AttachMoreGamesController(moreGamesController);
        else
            Log.Info("[CP] current waterfallSource does not support MoreGames.");
        StartRefreshLoop(configNode.waterfallsRefreshDelayHours * SecondsPerHour);
    }

    /// <summary>Waits for the selector data of the unit's default queue.</summary>
    public Task<SelectorData?> GetPatternSelectorDataAsync(AdUnit adUnit, CancellationToken cancellationToken, TimeSpan? timeout = null) =>
        GetPatternSelectorDataAsync(adUnit, DefaultPlacementOf(adUnit), cancellationToken, timeout);

    /// <returns>Null when the queue has none or did not arrive in time.</returns>
    public async Task<SelectorData?> GetPatternSelectorDataAsync(
        AdUnit adUnit,
        string? queueName,
        CancellationToken cancellationToken,
        TimeSpan? timeout = null
    )
    {
        if (WaterfallsSource == null)
        {
            Log.Error("[CP] Waterfall source is not initialized.");
            return null;
        }

        var data = await WaterfallsSource.GetPatternSelectorDataAsync(adUnit, queueName, cancellationToken, timeout);
        if (data == null)
            Log.Warning($"[CP] Waterfall source returned null selector data for ad unit {adUnit} and queue {queueName}.");
        return data;
    }

    private static void RequestQueues(IWaterfallsSource source, IEnumerable<string> names)
    {
        foreach (var name in names.Distinct().ToList())
            source.PrepareQueueByName(name, cache: false);
        source.PrepareQueueByName(CrossPromoConfigNode.OfflineQueueName, cache: true);
    }

    private void StartRefreshLoop(float delaySeconds)
    {
        if (isWaterfallRefreshLoopActive)
            return;
        if (delaySeconds <= 0)
            Log.Info("[CP] Waterfall refresh loop is disabled.");
        else if (Core.GetService<IFrameHostService>() is not { } frameHost)
            Log.Warning("[CP] Waterfall refresh loop could not start. Host service is missing.");
        else
        {
            isWaterfallRefreshLoopActive = true;
            frameHost.StartRoutine(refreshLoop = RefreshEvery(delaySeconds));
        }
    }

    /// <summary>Also stops the routine; left waiting, it would run alongside the new routine after a restart of the service.</summary>
    private void StopRefreshLoop()
    {
        isWaterfallRefreshLoopActive = false;
        if (refreshLoop != null)
            Core.GetService<IFrameHostService>()?.StopRoutine(refreshLoop);
        refreshLoop = null;
    }

    private IEnumerator RefreshEvery(float seconds)
    {
        while (isWaterfallRefreshLoopActive)
        {
            yield return Wait.RealSeconds(seconds);
            if (isWaterfallRefreshLoopActive)
                RefreshQueues();
        }
    }

    private void RefreshQueues()
    {
        if (!areQueuesPrepared || WaterfallsSource == null || configNode == null)
            return;
        var additional = configNode.AdditionalQueueNames.Where(static name => name is not ("" or CrossPromoConfigNode.OfflineQueueName));
        RequestQueues(WaterfallsSource, additional.Concat(UnitQueueNames));
    }
}
