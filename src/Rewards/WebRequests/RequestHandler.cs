using System.Net.Http;
using Driftrow.Engine.Web;

namespace KyrraSDK.WebRequests;

/// <summary>
/// Sends all requests to the rewards API. A request is refused while offline, and while an earlier one with the same verb and path is
/// within its rate limit. Nothing is retried. In all methods, <c>rateLimit</c> is in seconds and <c>method</c> is a path relative to the
/// base URL.
/// </summary>
public static class RequestHandler
{
    private const int QueueWaitMilliseconds = 500;
    private const int MaxResponseBytes = 1024 * 1024;

    private static readonly TimeSpan exchangeTimeout = TimeSpan.FromSeconds(20);
    private static readonly PerHost<List<RequestData>> currentRequests = new(static () => []);
    private static readonly PerHost<int> fetches = new();

    public enum RequestType
    {
        GET = 0,
        POST = 1,
        PUT = 2,
        DELETE = 3,
        PATCH = 4,
    }

    /// <summary>The number of requests that are queued or in flight.</summary>
    public static int numFetches => fetches.Value;

    /// <param name="isConnectionCheck">Send it even while offline or logged out.</param>
    /// <param name="requiresLogin">Refuse it while nobody is logged in.</param>
    public static Task<WebResponse> DoGet(string method, int rateLimit, bool isConnectionCheck = false, bool requiresLogin = true) =>
        isConnectionCheck || (ConnectionManager.IsOnline && (PlayerAPI.isLoggedIn || !requiresLogin))
            ? Run(new RequestData(RequestType.GET, method), rateLimit)
            : Refused();

    /// <param name="useBaseURL">False when <paramref name="method"/> is a whole URL.</param>
    public static Task<WebResponse> DoPost(string method, JsonNode payload, int rateLimit, bool useBaseURL = true) =>
        RunIfOnline(new RequestData(RequestType.POST, method) { Payload = payload, IsWholeUrl = !useBaseURL }, rateLimit);

    /// <summary>The task fails when the exchange does.</summary>
    public static Task<WebResponse> DoPut(string method, int rateLimit) => RunIfOnline(new RequestData(RequestType.PUT, method), rateLimit);

    /// <summary>The task fails when the exchange does.</summary>
    public static Task<WebResponse> DoDelete(string method, int rateLimit) =>
        RunIfOnline(new RequestData(RequestType.DELETE, method), rateLimit);

    public static Task<WebResponse> DoPatch(string method, JsonNode payload, int rateLimit) =>
        RunIfOnline(new RequestData(RequestType.PATCH, method) { Payload = payload }, rateLimit);

    /// <summary>
    /// Sends a report whose response doesn't matter. Reports to the same path don't limit each other, because the platform needs every one.
    /// </summary>
    public static void PostReport(string method, JsonNode payload) =>
        WhenRateLimitExpires(RequestType.POST, method, () => DoPost(method, payload, rateLimit: 0));

    /// <summary>Escapes an id from a response for use as one path segment.</summary>
    public static string EscapeId(string id) =>
        // Uri resolves "." and ".." segments even when they are escaped once, so they are escaped twice.
        id is "." or ".."
            ? id.Replace(".", "%252E")
            : Uri.EscapeDataString(id);

    /// <summary>Runs an action as soon as this verb and path are not rate-limited, which may be immediately.</summary>
    public static void WhenRateLimitExpires(RequestType type, string method, Action action)
    {
        if (Find(type, method) is not { } request)
            action();
        else if (!request.Waiting.Contains(action))
            request.Waiting.Add(action);
    }

    /// <summary>Returns a task that completes as soon as this verb and path are not rate-limited.</summary>
    public static Task WaitForRateLimit(RequestType type, string method)
    {
        var expired = new TaskCompletionSource();
        WhenRateLimitExpires(type, method, expired.SetResult);
        return expired.Task;
    }

    /// <summary>Sends a POST without the queue delay, for use while quitting, when no more frames run.</summary>
    internal static Task<WebResponse> DoPostWithoutWait(string method, JsonNode payload, int rateLimit) =>
        RunIfOnline(new RequestData(RequestType.POST, method) { Payload = payload, SkipsQueue = true }, rateLimit);

