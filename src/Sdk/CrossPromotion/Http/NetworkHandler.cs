using System.Collections;
using System.IO;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo;

/// <summary>Sends cross-promotion HTTP requests, with retries timed by a <see cref="RetrySchedule"/>. Create one per request.</summary>
public sealed class NetworkHandler
{
    private const float ReplayDelaySeconds = 0.5f;

    /// <summary>The response size limit, about a hundred times the usual size. Responses are parsed on the main thread.</summary>
    private const int MaxResponseBytes = 4 * 1024 * 1024;

    private static readonly TimeSpan requestTimeout = TimeSpan.FromSeconds(100);
    private static readonly PerHost<bool> isOffline = new();

    /// <summary>URLs that found no connection. Only a handler that sends several URLs has any to replay.</summary>
    private readonly CachedRequests cachedRequests = new();
    private bool stopDownload;

    /// <summary>True after a request found no connection or timed out, until any response arrives.</summary>
    public static bool Offline
    {
        get => isOffline.Value;
        private set => isOffline.Value = value;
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
            var call = WebAddress.TrackingCall(url, requestTimeout);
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

    public Task<string?> SendJsonPostAsync(string serverUrl, string apiRoute, object payload, string logPrefix) =>
        SendJsonPostAsync(serverUrl, apiRoute, payload, logPrefix, returnEarly: false);

    /// <summary>
    /// Posts a record as JSON. With <paramref name="returnEarly"/>, a missing connection ends the request at once. A response that is not JSON
    /// counts as a missing connection, because a network with a login page answers in place of the server.
    /// </summary>
    /// <returns>The body of the response; null when there is none or the request failed.</returns>
    public async Task<string?> SendJsonPostAsync(string serverUrl, string apiRoute, object payload, string logPrefix, bool returnEarly)
    {
        var url = BuildUrl(serverUrl, apiRoute);
        var body = Json.SerializeToString(payload);
        Log.Info($"{logPrefix} Sent at {serverUrl}, payload -> {body}.");
        var schedule = new RetrySchedule(logPrefix, () => stopDownload);
        while (await schedule.NextAttempt())
        {
            if (schedule.Attempt > 1)
                Log.Info($"{logPrefix} Querying {url} on retry attempt {schedule.Attempt}.");
            var call = await Post(url, body);
            if (call.Status == 0 && call.Result != WebResult.ConnectionError)
            {
                Log.Warning($"{logPrefix} Unknown error: {call.Error}.");
                return null;
            }

            Offline = call.Status == 0;
            var isSuccess = call.Status is >= 200 and < 300;
            var text = isSuccess ? ReadBody(call, logPrefix) : null;
            if (isSuccess && (text == null || IsJson(text, logPrefix)))
                return text;
            if (Offline)
                LogNoResponse(call, logPrefix, warnOfTimeout: false);
            if (Offline || isSuccess ? returnEarly : !IsWorthRetrying(call, body, schedule, logPrefix))
                return null;
        }

        if (schedule.WasCancelled)
            Log.Info($"{logPrefix} The request has been cancelled.");
        return null;
    }

    /// <summary>Posts a record as JSON in a single attempt, without updating <see cref="Offline"/>.</summary>
    public async Task<string?> SendJsonPostAsyncNoRetries(string serverUrl, string apiRoute, object payload, string logPrefix)
    {
        var call = await Post(BuildUrl(serverUrl, apiRoute), Json.SerializeToString(payload));
        if (call.Result == WebResult.DataError)
            throw new IOException(call.Error);
        var details = $"{call.Text} Status code {call.Status}";
        switch (call.Status)
        {
            case >= 200 and < 300 when call.Result == WebResult.Success:
                return call.Text;
            case < 300 when call.Result == WebResult.ConnectionError:
                LogNoResponse(call, logPrefix);
                break;
            case >= 500:
                Log.Warning($"{logPrefix} Request failed due to server error {details}");
                break;
            case >= 400:
                Log.Error($"{logPrefix} Request failed due to request error {details}");
                break;
            default:
                Log.Error($"{logPrefix} Request failed due to unknown error {details}");
                break;
        }

        return null;
    }

    /// <summary>Builds the request URL. The route replaces any path in the server URL.</summary>
    private static string BuildUrl(string serverUrl, string apiRoute) =>
        WebAddress.IsHttp(serverUrl)
            ? new UriBuilder(serverUrl) { Path = apiRoute }
                .Uri
                .AbsoluteUri
            : throw new UriFormatException($"'{serverUrl}' is not an http or https address.");

    private static async Task<WebCall> Post(string url, string body)
    {
        var call = WebCall.Post(url, body);
        call.Timeout = requestTimeout;
        call.MaxBodyBytes = MaxResponseBytes;
        await call.Send();
        return call;
    }

    private static string? ReadBody(WebCall call, string logPrefix)
    {
        if (call.Status == 204)
            Log.Info($"{logPrefix} Queue request was successful, but no content has been received.");
        else if (call.Result != WebResult.Success)
            Log.Error($"{logPrefix} Exception occured while parsing response content: {call.Error}.");
        else
        {
            var text = call.Text;
            Log.Info(() => $"{logPrefix} JSON RESPONSE {text}");
            return text;
        }

        return null;
    }

    private static bool IsJson(string text, string logPrefix)
    {
        try
        {
            // The parser would take an empty text for an empty record.
            if (string.IsNullOrWhiteSpace(text))
                throw new InvalidJsonFormatException("It is empty.");
            Json.GetPropertyTreeFromJson(text);
            return true;
        }
        catch (InvalidJsonFormatException error)
        {
            Log.Warning($"{logPrefix} The response is not JSON, so the server did not send it: {error.Message}");
            return false;
        }
    }

    /// <summary>Logs an unsuccessful response and returns whether to retry.</summary>
    private static bool IsWorthRetrying(WebCall call, string body, RetrySchedule schedule, string logPrefix)
    {
        var failure = $"{logPrefix} Request failed with status code {call.Status}.";
        var exchange = $"Request sent:{body}. Response received:{call.Text}";
        var pause = $"Waiting {schedule.RetryDelay} seconds to retry.";
        switch (call.Status)
        {
            case >= 500:
                Log.Error($"{failure} This failure is eligible for retry attempts. {exchange}. {pause}");
                schedule.RecordServerError();
                return true;
            case >= 400:
                Log.Error($"{failure} No retry attempts will be made. {exchange}");
                return false;
            default:
                Log.Warning(
                    $"{logPrefix} Could not fetch data from server on attempt {schedule.Attempt}. Http return code: {call.Status}. {pause}"
                );
                return true;
        }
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
