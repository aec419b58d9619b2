/*
 * Creates fullscreen ads from the queues and turns web view events into calls on them.
 * GetAdForPlacement registers each new ad under a fresh id; Dispatch looks that id up and hands
 * the event to a handler, which decodes the payload if there is one. An ad stays registered until
 * its "hidden" event, which also asks the queues for their next downloads. Subclasses create the
 * concrete ad and can change how the next game is chosen.
 */
using Driftrow.Engine.Json;

namespace Norvella.CrossPromo;

/// <summary>Base class of the interstitial and rewarded controllers: tracks active ads and dispatches web view events to them.</summary>
public abstract class FullscreenWebAdController : AdUnitControllerBase, IFullscreenAdController
{
    private readonly Dictionary<string, FullscreenWebAd> activeAds = [];

    /// <summary>
    /// Turns true when a view reports a successful show, not when Show is called, and false again
    /// on "hidden" or Deinitialize.
    /// </summary>
    public bool IsCurrentlyDisplayingFullscreenAd { get; private set; }

    /// <summary>
    /// Lets a game be chosen when only its page is ready; a subclass that cannot do without the
    /// creative overrides this.
    /// </summary>
    private protected override bool RequiresCreative => false;

    private string Kind => SupportedAdUnit.ToString().ToLowerInvariant();

    public override void Deinitialize() => IsCurrentlyDisplayingFullscreenAd = false;

    public override IAd? GetAdForPlacement(string? placement)
    {
        if (!IsAvailable || GetNextGame(placement) is not { } game)
            return null;
        var id = Guid.NewGuid().ToString();
        var ad = activeAds[id] = CreateAd(id, game, placement);
        LogCreated(Kind, game);
        return ad;
    }

    private protected abstract FullscreenWebAd CreateAd(string id, AdData game, string? placement);

    private protected virtual AdData? GetNextGame(string? placement) =>
        FindQueue(placement)?.GetNextReadyQueueElement(requireHostContent: true, requireAssetContent: RequiresCreative);

    private protected void Dispatch(string adId, string eventId, string? data)
    {
        switch (eventId)
        {
            case "click":
                if (Find(adId, "a 'clicked'") is { } clicked)
                    OnClick(clicked, data);
                break;
            case "hidden":
                OnHidden(adId, data);
                break;
            case "impression":
                if (Find(adId, "a 'impress'") is { } seen)
                    OnImpression(seen, data);
                break;
            case "shown":
                if (Find(adId, "an 'executed'") is { } shown)
                    OnShown(shown, WebViewBridge.ReadBoolean(data));
                break;
            default:
                WebViewBridge.LogUnknownEvent(Kind, adId, eventId, data);
                break;
        }
    }

    private static void OnClick(FullscreenWebAd ad, string? data)
    {
        // No data, or the bare word "click", means the ad as a whole. Anything else is read as a
        // record naming one game, and missing links become an empty list. An unreadable record is
        // logged and the click dropped.
        if (data is null or "" or "click")
            ad.Click();
        else if (ReadPayload<WebEventData>(data) is { } game)
            ad.Click(game.platformId, [.. game.links ?? []]);
    }

    private static void OnImpression(FullscreenWebAd ad, string? data)
    {
        // One event can list several games, each reported separately. Unreadable data gives an
        // empty loop, and null entries are skipped.
        foreach (var game in ReadPayload<WebAppImpressEvent>(data)?.data ?? [])
        {
            if (game != null)
                ad.Impress(game.platformId, [.. game.links ?? []]);
        }
    }

    private static T? ReadPayload<T>(string? data)
        where T : class
    {
        try
        {
            return RecordJson.Read<T>(data ?? "");
        }
        catch (FormatException error)
        {
            Log.Error($"[CP] Ignored a web view event with unreadable data {data}: {error.Message}");
            return null;
        }
    }

    private void OnShown(FullscreenWebAd ad, bool success)
    {
        ad.OnAdExecuted(success);
        // Set after OnAdExecuted, so handlers of Shown run while the flag still has its previous
        // value.
        if (success)
            IsCurrentlyDisplayingFullscreenAd = true;
    }

    private void OnHidden(string adId, string? data)
    {
        if (Find(adId, "a 'hidden'") is { } ad)
        {
            // Runs before the removal and the flag reset, so code it calls directly still sees the
            // ad as displayed.
            ad.OnViewHidden(WebViewBridge.ReadBoolean(data));
            activeAds.Remove(adId);
            IsCurrentlyDisplayingFullscreenAd = false;
        }

        // Runs for every queue, and even when the id is unknown, so downloads continue after a
        // stray "hidden" event.
        foreach (var queue in queues.Values)
            queue.QueueNextAdForDownload();
    }

    private FullscreenWebAd? Find(string adId, string eventName)
    {
        if (activeAds.TryGetValue(adId, out var ad))
            return ad;
        Log.Warning($"Received {eventName} event for {Kind} which is no longer available.");
        return null;
    }
}
