/*
 * Keeps the active interstitial controller in a per-host slot and routes web view events to it.
 * Initialize fills the slot, the static HandleAdEvent passes events to that instance's Dispatch,
 * and Deinitialize empties it, after which an event only logs an error.
 */
using Driftrow.Engine;

namespace Norvella.CrossPromo;

/// <summary>Creates cross-promotion interstitials.</summary>
public sealed class InterstitialController : FullscreenWebAdController
{
    private static readonly PerHost<InterstitialController?> controller = new();

    public override AdUnit SupportedAdUnit => AdUnit.Interstitial;

    public static void HandleAdEvent(string adId, string eventId, string? data)
    {
        if (controller.Value is { } active)
            active.Dispatch(adId, eventId, data);
        else
            Log.Error("[CP] Interstitial event received, but the controller is not set!");
    }

    public override void Initialize() => controller.Value = this;

    public override void Deinitialize()
    {
        // The base deinitializes while HandleAdEvent can still find this controller.
        base.Deinitialize();
        controller.Value = null;
    }

    private protected override FullscreenWebAd CreateAd(string id, AdData game, string? placement) => new Interstitial(id, game, placement);
}
