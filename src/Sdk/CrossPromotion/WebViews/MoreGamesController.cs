using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Assets;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo;

/// <summary>Downloads and opens the page that lists the publisher's games.</summary>
public sealed partial class MoreGamesController : IAdUnitController, IMoreGamesController, IFullscreenAdController
{
    private const string Preamble = "[MoreGamesController] ";
    private const string View = "WebViewMoreGames";
    private const int DownloadTimeoutSeconds = 5;

    private static readonly PerHost<MoreGamesController?> controller = new();

    private string contentUrl = "";
    private string? hostHtmlLocalPath;
    private Dictionary<string, IAdInfo> adInfos = [];
    private IClickTarget? clickTarget;
    private MoreGames? currentAd;
    private bool isDisplaying;
    private CrossPromoService service = null!;

    public bool IsAvailable => contentUrl.Length > 0;

    public bool IsCurrentlyDisplayingFullscreenAd { get; private set; }

    public bool IsDownloaded => !string.IsNullOrEmpty(hostHtmlLocalPath);

    internal static MoreGamesController? Active => controller.Value;

    public void Initialize() => (controller.Value, service) = (this, CrossPromoService.Current!);

    public void Deinitialize() => (IsCurrentlyDisplayingFullscreenAd, controller.Value) = (false, null);

    public bool IsAdAvailableForPlacement(string? placement) => IsAvailable;

    public IAd? GetAdForPlacement(string? placement)
    {
        if (!IsAvailable) return null;
        return currentAd is { isDestroyed: false } ? currentAd : currentAd = new MoreGames();
    }

    public void SetWaterfallsData(List<WaterfallEntry> entries)
    {
    }

    public void AdvanceQueue(string? placement)
    {
    }

    public void SetMoreGamesData(string? contentUrl, Dictionary<string, IAdInfo>? adInfos)
    {
        if (adInfos == null) Log.Error($"{Preamble} Null click dictionary received.");
        else if (string.IsNullOrEmpty(contentUrl)) Log.Error($"{Preamble} Empty content url!");
        else (this.contentUrl, this.adInfos) = (contentUrl, adInfos);
    }

    public void SetClickTarget(IClickTarget? clickTarget) => this.clickTarget = clickTarget;

    /// <summary>Ends when the page was requested from the web view, or the download failed.</summary>
    public async Task ShowMoreGames()
    {
        if (isDisplaying)
        {
            Log.Warning(
                $"{Preamble} The More Games ad is already being displayed. Calling {nameof(ShowMoreGames)} method while it is displayed won't do anything.");
            return;
        }

        isDisplaying = true;
        hostHtmlLocalPath = null;
        try
        {
            hostHtmlLocalPath = await DownloadPage();
            if (hostHtmlLocalPath != null) OpenPage();
        }
        catch
        {
            isDisplaying = false;
            throw;
        }

        if (hostHtmlLocalPath == null) FailShow();
    }

    private async Task<string?> DownloadPage()
    {
        using var timeout = new CancellationTokenSource();
        try
        {
            var download = StartDownload();
            if (await Task.WhenAny(download, Clock.Delay(TimeSpan.FromSeconds(DownloadTimeoutSeconds), timeout.Token)) == download) return await download;
            Log.Warning($"{Preamble} Download timed out after {DownloadTimeoutSeconds}s");
        }
        catch (IOException error)
        {
            Log.Error($"{Preamble} Download error: {error.Message}");
        }
        finally
        {
            timeout.Cancel();
        }

        return null;
    }

    private Task<string?> StartDownload()
    {
        var completion = new TaskCompletionSource<string?>();
        // A failure after the time-out has no awaiter, and must not be reported as unobserved.
        _ = completion.Task.ContinueWith(static failed => failed.Exception, TaskContinuationOptions.OnlyOnFaulted);
        Core.GetService<IAssetsService>()?.DownloadTemporaryResource(
            contentUrl.Replace("http://", "https://", StringComparison.Ordinal),
            1,
            null,
            request => completion.TrySetResult(request.DestinationPath),
            request => completion.TrySetException(new IOException($"Download failed: {request.Error} (HTTP {request.StatusCode})")));
        return completion.Task;
    }

    private void OpenPage()
    {
        var installed = adInfos.Keys.Where(id => !service.CanShowAd(FilterArgs(id)));
        var contents = Json.SerializeToString(new Dictionary<string, string> { ["$whitelist_0$"] = string.Join(", ", installed) });
        Log.Info($"{Preamble} Opening MoreGames, about to Call native, path={hostHtmlLocalPath}.");
        Log.Info($"{Preamble} Transfer content {contents}.");
        WebViewBridge.Call(View, "ShowMoreGames", currentAd?.uid ?? "", hostHtmlLocalPath, contents);
        WebViewBridge.Listen(View, HandleAdEvent);
    }

    private void FailShow()
    {
        (isDisplaying, IsCurrentlyDisplayingFullscreenAd) = (false, false);
        currentAd?.InvokeShowFailed();
    }

    private static AdFilterArgs FilterArgs(string gameId) => new() { bundleId = gameId, numericId = gameId };
}