    /// <summary>Ends the rate limit of this verb and path early.</summary>
    internal static void ExpireRateLimit(RequestType type, string method)
    {
        if (Find(type, method) is { } request)
            ExpireRateLimit(request);
    }

    /// <summary>
    /// Creates a web call with the client's timeout and size limit. Redirects are not followed, so credentials never reach another server.
    /// </summary>
    internal static WebCall NewCall(string url, string verb) =>
        new(url, verb)
        {
            Timeout = exchangeTimeout,
            MaxBodyBytes = MaxResponseBytes,
            FollowsRedirects = false,
            ContentType = "application/json",
        };

    private static Task<WebResponse> RunIfOnline(RequestData request, int rateLimit) =>
        ConnectionManager.IsOnline ? Run(request, rateLimit) : Refused();

    private static async Task<WebResponse> Run(RequestData request, int rateLimit)
    {
        if (Find(request.requestType, request.method) != null)
            return await Refused();
        currentRequests.Value.Add(request);
        CInvoker.InvokeDelayed(() => ExpireRateLimit(request), rateLimit);
        var ahead = fetches.Value++;
        try
        {
            if (ahead > 0 && !request.SkipsQueue)
                await Clock.Delay(ahead * QueueWaitMilliseconds);
            return await Exchange(request);
        }
        finally
        {
            fetches.Value--;
        }
    }

    private static async Task<WebResponse> Exchange(RequestData request)
    {
        var call = Prepare(request);
        await call.Send();
        try
        {
            return Read(request.requestType, call);
        }
        catch (Exception error) when (request.requestType is not (RequestType.PUT or RequestType.DELETE))
        {
            // Only a warning, because the first login attempt of a new installation always gets a 401.
            EngineLog.Warning($"{request.requestType} {request.method} failed: {error.Message}");
            return new WebResponse { WasUnauthorized = call.Status == 401, WasUnanswered = call.Status is < 400 or >= 500 };
        }
    }

    private static WebCall Prepare(RequestData request)
    {
        var url = request.IsWholeUrl ? request.method : KyrraSettings.baseUrl + request.method;
        var call = NewCall(url, request.requestType.ToString());
        if (HasApiOrigin(new Uri(url)))
            call.Headers["Authorization"] = "Bearer " + PlayerAPI.accessToken;
        if (request.Payload != null)
            call.Body = JsonBody.ToAscii(request.Payload);
        DebugLog.Write(() =>
            $"doing {call.Method.ToLowerInvariant()} to: {url}{(request.Payload == null ? "" : $" with data {request.Payload}")}"
        );
        if (request.requestType == RequestType.GET)
            EngineLog.Detail($"Full Request: {url}");
        return call;
    }

    private static bool HasApiOrigin(Uri url) =>
        Uri.Compare(
            url,
            new Uri(KyrraSettings.baseUrl),
            UriComponents.SchemeAndServer,
            UriFormat.UriEscaped,
            StringComparison.OrdinalIgnoreCase
        ) == 0;

    private static WebResponse Read(RequestType type, WebCall call)
    {
        if (call.Result != WebResult.Success)
            throw new HttpRequestException(call.Error);
        var body = JsonNode.Parse(call.Text) ?? throw new FormatException("The answer is null.");
        var success = call.Status == 200 || (call.Status == 204 && type == RequestType.DELETE);
        DebugLog.Write(() =>
            $"got response: {success} data: {(type is RequestType.PUT or RequestType.DELETE ? body.ToString() : call.Text)}"
        );
        return new WebResponse { success = success, response = body };
    }

    private static Task<WebResponse> Refused() => Task.FromResult(new WebResponse { WasRefused = true });

    private static RequestData? Find(RequestType type, string method) =>
        currentRequests.Value.Find(request => request.requestType == type && request.method == method);

    private static void ExpireRateLimit(RequestData request)
    {
        if (!currentRequests.Value.Remove(request))
            return;
        // The first action may start a new rate limit, in which case the others wait again.
        foreach (var action in request.Waiting)
            Guard.Run(() => WhenRateLimitExpires(request.requestType, request.method, action));
    }

    /// <summary>A request whose rate limit has not expired yet.</summary>
    private sealed record RequestData(RequestType requestType, string method)
    {
        public JsonNode? Payload { get; init; }

        public bool IsWholeUrl { get; init; }

        public bool SkipsQueue { get; init; }

        public List<Action> Waiting { get; } = [];
    }
}
