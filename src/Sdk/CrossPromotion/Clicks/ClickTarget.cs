using System.Collections;
using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.Advertisements;

namespace Norvella.CrossPromo;

/// <summary>Sends click tracking URLs. Redirects are followed manually, to detect a redirect to a store page.</summary>
public abstract class ClickTarget : IClickTarget
{
    private const int MaxRedirects = 10;

    /// <summary>How long the store waits for the tracking, which may then go on in the background.</summary>
    private const int MaxTrackingWaitMs = 3000;

    private static readonly TimeSpan requestTimeout = TimeSpan.FromSeconds(15);
    private static readonly PerHost<Action<IAdInfo>?> clickListeners = new();

    /// <summary>URLs that could not be sent; they are replayed after the next response.</summary>
    private readonly CachedRequests cachedRequests = new();

    /// <summary>Whether the cached URLs are being replayed.</summary>
    private bool isCacheRunning;

    /// <summary>Raised for every click that a target executes.</summary>
    public static event Action<IAdInfo>? Click
    {
        add => clickListeners.Value += value;
        remove => clickListeners.Value -= value;
    }

    public virtual int Priority => 0;

    public void Initialize() { }

    public void Deinitialize() { }

    public virtual Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo) => RaiseClick(adInfo);

    public virtual Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo, string appId, List<string> trackingEndpoints) =>
        RaiseClick(adInfo);

    /// <summary>Whether a redirect leads to a store page, which is opened instead of requested.</summary>
    protected abstract bool MatchStoreUrl(string url);

    /// <summary>Tracks the URLs one after the other.</summary>
    /// <returns>The first store page that one of them led to in time, or null.</returns>
    protected async Task<string?> TrackAll(IEnumerable<string> urls)
    {
        string? first = null;
        using var timeout = new CancellationTokenSource();
        await await Task.WhenAny(TrackInTurn(), AdvertisementsExtensions.DelayOrCancel(MaxTrackingWaitMs, timeout.Token));
        timeout.Cancel();
        return first;

        async Task TrackInTurn()
        {
            foreach (var url in urls)
            {
                var storeUrl = await HandleRedirectClickEvent(url);
                first ??= storeUrl;
            }
        }
    }

    /// <returns>The store page that the URL redirects to, or null.</returns>
    protected async Task<string?> HandleRedirectClickEvent(string url)
    {
        for (var hop = 0; hop < MaxRedirects; hop++)
        {
            if (!WebAddress.AllowTracking(url) || await Track(url) is not { } location)
                return null;
            if (MatchStoreUrl(location))
                return location;
            url = location;
        }

        Log.Warning($"[CP] Click tracking stopped after {MaxRedirects} redirects. Url: {url}");
        return null;
    }

    private static Task<bool> RaiseClick(IAdInfo adInfo)
    {
        clickListeners.Value?.Invoke(adInfo);
        return Task.FromResult(true);
    }

    /// <returns>Where the URL redirects to, or null.</returns>
    private async Task<string?> Track(string url)
    {
        var call = WebAddress.TrackingCall(url, requestTimeout);
        call.FollowsRedirects = false;
        await call.Send();
        if (call.Status == 0)
            return QueueForReplay(url, call.Error);
        Core.GetService<IFrameHostService>()?.StartRoutine(FireCachedRequests());
        var status = (HttpStatusCode)call.Status;
        if (status is HttpStatusCode.Moved or HttpStatusCode.Found)
            return call.RedirectAddress?.AbsoluteUri ?? QueueForReplay(url, "The redirect has no location.");
        if (status == HttpStatusCode.OK)
            Log.Info($"[CP] Click tracking succeeded with response code {status}. Url: {url}");
        else
            Log.Warning($"[CP] Click tracking failed with response code {status}. Url: {url}");
        return null;
    }

    private string? QueueForReplay(string url, string error)
    {
        Log.Info($"[CP] Exception on httpClient.SendAsync in click tracking is likely caused by connectivity issues. Exception: {error}");
        Log.Info($"[CP] Cached a click tracking link: {url}");
        cachedRequests.AddRequest(url);
        return null;
    }

    private IEnumerator FireCachedRequests()
    {
        if (isCacheRunning)
            yield break;
        isCacheRunning = true;
        while (cachedRequests.ConsumeRequest() is { } url)
            yield return Wait.Until(WebAddress.TrackingCall(url, requestTimeout).Send());
        isCacheRunning = false;
    }
}
