namespace KyrraSDK.WebRequests;

/// <summary>
/// Sends all requests to the rewards API. A request is refused while offline and while another one with the same verb
/// and path is inside its rate window. Nothing is retried. Every <c>rateLimit</c> is that window in seconds, and every
/// <c>method</c> a path below the base URL.
/// </summary>
public static partial class RequestHandler
{
    private const int QueueWaitMilliseconds = 500;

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

    /// <summary>How many admitted requests have not ended yet.</summary>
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

    /// <summary>Makes an id from an answer safe to use as one segment of a path.</summary>
    public static string EscapeId(string id) =>
        // Segments of dots are resolved even when they are escaped once.
        id is "." or ".."
            ? id.Replace(".", "%252E")
            : Uri.EscapeDataString(id);

    /// <summary>Runs an action as soon as this verb and path are outside their rate window; at once if they are now.</summary>
    public static void WhenWindowCloses(RequestType type, string method, Action action)
    {
        if (Find(type, method) is not { } request)
            action();
        else if (!request.Waiting.Contains(action))
            request.Waiting.Add(action);
    }

    /// <summary>Ends as soon as this verb and path are outside their rate window.</summary>
    public static Task WindowClosed(RequestType type, string method)
    {
        var closed = new TaskCompletionSource();
        WhenWindowCloses(type, method, closed.SetResult);
        return closed.Task;
    }

    /// <summary>A POST that does not queue behind others, for when no more frames will run.</summary>
    internal static Task<WebResponse> DoPostWithoutWait(string method, JsonNode payload, int rateLimit) =>
        RunIfOnline(new RequestData(RequestType.POST, method) { Payload = payload, SkipsQueue = true }, rateLimit);

    private static Task<WebResponse> Refused() => Task.FromResult(new WebResponse { WasRefused = true });

    private static RequestData? Find(RequestType type, string method) =>
        currentRequests.Value.Find(request => request.requestType == type && request.method == method);

    private static Task<WebResponse> RunIfOnline(RequestData request, int rateLimit) =>
        ConnectionManager.IsOnline ? Run(request, rateLimit) : Refused();

    private static async Task<WebResponse> Run(RequestData request, int rateLimit)
    {
        if (Find(request.requestType, request.method) != null)
            return await Refused();
        currentRequests.Value.Add(request);
        CInvoker.InvokeDelayed(() => CloseWindow(request), rateLimit);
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

    private static void CloseWindow(RequestData request)
    {
        currentRequests.Value.Remove(request);
        // The first one may open the window again, and the others then wait for that one.
        foreach (var action in request.Waiting)
            Guard.Run(() => WhenWindowCloses(request.requestType, request.method, action));
    }

    /// <summary>A request whose rate window is open.</summary>
    private sealed record RequestData(RequestType requestType, string method)
    {
        public JsonNode? Payload { get; init; }

        public bool IsWholeUrl { get; init; }

        public bool SkipsQueue { get; init; }

        public List<Action> Waiting { get; } = [];
    }
}
