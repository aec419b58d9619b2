/*
 * Sends an HTTP request built from a URL and a payload, and exposes the result as a WebResponse.
 * The payload supplies the initial method and content type and decides whether its text joins the
 * URL. Send copies the current settings into a WebCall, and when that ends, Finish builds the
 * response and then raises the events and the callback. Settings must therefore be made before
 * Send.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Web;

namespace Norvella.Web;

/// <summary>An HTTP request. Events are raised on a worker thread unless <see cref="DispatchEventsInMainThread"/> is set.</summary>
public sealed class WebRequest
{
    private static readonly PerHost<bool> mainThreadByDefault = new();

    /// <summary>
    /// Names ignore case, so setting "accept" after "Accept" replaces the value instead of adding a
    /// second header.
    /// </summary>
    private readonly Dictionary<string, string> customHeaders = new(StringComparer.OrdinalIgnoreCase);
    private Action? sendCallback;
    private WebCall? call;

    public WebRequest(string url, IWebRequestPayload payload)
    {
        ArgumentNullException.ThrowIfNull(payload);
        Url = url;
        Payload = payload;
        ContentType = payload.ContentType;
        Method = payload.DefaultMethod;
    }

    public WebRequest(string url, IReadOnlyDictionary<string, string>? parameters)
        : this(url, UrlEncodedPayload.CreateFromDictionary(parameters)) { }

    public event Action? Succeeded;

    public event Action? Failed;

    /// <summary>Raised after success or failure.</summary>
    public event Action? Executed;

    public static bool DispatchEventsToMainThreadByDefault
    {
        get => mainThreadByDefault.Value;
        set => mainThreadByDefault.Value = value;
    }

    public string Url { get; }

    public string FullUrl => Payload.AttachToUri ? Url + Payload.Payload : Url;

    public IWebRequestPayload Payload { get; }

    public string ContentType { get; set; }

    public string Method { get; set; }

    /// <summary>The timeout of the whole request, in milliseconds.</summary>
    public int Timeout { get; set; } = 10000;

    public string? Authorization { get; set; }

    /// <summary>
    /// Takes the default at construction, so a later change of the default affects new requests
    /// only.
    /// </summary>
    public bool DispatchEventsInMainThread { get; set; } = DispatchEventsToMainThreadByDefault;

    /// <summary>Whether the request accepts a compressed response.</summary>
    public bool AutomaticDecompression { get; set; }

    public bool Sent { get; private set; }

    public WebResponse? Response { get; private set; }

    public bool HasResponse => Response != null;

    /// <summary>Sets a header for <see cref="Send"/>.</summary>
    public void SetRequestHeader(string name, string value) => customHeaders[name] = value;

    /// <summary>
    /// Gives null until Finish has stored a response, even if the call already has headers.
    /// </summary>
    public string? GetResponseHeader(string name) => HasResponse ? call?.ResponseHeaders.GetValueOrDefault(name) : null;

    /// <param name="callback">Called once, after the events.</param>
    public void Send(Action? callback = null)
    {
        Sent = true;
        sendCallback = callback;
        call = CreateCall();
        // Assigned before sending, so that a call that ends at once still reaches Finish.
        call.Ended = () => Finish(call);
        call.Send();
    }

    public void Abort() => call?.Cancel();

    private WebCall CreateCall()
    {
        var created = new WebCall(FullUrl, Method)
        {
            Timeout = TimeSpan.FromMilliseconds(Timeout),
            Body = Payload.BinaryData,
            ContentType = ContentType,
        };
        // Custom headers go first, so Authorization and AutomaticDecompression, when set, override
        // a custom header of the same name.
        foreach (var (name, value) in customHeaders)
            created.Headers[name] = value;
        if (!string.IsNullOrEmpty(Authorization))
            created.Headers["Authorization"] = Authorization;
        if (AutomaticDecompression)
            created.Headers["Accept-Encoding"] = "gzip, deflate";
        return created;
    }

    private void Finish(WebCall ended)
    {
        // Stored before any event, so listeners can read Response and its headers.
        Response = ReadResponse(ended);
        Raise(Response.success ? Succeeded : Failed);
        Raise(Executed);
        Raise(sendCallback);
        // Drops the reference once the callback is handed over. Raise received the delegate
        // itself, so one still queued for the main thread runs regardless.
        sendCallback = null;
    }

    private static WebResponse ReadResponse(WebCall ended)
    {
        var isSuccess = ended.Result == WebResult.Success;
        // An empty error text becomes null, so a null message means that there was none.
        var message = ended.Error.Length > 0 ? ended.Error : null;
        string? text = null;
        try
        {
            // Status 0 means that no response arrived, so the text stays null. Error statuses
            // still have their body read.
            if (ended.Status != 0)
                text = ResponseBodyReader.ReadText(ended);
        }
        catch (InvalidDataException error)
        {
            // A body that cannot be decompressed turns the request into a failure, though the code
            // keeps the HTTP status: a corrupt gzip body with status 200 gives success false and
            // code 200.
            Log.ErrorFormat("Unhandled exception with request ({0})\n{1}", error.GetType(), error);
            isSuccess = false;
            message = error.Message;
        }

        return new WebResponse
        {
            success = isSuccess,
            code = ended.Status,
            message = message,
            Text = text,
        };
    }

    private void Raise(Action? listeners) => RequestEventDispatcher.Raise(listeners, DispatchEventsInMainThread);
}
