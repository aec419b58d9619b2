using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Json;

namespace Driftrow.Engine.Web;

/// <summary>
/// One HTTP request and its response: configure it, then call <see cref="Send"/>. Failures are reported in <see cref="Result"/>, never
/// thrown. A "file:" address reads one of the app's own files.
/// </summary>
public sealed partial class WebCall(string address, string method = "GET")
{
    private readonly CancellationTokenSource cancel = new();
    private Task? sending;
    private volatile WebResult result;

    public string Address { get; } = address;

    public string Method { get; } = method;

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public byte[]? Body { get; set; }

    public string ContentType { get; set; } = "application/octet-stream";

    /// <summary>The timeout for the whole call; null waits without limit.</summary>
    public TimeSpan? Timeout { get; set; }

    /// <summary>A longer body ends the call with <see cref="WebResult.DataError"/>; null is no limit.</summary>
    public long? MaxBodyBytes { get; set; }

    /// <summary>When set, the response body is written atomically to this file instead of kept in memory.</summary>
    public string? DownloadPath { get; set; }

    /// <summary>Called once on a worker thread, when the outcome is known.</summary>
    public Action? Ended { get; set; }

    public WebResult Result => result;

    public bool IsDone => result != WebResult.InProgress;

    /// <summary>The fraction of the response body received, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public long DownloadedBytes { get; private set; }

    /// <summary>The HTTP status; 0 without a response.</summary>
    public int Status { get; private set; }

    /// <summary>Why the call failed; empty after a success.</summary>
    public string Error { get; private set; } = "";

    public bool IsCancelled { get; private set; }

    public bool IsTimedOut { get; private set; }

    /// <summary>The response body, also for an error status.</summary>
    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <summary>The response body decoded as an image; null when it is not one.</summary>
    public Texture? Texture => Texture.Decode(Bytes);

    public IReadOnlyDictionary<string, string> ResponseHeaders { get; private set; } = new Dictionary<string, string>();

    /// <summary>The "file:" address of a path, which may hold "#" and "%".</summary>
    public static string FileAddress(string path) =>
        new UriBuilder(Uri.UriSchemeFile, "") { Path = System.IO.Path.GetFullPath(path).Replace("%", "%25", StringComparison.Ordinal) }
            .Uri
            .AbsoluteUri;

    public static WebCall Get(string address) => new(address);

    public static WebCall Post(string address, string body, string contentType = "application/json") =>
        new(address, "POST") { Body = Encoding.UTF8.GetBytes(body), ContentType = contentType };

    public static WebCall Post(string address, JsonNode body) => Post(address, body.ToString());

    public static WebCall Download(string address, string path) => new(address) { DownloadPath = path };

    /// <summary>
    /// Sends the request. The task completes with the call and never fails. In a routine, yield <see cref="Wait.Until(Task)"/>.
    /// </summary>
    public Task Send() =>
        sending ??= Background.Run(async () =>
        {
            await Run();
            Guard.Raise(Ended);
        });

    public void Cancel() => cancel.Cancel();
}
