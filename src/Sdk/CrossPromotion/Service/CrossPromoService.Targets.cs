using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.CrossPromo;

// Clicks and impressions go to the targets by descending priority, until one has handled them.
public sealed partial class CrossPromoService
{
    private readonly StablePriorityQueue<IClickTarget> clickTargets = new();
    private List<IImpressionTarget> impressionTargets = [];

    /// <returns>Whether a target handled the click.</returns>
    internal Task<bool> ExecuteClickAsync(AdUnit adUnit, IAdInfo info) =>
        TryEach(clickTargets.InOrder, target => target.ExecuteClick(adUnit, info));

    /// <summary>Executes a click on one game of an ad that shows several.</summary>
    internal Task<bool> ExecuteClickAsync(AdUnit adUnit, DisplayedAdInfo adInfo, string appId, List<string>? eventEndpoints) =>
        TryEach(clickTargets.InOrder, target => target.ExecuteClick(adUnit, adInfo, appId, adInfo.ProcessUrls(eventEndpoints)));

    /// <summary>Reports the ad's own impression without waiting for the outcome.</summary>
    internal void ExecuteImpression(AdUnit adUnit, IAdInfo info, bool doAdvanceQueue) =>
        _ = ExecuteImpressionAsync(adUnit, info, doAdvanceQueue);

    internal void ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints) =>
        ExecuteImpression(adInfo, impressionEndpoints, processUrls: true);

    /// <summary>Reports an impression to the given endpoints without waiting for the outcome.</summary>
    internal void ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints, bool processUrls) =>
        _ = TryEach(
            impressionTargets,
            async target =>
            {
                try
                {
                    return await target.ExecuteImpression(adInfo, impressionEndpoints, processUrls);
                }
                catch (Exception error)
                {
                    Log.Warning($"[CP] Error when processing impression: {error}.");
                    return false;
                }
            }
        );

    private static async Task<bool> TryEach<TTarget>(IEnumerable<TTarget> targets, Func<TTarget, Task<bool>> execute)
    {
        // A copy, as the service may stop while a target is awaited.
        foreach (var target in targets.ToList())
        {
            if (await execute(target))
                return true;
        }

        return false;
    }

    private async Task ExecuteImpressionAsync(AdUnit adUnit, IAdInfo info, bool doAdvanceQueue)
    {
        try
        {
            if (doAdvanceQueue)
                GetController(adUnit).AdvanceQueue(info.PlacementIdentifier);
            await TryEach(impressionTargets, target => target.ExecuteImpression(adUnit, info));
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, this);
        }
    }

    private void InitializeImpressionTargets()
    {
        var created = CreateAll<IImpressionTarget>().ToList();
        created.ForEach(target => target.Initialize());
        impressionTargets = [.. created.OrderByDescending(target => target.Priority)];
    }

    private void InitializeClickTargets()
    {
        clickTargets.Clear();
        foreach (var target in CreateAll<IClickTarget>())
            clickTargets.Enqueue(target, -target.Priority);
        if (clickTargets.Count == 0)
            Log.Error($"The platform {AppInfo.Platform} does not have a proper implementation of IClickTarget!");
        foreach (var target in clickTargets.InOrder)
            target.Initialize();
    }

    private void DeinitializeTargets()
    {
        impressionTargets.ForEach(target => target.Deinitialize());
        impressionTargets.Clear();
        foreach (var target in clickTargets.InOrder)
            target.Deinitialize();
        clickTargets.Clear();
    }
}
