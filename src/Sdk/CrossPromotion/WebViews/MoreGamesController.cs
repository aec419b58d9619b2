/*
 * Runs the More Games page from its configuration until it closes. SetMoreGamesData supplies the
 * address and the games, and GetAdForPlacement hands out the ad whose Show leads to ShowMoreGames.
 * That method downloads and checks the page, then opens it in the native web view with the list of
 * installed games. The view's events return through the static HandleAdEvent to the instance that
 * Initialize stored, so Initialize must come before a show. The handlers share currentAd, adInfos
 * and the display flags with the show path.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Assets;
using Norvella.Serialization.Json;
using Norvella.Utility;
using AdvertisementsExtensions = Norvella.Advertisements.AdvertisementsExtensions;

namespace Norvella.CrossPromo;

/// <summary>Downloads and opens the page that lists the publisher's games.</summary>
public sealed class MoreGamesController : IAdUnitController, IMoreGamesController, IFullscreenAdController
{
    private const string Preamble = "[MoreGamesController] ";
    private const string View = "WebViewMoreGames";
    private const int DownloadTimeoutSeconds = 5;

    /// <summary>The text in the page that is replaced by the ids of the installed games.</summary>
    private const string InstalledGamesKey = "$whitelist_0$";

    private static readonly PerHost<MoreGamesController?> controller = new();

    /// <summary>
    /// Empty until SetMoreGamesData accepts an address; until then no ad is handed out.
    /// </summary>
    private string contentUrl = "";
    /// <summary>
    /// Null before the first download, while a download runs and after one fails. It stays set when
    /// the page closes, so IsDownloaded remains true until the next show starts.
    /// </summary>
    private string? hostHtmlLocalPath;
    /// <summary>
    /// Keyed by game id. The ids in click and impression payloads must match these keys, and the
    /// installed list is built from them.
    /// </summary>
    private Dictionary<string, IAdInfo> adInfos = [];
    private IClickTarget? clickTarget;
    /// <summary>
    /// The ad that receives the page's events. It is replaced once destroyed and cleared when the
    /// page closes.
    /// </summary>
    private MoreGames? currentAd;

    /// <summary>Whether a show is in progress, from the start of the download until the page has closed.</summary>
    private bool isDisplaying;
    private CrossPromoService service = null!;

    public bool IsAvailable => contentUrl.Length > 0;

    public bool IsCurrentlyDisplayingFullscreenAd { get; private set; }

    public bool IsDownloaded => !string.IsNullOrEmpty(hostHtmlLocalPath);

    internal static MoreGamesController? Active => controller.Value;

    public void Initialize()
    {
        controller.Value = this;
        // Read once and later used without null checks by OpenPage, HandleClick and Impress, so
        // CrossPromoService.Current must be set before this call.
        service = CrossPromoService.Current!;
    }

    public void Deinitialize()
    {
        IsCurrentlyDisplayingFullscreenAd = false;
        // From here on HandleAdEvent ignores events, and MoreGames.Show ends in ShowFailed.
        controller.Value = null;
    }

    public bool IsAdAvailableForPlacement(string? placement) => IsAvailable;

    public IAd? GetAdForPlacement(string? placement)
    {
        if (!IsAvailable)
            return null;
        // Repeated calls return the same ad, so listeners added to it stay attached. A new ad is
        // created only when there is none or the last one was destroyed.
        return currentAd is { isDestroyed: false } ? currentAd : currentAd = new MoreGames();
    }

    public void SetWaterfallsData(List<WaterfallEntry> entries) { }

    public void AdvanceQueue(string? placement) { }

    public void SetMoreGamesData(string? contentUrl, Dictionary<string, IAdInfo>? adInfos)
    {
        // The address and the games are replaced together or not at all. If either is missing, the
        // previous pair stays in use.
        if (adInfos == null)
            Log.Error($"{Preamble} Null click dictionary received.");
        else if (string.IsNullOrEmpty(contentUrl))
            Log.Error($"{Preamble} Empty content url!");
        else
        {
            this.contentUrl = contentUrl;
            this.adInfos = adInfos;
        }
    }

    public void SetClickTarget(IClickTarget? clickTarget) => this.clickTarget = clickTarget;

    /// <summary>Downloads and opens the page. Completes once the web view has been called, or the download has failed.</summary>
    public async Task ShowMoreGames()
    {
        if (isDisplaying)
        {
            Log.Warning(
                $"{Preamble} The More Games ad is already being displayed. "
                    + $"Calling {nameof(ShowMoreGames)} method while it is displayed won't do anything."
            );
            return;
        }

        // Set before the first await, so a second call during the download already returns above.
        isDisplaying = true;
        hostHtmlLocalPath = null;
        try
        {
            // Stored before OpenPage runs, because OpenPage takes the path from the field.
            hostHtmlLocalPath = await DownloadPage();
            if (hostHtmlLocalPath != null)
                OpenPage();
        }
        catch
        {
            // Frees the controller for another show. ShowFailed is not raised here, because
            // MoreGames.ShowAsync raises it when it catches the rethrown exception.
            isDisplaying = false;
            throw;
        }

        // A failed download returned null without throwing, so the ad's listeners must be told
        // here.
        if (hostHtmlLocalPath == null)
            FailShow();
    }

    /// <summary>
    /// Static because the web view gets it as a delegate; it reaches the instance through Active.
    /// </summary>
    public static void HandleAdEvent(string adId, string eventId, string? data)
    {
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
                // The data says whether the page opened: "true" leads to Shown, "false" to
                // ShowFailed. Text that is not a Boolean raises neither.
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

    /// <returns>The local path of the page; null if the download failed or timed out.</returns>
    private async Task<string?> DownloadPage()
    {
        // Completed by whichever callback comes first. Without an assets service no request is
        // made, and the timeout below ends the wait with null.
        var download = new TaskCompletionSource<(string? Path, string? Error)>();
        Core.GetService<IAssetsService>()
            ?.DownloadTemporaryResource(
                contentUrl.Replace("http://", "https://", StringComparison.Ordinal),
                AssetsDownloadManager.ResourceVersion,
                null,
                request => ThreadUtility.ExecuteOnMainThread(() => download.TrySetResult((request.DestinationPath, null))),
                request =>
                    ThreadUtility.ExecuteOnMainThread(() =>
                        download.TrySetResult((null, $"Download failed: {request.Error} (HTTP {request.StatusCode})"))
                    )
            );

        using var timeout = new CancellationTokenSource();
        // Waits for the download or for 5 * 1000 = 5000 milliseconds, whichever ends first.
        var first = await Task.WhenAny(download.Task, AdvertisementsExtensions.DelayOrCancel(DownloadTimeoutSeconds * 1000, timeout.Token));
        // Stops the delay when the download has won. After a timeout the request itself is not
        // cancelled, but its late result is ignored.
        timeout.Cancel();
        if (first != download.Task)
        {
            Log.Warning($"{Preamble} Download timed out after {DownloadTimeoutSeconds}s");
            return null;
        }

        var (path, error) = await download.Task;
        if (error != null)
            Log.Error($"{Preamble} Download error: {error}");
        // A null path is passed on as the failure result. A file is returned only if IsAdPage
        // accepts it for the placeholder and the known game ids.
        if (path == null || CachedAdFiles.IsAdPage(path, [InstalledGamesKey, .. adInfos.Keys]))
            return path;
        Log.Warning($"{Preamble} What {contentUrl} answered is not the page");
        // The rejected file is removed, and the null result makes ShowMoreGames fail as it does
        // after a download error.
        Cache.DeleteDamagedFile(path);
        return null;
    }

    private void OpenPage()
    {
        // Installed means that CanShowAd refuses the game. With games 11, 22 and 33, of which 11
        // and 33 are refused, the placeholder's text becomes "11, 33".
        var installed = adInfos.Keys.Where(id => !service.CanShowAd(FilterArgs(id)));
        var contents = Json.SerializeToString(new Dictionary<string, string> { [InstalledGamesKey] = string.Join(", ", installed) });
        Log.Info($"{Preamble} Opening MoreGames, about to Call native, path={hostHtmlLocalPath}.");
        Log.Info($"{Preamble} Transfer content {contents}.");
        // The ad's uid goes to the view, but HandleAdEvent only logs the id it receives; events go
        // to currentAd whatever id they carry.
        WebViewBridge.Call(View, "ShowMoreGames", currentAd?.uid ?? "", hostHtmlLocalPath, contents);
        WebViewBridge.Listen(View, HandleAdEvent);
    }

    private void FailShow()
    {
        // The flags are cleared before the event is raised, so a listener can start another show
        // from within it.
        isDisplaying = false;
        IsCurrentlyDisplayingFullscreenAd = false;
        currentAd?.InvokeShowFailed();
    }

    private void OnShown(bool success)
    {
        Log.Info($"{Preamble} More Games shown with result of {success}.");
        if (!success)
        {
            // The view could not show this page, so its file is handed over for deletion before
            // listeners hear of the failure.
            CachedAdFiles.DeleteDamaged(hostHtmlLocalPath, creativePath: null);
            FailShow();
            return;
        }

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
        // Destroyed after Hidden, so a caller that kept this ad cannot show it again and has to
        // ask for a new one.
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

        _ = HandleClick(click.platformId ?? "");
        // Raised for each readable click, even when HandleClick finds no game for the id.
        currentAd?.InvokeClick();
    }

    private async Task HandleClick(string productId)
    {
        if (!adInfos.TryGetValue(productId, out var info))
        {
            Log.Error($"{Preamble} Could not find click target for {productId}.");
            return;
        }

        // Worked out again at the click, since a game may have been installed or removed after the
        // page opened.
        info.IsInstalled = !service.CanShowAd(FilterArgs(productId));
        try
        {
            Log.Info($"{Preamble} Will await HandleClick {productId}.");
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

        // A payload without ids counts as an empty list: the log shows 0 and nothing is reported.
        var ids = impression.platformIds ?? [];
        Log.Info($"{Preamble} Impression data count = {ids.Length} first item {ids.FirstOrDefault()}.");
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

        // Reports each info object once, however often the page repeats its id. The flag lives in
        // the object, so new data from SetMoreGamesData can bring unreported ones.
        if (info.AlreadyImpressed)
            return;
        try
        {
            service.ExecuteImpression(info, info.Impressions, processUrls: false);
            info.AlreadyImpressed = true;
        }
        catch (Exception error)
        {
            Log.Error($"{Preamble} Exception of type {error.GetType().Name} message {error} when calling HandleImpressionTracking {id}.");
        }
    }

    private static T? ReadPayload<T>(string? data)
        where T : class
    {
        try
        {
            return string.IsNullOrEmpty(data) ? null : Json.DeserializeFromString<T>(data);
        }
        catch (Exception)
        {
            // The deserializer throws many exception types; the caller logs the data.
            return null;
        }
    }

    /// <summary>
    /// Used by both OpenPage and HandleClick, so the page's list and the click apply the same
    /// installed test.
    /// </summary>
    private static AdFilterArgs FilterArgs(string gameId) => new() { bundleId = gameId, numericId = gameId };
}
