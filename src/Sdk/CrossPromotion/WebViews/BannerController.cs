/*
 * Picks ready games from the queues, wraps them in Banner objects and routes native events back to
 * those objects. Initialize publishes this instance in a static slot, because the listener that
 * Banner registers calls the static HandleAdEvent. That method forwards to Dispatch, which finds
 * the banner by the id assigned in GetAdForPlacement. A banner stays in the dictionary until the
 * view reports "unloaded", so events that arrive after Destroy can still be matched.
 */
using System.IO;
using System.Numerics;
using Driftrow.Engine;

namespace Norvella.CrossPromo;

/// <summary>Creates cross-promotion banners, and dispatches the banner web view's events to them.</summary>
public sealed class BannerController : AdUnitControllerBase
{
    private const string UnloadedEvent = "unloaded";

    private static readonly Vector2 supportedBannerSize = new(320, 50);
    private static readonly PerHost<BannerController?> controller = new();

    private readonly Dictionary<string, Banner> banners = [];

    public override AdUnit SupportedAdUnit => AdUnit.Banner;

    public static Vector2 GetSupportedBannerSize() => supportedBannerSize;

    public static void HandleAdEvent(string adId, string eventId, string? data)
    {
        if (controller.Value is not { } active)
        {
            // The view reports the end of a banner that the stop has removed.
            if (eventId != UnloadedEvent)
                Log.Error("[CP] Banner event received, but the controller is not set!");
            return;
        }

        Log.Info($"[CP] Native callback from banner ad. adId: {adId}, eventId: {eventId}, data: {data}.");
        active.Dispatch(adId, eventId, data);
    }

    public override void Initialize() => controller.Value = this;

    /// <summary>Also removes the banner on the screen, because nothing could hide it after the stop.</summary>
    public override void Deinitialize()
    {
        // Unloading would initialize the native view if it had never been used, so it is skipped
        // when no banner is registered.
        if (banners.Count > 0)
            Banner.Unload();
        controller.Value = null;
    }

    /// <summary>Leaves out MP4 creatives, which the banner page cannot play.</summary>
    public override void SetWaterfallsData(List<WaterfallEntry> entries)
    {
        // Edits the caller's list in two passes. Contents a.mp4 and b.png shrink to b.png and the
        // entry stays; an entry with only a.mp4 ends up with zero contents and is removed below.
        // Entries without a contents list are judged by their single video address instead, and
        // kept if they have none.
        foreach (var entry in entries)
            entry.contents?.RemoveAll(static content => IsMp4(content.VideoAsset?.RemoteUri));
        entries.RemoveAll(static entry =>
            entry.contents == null ? IsMp4(entry.contentAssetsUrl?.GetValueOrDefault(Content.VideoAssetKey)) : entry.contents.Count == 0
        );
        // Must come after the filtering, so that the base class receives only the remaining
        // creatives.
        base.SetWaterfallsData(entries);
    }

    public override IAd? GetAdForPlacement(string? placement)
    {
        // Both the page and the creative must be ready, unlike for fullscreen ads, where the
        // creative is optional by default.
        if (
            !IsAvailable
            || FindQueue(placement)?.GetNextReadyQueueElement(requireHostContent: true, requireAssetContent: true) is not { } game
        )
        {
            return null;
        }

        // The view sends this id back with its events, and Dispatch uses it to find the banner.
        var id = Guid.NewGuid().ToString();
        var banner = banners[id] = new Banner(
            id,
            game.localHostAssetUrl,
            game.localContentAssetUrl,
            DisplayedAdInfo.FromAdData(game, placement)
        );
        Log.Info($"[CP] Add banner id to banners. Id: {id}.");
        LogCreated("banner", game);
        return banner;
    }

    /// <summary>
    /// A null address has a null extension and so counts as not MP4.
    /// </summary>
    private static bool IsMp4(string? address) => Path.GetExtension(address) == ".mp4";

    private void Dispatch(string adId, string eventId, string? data)
    {
        // Can be null, for example when a click arrives after the banner was unloaded; the cases
        // that need the banner then log and do nothing.
        var banner = banners.GetValueOrDefault(adId);
        switch (eventId)
        {
            case "click":
                if (banner != null)
                    banner.Click();
                else
                    Log.Error($"[CP] Couldn't match banner on click event! Id: {adId}.");
                break;
            case "hidden":
                Log.Info($"[CP] Banner with id {adId} hidden.");
                break;
            case "override":
                Log.Warning("[CP] You've shown another banner w/o properly destroying previous banner.");
                // The id is that of the replaced banner. Calling Destroy instead would unload the
                // view, and with it the banner that has just taken its place.
                if (banner != null)
                    banner.DestroyInternal();
                else
                    Log.Warning($"[CP] Couldn't match banner on overriden event! Id: {adId}.");
                break;
            case UnloadedEvent:
                Log.Info($"[CP] Remove banner from banners. Id: {adId}.");
                if (!banners.Remove(adId))
                    Log.Warning($"[CP] Couldn't match banner on unload event! Id: {adId}.");
                break;
            case "shown":
                if (banner != null)
                    banner.OnBannerExecuted(WebViewBridge.ReadBoolean(data));
                else
                    Log.Error($"[CP] Couldn't match banner on shown event! Id: {adId}.");
                break;
            default:
                WebViewBridge.LogUnknownEvent("banner", adId, eventId, data);
                break;
        }
    }
}
