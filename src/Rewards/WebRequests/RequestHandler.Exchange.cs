/*
 * Turns one request into a WebResponse. Exchange builds the call with Prepare, awaits the send and
 * lets Read return a response or throw. A failure in Read becomes a flagged response for GET, POST
 * and PATCH, while for PUT and DELETE it reaches the caller as an exception.
 */
using System.Net.Http;
using Driftrow.Engine.Web;

namespace KyrraSDK.WebRequests;

public static partial class RequestHandler
{
    private const int MaxResponseBytes = 1024 * 1024;

    private static readonly TimeSpan ExchangeTimeout = TimeSpan.FromSeconds(20);

    /// <summary>
    /// Creates a web call with the client's timeout and size limit. Redirects are not followed, so credentials never reach another server.
    /// </summary>
    internal static WebCall NewCall(string url, string verb) =>
        new(url, verb)
        {
            Timeout = ExchangeTimeout,
            MaxBodyBytes = MaxResponseBytes,
            FollowsRedirects = false,
            ContentType = "application/json",
        };

    private static async Task<WebResponse> Exchange(RequestData request)
    {
        var call = Prepare(request);
        await call.Send();
        // Only Read is inside the try, so an exception from Prepare or Send reaches the caller for
        // every verb.
        try
        {
            return Read(request.requestType, call);
        }
        catch (Exception error) when (request.requestType is not (RequestType.PUT or RequestType.DELETE))
        {
            // Only a warning, because the first login attempt of a new installation always gets a 401.
            EngineLog.Warning($"{request.requestType} {request.method} failed: {error.Message}");
            // Any 4xx counts as an answer. A 200 whose body cannot be parsed, or a 503, sets
            // WasUnanswered instead, because the platform may have acted on the request.
            return new WebResponse { WasUnauthorized = call.Status == 401, WasUnanswered = call.Status is < 400 or >= 500 };
        }
    }

    private static WebCall Prepare(RequestData request)
    {
        var url = request.IsWholeUrl ? request.method : KyrraSettings.baseUrl + request.method;
        var call = NewCall(url, request.requestType.ToString());
        // A whole URL can point to another server, so the token is added only if scheme, host and
        // port match the base URL. The path is not compared.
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
        // Status 204 is a success only for DELETE. Another status, such as 201, still returns its
        // parsed body, but with success false and no flag set.
        var success = call.Status == 200 || (call.Status == 204 && type == RequestType.DELETE);
        DebugLog.Write(() =>
            $"got response: {success} data: {(type is RequestType.PUT or RequestType.DELETE ? body.ToString() : call.Text)}"
        );
        return new WebResponse { success = success, response = body };
    }
}
