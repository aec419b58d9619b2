using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Assets;
using Norvella.Serialization.Json;
using Norvella.Utility;
using AdvertisementsExtensions = Norvella.Advertisements.AdvertisementsExtensions;

namespace Norvella.CrossPromo;

/// <summary>Downloads and opens the page that lists the publisher's games.</summary>
public sealed partial class MoreGamesController : IAdUnitController, IMoreGamesController, IFullscreenAdController
{
    private const string Preamble = "[MoreGamesController] ";
    private const string View = "WebViewMoreGames";
    private const int DownloadTimeoutSeconds = 5;

    /// <summary>The text in the page that is replaced by the ids of the installed games.</summary>
    private const string InstalledGamesKey = "$whitelist_0$";

    private static readonly PerHost<MoreGamesController?> controller = new();

    private string contentUrl = "";
    private string? hostHtmlLocalPath;
    private Dictionary<string, IAdInfo> adInfos = [];
    private IClickTarget? clickTarget;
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
        service = CrossPromoService.Current!;
    }

    public void Deinitialize()
    {
        IsCurrentlyDisplayingFullscreenAd = false;
        controller.Value = null;
    }

    public bool IsAdAvailableForPlacement(string? placement) => IsAvailable;

    public IAd? GetAdForPlacement(string? placement)
    {
        if (!IsAvailable)
            return null;
        return currentAd is { isDestroyed: false } ? currentAd : currentAd = new MoreGames();
    }

    public void SetWaterfallsData(List<WaterfallEntry> entries) { }

    public void AdvanceQueue(string? placement) { }

    public void SetMoreGamesData(string? contentUrl, Dictionary<string, IAdInfo>? adInfos)
    {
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

        isDisplaying = true;
        hostHtmlLocalPath = null;
        try
        {
            hostHtmlLocalPath = await DownloadPage();
            if (hostHtmlLocalPath != null)
                OpenPage();
        }
        catch
        {
            isDisplaying = false;
            throw;
        }

        if (hostHtmlLocalPath == null)
            FailShow();
    }

    /// <returns>The local path of the page; null if the download failed or timed out.</returns>
    private async Task<string?> DownloadPage()
    {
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
        var first = await Task.WhenAny(download.Task, AdvertisementsExtensions.DelayOrCancel(DownloadTimeoutSeconds * 1000, timeout.Token));
        timeout.Cancel();
        if (first != download.Task)
        {
            Log.Warning($"{Preamble} Download timed out after {DownloadTimeoutSeconds}s");
            return null;
        }

        var (path, error) = await download.Task;
        if (error != null)
            Log.Error($"{Preamble} Download error: {error}");
        if (path == null || CachedAdFiles.IsAdPage(path, [InstalledGamesKey, .. adInfos.Keys]))
            return path;
        Log.Warning($"{Preamble} What {contentUrl} answered is not the page");
        Cache.DeleteDamagedFile(path);
        return null;
    }

    private void OpenPage()
    {
        var installed = adInfos.Keys.Where(id => !service.CanShowAd(FilterArgs(id)));
        var contents = Json.SerializeToString(new Dictionary<string, string> { [InstalledGamesKey] = string.Join(", ", installed) });
        Log.Info($"{Preamble} Opening MoreGames, about to Call native, path={hostHtmlLocalPath}.");
        Log.Info($"{Preamble} Transfer content {contents}.");
        WebViewBridge.Call(View, "ShowMoreGames", currentAd?.uid ?? "", hostHtmlLocalPath, contents);
        WebViewBridge.Listen(View, HandleAdEvent);
    }

    private void FailShow()
    {
        isDisplaying = false;
        IsCurrentlyDisplayingFullscreenAd = false;
        currentAd?.InvokeShowFailed();
    }

    private static AdFilterArgs FilterArgs(string gameId) => new() { bundleId = gameId, numericId = gameId };
}
