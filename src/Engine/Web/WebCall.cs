using System.IO;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Storage;

namespace Driftrow.Engine.Web;

/// <summary>
/// One HTTP request and its response: configure it, then call <see cref="Send"/>. Failures are reported in <see cref="Result"/>, never
/// thrown. A "file:" address reads one of the app's own files.
/// </summary>
public sealed class WebCall(string address, string method = "GET")
{
    private const int MaxRedirects = 20;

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

    /// <summary>When false, a redirect is returned as the response; see <see cref="RedirectAddress"/>.</summary>
    public bool FollowsRedirects { get; set; } = true;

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

    /// <summary>The absolute target of a redirect that was not followed. It may have any scheme.</summary>
    public Uri? RedirectAddress { get; private set; }

    /// <summary>Whether the call failed because the file at <see cref="DownloadPath"/> could not be created.</summary>
    public bool CannotOpenTarget { get; private set; }

    /// <summary>The error of a file or stream that ended the call, if any.</summary>
    public IOException? StreamError { get; private set; }

    public static WebCall Get(string address) => new(address);

    public static WebCall Post(string address, string body, string contentType = "application/json") =>
        new(address, "POST") { Body = Encoding.UTF8.GetBytes(body), ContentType = contentType };

    public static WebCall Download(string address, string path) => new(address) { DownloadPath = path };

    /// <summary>The "file:" address of a path, which may hold "#" and "%".</summary>
    public static string FileAddress(string path) =>
        new UriBuilder(Uri.UriSchemeFile, "") { Path = System.IO.Path.GetFullPath(path).Replace("%", "%25", StringComparison.Ordinal) }
            .Uri
            .AbsoluteUri;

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

    private async Task Run()
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        if (Timeout is { } length)
            _ = CancelAfter(length, limit);
        try
        {
            result = Address.StartsWith("file:", StringComparison.OrdinalIgnoreCase)
                ? await ReadOwnFile(limit.Token)
                : await Exchange(limit.Token);
        }
        catch (OperationCanceledException)
        {
            IsCancelled = cancel.IsCancellationRequested;
            IsTimedOut = !cancel.IsCancellationRequested;
            Fail(WebResult.ConnectionError, IsCancelled ? "The call was cancelled." : "The call took too long.");
        }
        catch (HttpRequestException error)
        {
            Fail(WebResult.ConnectionError, error.Message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            StreamError = error as IOException;
            Fail(WebResult.DataError, error.Message);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException or NotSupportedException or FormatException)
        {
            Fail(WebResult.ConnectionError, error.Message);
        }
    }

    private static async Task CancelAfter(TimeSpan length, CancellationTokenSource limit)
    {
        try
        {
            await Clock.Delay(length, limit.Token);
            limit.Cancel();
        }
        catch (Exception error) when (error is OperationCanceledException or ObjectDisposedException)
        {
            // The call ended before the timeout.
        }
    }

    private async Task<WebResult> ReadOwnFile(CancellationToken limit)
    {
        var path = Path.GetFullPath(new Uri(Address).LocalPath);
        if (!Host.Current.Platform.Folders.IsContentPath(path))
            throw new IOException("Only the app's own files can be read.");
        if (!File.Exists(path))
            throw new IOException("There is no such file.");
        using var content = new MemoryStream(File.ReadAllBytes(path));
        await Receive(content, content.Length, DownloadPath, limit);
        Status = 200;
        return WebResult.Success;
    }

