/*
 * Handles the events that the More Games page sends back. HandleAdEvent finds the active
 * controller and picks a handler by event id. Shown and hidden update the display state and raise
 * the events of currentAd. Click and impression parse a JSON payload, look up its games in adInfos
 * and report them to the click target or the service.
 */
using System.Threading.Tasks;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo;

public sealed partial class MoreGamesController
{
    public static void HandleAdEvent(string adId, string eventId, string? data)
    {
        // Without an active controller, as after Deinitialize, events are dropped without a log
        // entry.
        if (Active is not { } active)
            return;
        Log.Info($"{Preamble} More Games callback eventId:{eventId} data:{data}  adId:{adId}.");
        switch (eventId)
        {
            case "click":
                active.OnClick(data);
                break;
            case "hidden":
                active.OnHidden();
                break;
            case "impression":
                active.OnImpression(data);
                break;
            case "shown":
                // "True" and "false" both parse, whatever their case; null or "1" does not, and is
                // only logged.
                if (bool.TryParse(data, out var success))
                    active.OnShown(success);
                else
                    Log.Error($"{Preamble} Shown error parsing parameter {data}.");
                break;
            default:
                WebViewBridge.LogUnknownEvent("More Games", adId, eventId, data);
                break;
        }
    }

    private static T? ReadPayload<T>(string? data)
        where T : class
    {
        try
        {
            // Missing data and unreadable JSON both give null, so the callers need just one check.
            return string.IsNullOrEmpty(data) ? null : Json.DeserializeFromString<T>(data);
        }
        catch (Exception)
        {
            // The deserializer throws many exception types; the caller logs the data.
            return null;
        }
    }

    private void OnShown(bool success)
    {
        Log.Info($"{Preamble} More Games shown with result of {success}.");
        if (!success)
        {
            CachedAdFiles.DeleteDamaged(hostHtmlLocalPath, creativePath: null);
            FailShow();
            return;
        }

        // Raised before the display flag is set, so a listener still reads
        // IsCurrentlyDisplayingFullscreenAd as false.
        currentAd?.InvokeShown();
        IsCurrentlyDisplayingFullscreenAd = true;
    }

    private void OnHidden()
    {
        Log.Info($"{Preamble} OnHidden isTemporaryHide=False.");
        // Cleared first: a listener may ask for the next ad, and must not get the finished one.
        var ad = currentAd;
        isDisplaying = false;
        IsCurrentlyDisplayingFullscreenAd = false;
        currentAd = null;
        ad?.InvokeHidden();
        ad?.Destroy();
    }

    private void OnClick(string? data)
    {
        Log.Info($"{Preamble} Registered click {data}.");
        if (ReadPayload<MoreGamesClickCallbackData>(data) is not { } click)
        {
            Log.Error($"{Preamble} error deserializing callback data {data}.");
            return;
        }

        // The task is not awaited, so Clicked need not wait for ExecuteClick to finish. A null id
        // becomes an empty string because a dictionary lookup throws on a null key.
        _ = HandleClick(click.platformId ?? "");
        currentAd?.InvokeClick();
    }

    private async Task HandleClick(string productId)
    {
        if (!adInfos.TryGetValue(productId, out var info))
        {
            Log.Error($"{Preamble} Could not find click target for {productId}.");
            return;
        }

        // A game that the service refuses to show counts as installed.
        info.IsInstalled = !service.CanShowAd(FilterArgs(productId));
        try
        {
            Log.Info($"{Preamble} Will await HandleClick {productId}.");
            // The click is marked only when the target returns true; false or an exception leaves
            // AlreadyClicked as it was.
            if (await clickTarget!.ExecuteClick(AdUnit.MoreGames, info))
                info.AlreadyClicked = true;
        }
        catch (Exception error)
        {
            Log.Error(
                $"{Preamble} Exception of type {error.GetType().Name} message {error} when calling "
                    + $"HandleClickTracking for product {productId}."
            );
        }
    }

    private void OnImpression(string? data)
    {
        Log.Info($"{Preamble} Registered impression {data}.");
        if (ReadPayload<MoreGamesImpressionCallbackData>(data) is not { } impression)
        {
            Log.Error($"{Preamble} Encountered error deserializing callback data {data}.");
            return;
        }

        var ids = impression.platformIds ?? [];
        Log.Info($"{Preamble} Impression data count = {ids.Length} first item {ids.FirstOrDefault()}.");
        // Each id is handled on its own: an unknown one is logged and the loop goes on to the
        // next.
        foreach (var id in ids)
            Impress(id ?? "");
    }

    private void Impress(string id)
    {
        if (!adInfos.TryGetValue(id, out var info))
        {
            Log.Error($"{Preamble} Could not find analytics data for {id}.");
            return;
        }

        if (info.AlreadyImpressed)
            return;
        try
        {
            service.ExecuteImpression(info, info.Impressions, processUrls: false);
            // Set after the call, so an impression that threw can be tried again by a later event.
            info.AlreadyImpressed = true;
        }
        catch (Exception error)
        {
            Log.Error($"{Preamble} Exception of type {error.GetType().Name} message {error} when calling HandleImpressionTracking {id}.");
        }
    }
}
