/*
 * Keeps the active rewarded controller in a per-host slot, routes web view events to it and logs
 * why no game is available. Initialize must fill the slot before events arrive; Deinitialize
 * empties it.
 */
using Driftrow.Engine;

namespace Norvella.CrossPromo;

/// <summary>Creates cross-promotion rewarded ads.</summary>
public sealed class RewardedController : FullscreenWebAdController
{
    private static readonly PerHost<RewardedController?> controller = new();

    public override AdUnit SupportedAdUnit => AdUnit.Rewarded;

    public static void HandleAdEvent(string adId, string eventId, string? data)
    {
        // "OnAdHidden" is renamed to "hidden", so Dispatch gets one name for both; other event ids
        // pass unchanged.
        if (controller.Value is { } active)
            active.Dispatch(adId, eventId == "OnAdHidden" ? "hidden" : eventId, data);
        else
            Log.Error("[CP] Rewarded event received, but the controller is not set!");
    }

    public override void Initialize() => controller.Value = this;

    public override void Deinitialize()
    {
        base.Deinitialize();
        controller.Value = null;
    }

    private protected override FullscreenWebAd CreateAd(string id, AdData game, string? placement) => new Rewarded(id, game, placement);

    private protected override AdData? GetNextGame(string? placement)
    {
        // Returns before asking the base, so the log tells a missing queue from one that yields no
        // game.
        if (FindQueue(placement) is not { } queue)
        {
            Log.Info($"[CP] No waterfall queue for {placement}.");
            return null;
        }

        Log.Info($"[CP] Queue size for {placement} is {queue.Size}.");
        var game = base.GetNextGame(placement);
        if (game == null)
            Log.Info($"[CP] GetNextReadyQueueElement returned null, placement = {placement}.");
        return game;
    }
}