    // Redirects are followed here, not by the HTTP handler, because each hop may lead to another kind of server.
    private async Task<WebResult> Exchange(CancellationToken limit)
    {
        if (!Uri.TryCreate(Address, UriKind.Absolute, out var first) || first.Scheme is not ("http" or "https"))
        {
            throw new UriFormatException("A web call needs an absolute http or https address.");
        }

        var web = Host.Current.Get<WebService>();
        var address = first;
        var keepsBody = true;
        for (var hops = 0; hops <= MaxRedirects; hops++)
        {
            using var request = CreateRequest(address, keepsBody);
            if (address.Authority != first.Authority)
                RemoveCredentials(request);
            using var response = await web.Send(request, limit);
            var target = RedirectTarget(address, response);
            if (target == null || !FollowsRedirects || (target.Scheme != "https" && target.Scheme != address.Scheme))
            {
                RedirectAddress = target;
                return await ReadResponse(response, limit);
            }

            address = target;
            keepsBody &= (int)response.StatusCode is 307 or 308 || ((int)response.StatusCode != 303 && Method != "POST");
        }

        throw new HttpRequestException("Too many redirects.");
    }

    private HttpRequestMessage CreateRequest(Uri address, bool keepsBody)
    {
        var request = new HttpRequestMessage(keepsBody ? new HttpMethod(Method) : HttpMethod.Get, address);
        if (Body != null && keepsBody)
        {
            request.Content = new ByteArrayContent(Body);
            request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(ContentType);
        }

        foreach (var (name, value) in Headers)
        {
            if (request.Headers.TryAddWithoutValidation(name, value))
                continue;
            if (request.Content == null)
                continue;
            request.Content.Headers.Remove(name);
            request.Content.Headers.TryAddWithoutValidation(name, value);
        }

        return request;
    }

    private static void RemoveCredentials(HttpRequestMessage request)
    {
        request.Headers.Remove("Authorization");
        request.Headers.Remove("Cookie");
    }

    private static Uri? RedirectTarget(Uri from, HttpResponseMessage response) =>
        (int)response.StatusCode is 301 or 302 or 303 or 307 or 308
        && response.Headers.Location is { } location
        && Uri.TryCreate(from, location, out var target)
            ? target
            : null;

    private async Task<WebResult> ReadResponse(HttpResponseMessage response, CancellationToken limit)
    {
        Status = (int)response.StatusCode;
        ResponseHeaders = response
            .Headers.Concat(response.Content.Headers)
            .ToDictionary(h => h.Key, h => string.Join(", ", h.Value), StringComparer.OrdinalIgnoreCase);
        // A redirect or "not modified" response has no content and must not replace the existing file.
        var isSuccess = DownloadPath == null ? Status is >= 100 and < 400 : Status is >= 200 and < 300;
        await using var body = await response.Content.ReadAsStreamAsync(limit);
        await Receive(body, response.Content.Headers.ContentLength, isSuccess ? DownloadPath : null, limit);
        if (!isSuccess)
            Error = $"HTTP {Status} {response.ReasonPhrase}".TrimEnd();
        return isSuccess ? WebResult.Success : WebResult.ProtocolError;
    }

    /// <summary>Reads the response body into memory, or atomically into the file at the path.</summary>
    private async Task Receive(Stream body, long? length, string? path, CancellationToken limit)
    {
        if (path == null)
        {
            using var memory = new MemoryStream();
            await Copy(body, memory, length, limit);
            Bytes = memory.ToArray();
            return;
        }

        CannotOpenTarget = true;
        using var file = new SafeFile(path);
        CannotOpenTarget = false;
        await Copy(body, file.Content, length, limit);
        file.Commit();
    }

    private async Task Copy(Stream from, Stream to, long? length, CancellationToken limit)
    {
        var buffer = new byte[64 * 1024];
        int read;
        while ((read = await from.ReadAsync(buffer, limit)) > 0)
        {
            if (Math.Max(length ?? 0, DownloadedBytes + read) > MaxBodyBytes)
            {
                throw new InvalidDataException($"The answer is larger than {MaxBodyBytes} bytes.");
            }

            to.Write(buffer, 0, read);
            DownloadedBytes += read;
            if (length > 0)
                Progress = Math.Min(1, (float)DownloadedBytes / length.Value);
        }

        if (length > DownloadedBytes)
            throw new IOException("The answer broke off.");
        Progress = 1;
    }

    private void Fail(WebResult outcome, string reason)
    {
        Error = reason;
        result = outcome;
    }
}
