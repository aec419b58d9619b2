using System.Collections;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;

namespace Norvella.CrossPromo;

/// <summary>Sends cross-promotion HTTP requests, with retries timed by a <see cref="RetrySchedule"/>. Create one per request.</summary>
public sealed partial class NetworkHandler
{
    private const float ReplayDelaySeconds = 0.5f;

    private static readonly TimeSpan RequestTimeout = TimeSpan.FromSeconds(100);
    private static readonly PerHost<bool> IsOffline = new();

    /// <summary>URLs that found no connection. Only a handler that sends several URLs has any to replay.</summary>
    private readonly CachedRequests cachedRequests = new();
    private bool stopDownload;

    /// <summary>True after a request found no connection or timed out, until any response arrives.</summary>
    public static bool Offline
    {
        get => IsOffline.Value;
        private set => IsOffline.Value = value;
    }

    public static bool IsNetworkNotReachable => Internet.Reachability == Reachability.NotReachable;

    /// <summary>Ends this handler's requests when their next cycle of attempts would begin.</summary>
    public void CancelRequests() => stopDownload = true;

    /// <returns>Whether the request was delivered.</returns>
    public async Task<bool> SendGetAsync(string url, string logPrefix)
    {
        if (!WebAddress.AllowTracking(url))
            return false;
        var schedule = new RetrySchedule(logPrefix, () => stopDownload);
        while (await schedule.NextAttempt())
        {
            var call = WebAddress.TrackingCall(url, RequestTimeout);
            await call.Send();
            Offline = call.Status == 0;
            if (Offline)
            {
                cachedRequests.AddRequest(url);
                LogNoResponse(call, logPrefix);
                continue;
            }

            cachedRequests.RemoveRequest(url);
            Core.GetService<IFrameHostService>()?.StartRoutine(CachedRequestsConsumerRoutine());
            if (call.Status < 500)
                return call.Status < 400;
            schedule.RecordServerError();
        }

        return false;
    }

    /// <summary>Replays one URL that failed for lack of a connection; its response starts the replay of the next.</summary>
    public IEnumerator CachedRequestsConsumerRoutine()
    {
        if (cachedRequests.ConsumeRequest() is not { } url)
            yield break;
        yield return Wait.Until(SendGetAsync(url, "[Cached]"));
        yield return Wait.RealSeconds(ReplayDelaySeconds);
    }

    private static void LogNoResponse(WebCall call, string logPrefix, bool warnOfTimeout = true)
    {
        if (!call.IsTimedOut)
            Log.Info($"{logPrefix} No connection to the server.");
        else if (warnOfTimeout)
            Log.Warning($"{logPrefix} The request has timed out.");
        else
            Log.Info($"{logPrefix} The request has timed out.");
    }
}
