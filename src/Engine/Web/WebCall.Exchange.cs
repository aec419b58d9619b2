/*
 * Carries out one web call and turns each outcome into result, Error and the flags beside them.
 * Run picks the source: a "file:" address goes to ReadOwnFile, anything else to Exchange, which
 * calls CreateRequest for each hop and hands the last response to ReadResponse. Both ways end in
 * Receive, which chooses memory or a file, and Copy, which moves the bytes and enforces the size
 * limit. The helpers signal failure by throwing, and Run maps the exception type to a WebResult.
 * DownloadedBytes is never reset, so the code relies on one body per call.
 */
using System.IO;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine.Storage;

namespace Driftrow.Engine.Web;

public sealed partial class WebCall
{
    /// <summary>Whether the call failed because the file at <see cref="DownloadPath"/> could not be created.</summary>
    public bool CannotOpenTarget { get; private set; }

    /// <summary>The error of a file or stream that ended the call, if any.</summary>
    public IOException? StreamError { get; private set; }

    private async Task Run()
    {
        // Linked to cancel, so this one token stops the work both on Cancel and on timeout, while
        // cancel itself stays untouched by a timeout. The catch below depends on that difference.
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
            // Both causes arrive as the same exception, so cancel decides: if it was triggered,
            // the call counts as cancelled even when the timeout has passed as well.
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
            // Stays null for UnauthorizedAccessException and for the InvalidDataException of an
            // oversized body, since neither derives from IOException.
            StreamError = error as IOException;
            Fail(WebResult.DataError, error.Message);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException or NotSupportedException or FormatException)
        {
            // Malformed input ends up here, for example the UriFormatException for an unusable
            // address or the FormatException for a ContentType that does not parse.
            Fail(WebResult.ConnectionError, error.Message);
        }
    }

    /// <summary>
    /// Run does not await this, so it may outlive the call. Disposing limit does not cancel its
    /// token: the delay then runs to its end and Cancel throws ObjectDisposedException, which is
    /// swallowed here because nobody observes the task.
    /// </summary>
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

    private async Task<WebResult> ReadResponse(HttpResponseMessage response, CancellationToken limit)
    {
        Status = (int)response.StatusCode;
        // General and content headers are kept in separate collections, so they are merged for
        // lookup by name in any case. Repeated values become one string, such as "a, b".
        ResponseHeaders = response
            .Headers.Concat(response.Content.Headers)
            .ToDictionary(h => h.Key, h => string.Join(", ", h.Value), StringComparer.OrdinalIgnoreCase);
        // A redirect or "not modified" response has no content and must not replace the existing file.
        var isSuccess = DownloadPath == null ? Status is >= 100 and < 400 : Status is >= 200 and < 300;
        await using var body = await response.Content.ReadAsStreamAsync(limit);
        // An error body never goes to DownloadPath. A 404 during a download is read into Bytes
        // instead, and the call ends as ProtocolError.
        await Receive(body, response.Content.Headers.ContentLength, isSuccess ? DownloadPath : null, limit);
        if (!isSuccess)
            Error = $"HTTP {Status} {response.ReasonPhrase}".TrimEnd();
        return isSuccess ? WebResult.Success : WebResult.ProtocolError;
    }

    /// <summary>
    /// Builds a new message for each hop, because an HttpRequestMessage cannot be sent twice. Once
    /// keepsBody is false, the hop becomes a GET without content, whatever Method and Body say.
    /// </summary>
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
            // Returns false for names that belong to the content, such as Content-Type. Those move
            // to request.Content, or are dropped when there is no body.
            if (request.Headers.TryAddWithoutValidation(name, value))
                continue;
            if (request.Content == null)
                continue;
            // Removing first lets an entry in Headers replace the Content-Type set from
            // ContentType instead of adding a second value.
            request.Content.Headers.Remove(name);
            request.Content.Headers.TryAddWithoutValidation(name, value);
        }

        return request;
    }

    private async Task<WebResult> ReadOwnFile(CancellationToken limit)
    {
        // GetFullPath resolves ".." segments first, so the folder check judges the same path that
        // is opened afterwards.
        var path = Path.GetFullPath(new Uri(Address).LocalPath);
        if (!Host.Current.Platform.Folders.IsContentPath(path))
            throw new IOException("Only the app's own files can be read.");
        if (!File.Exists(path))
            throw new IOException("There is no such file.");
        using var content = new MemoryStream(File.ReadAllBytes(path));
        await Receive(content, content.Length, DownloadPath, limit);
        // Set only after the body has arrived, so a failed read leaves Status at 0.
        Status = 200;
        return WebResult.Success;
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

        // Raised before the constructor and lowered after it: if SafeFile throws, the flag stays
        // true and tells this failure apart from a later read or write error.
        CannotOpenTarget = true;
        using var file = new SafeFile(path);
        CannotOpenTarget = false;
        await Copy(body, file.Content, length, limit);
        // Reached only after a complete copy. An exception in Copy skips it, so a partial body is
        // not committed.
        file.Commit();
    }

    private async Task Copy(Stream from, Stream to, long? length, CancellationToken limit)
    {
        var buffer = new byte[64 * 1024];
        int read;
        while ((read = await from.ReadAsync(buffer, limit)) > 0)
        {
            // Checked before writing. With a limit of 1000 and a declared length of 5000, the
            // first chunk already throws; without a declared length, the running total decides. A
            // null limit makes the comparison false.
            if (Math.Max(length ?? 0, DownloadedBytes + read) > MaxBodyBytes)
            {
                throw new InvalidDataException($"The answer is larger than {MaxBodyBytes} bytes.");
            }

            to.Write(buffer, 0, read);
            DownloadedBytes += read;
            if (length > 0)
                Progress = Math.Min(1, (float)DownloadedBytes / length.Value);
        }

        // A null length compares as false, so a body of unknown length ends wherever the stream
        // ends, and Progress jumps from 0 to 1.
        if (length > DownloadedBytes)
            throw new IOException("The answer broke off.");
        Progress = 1;
    }

    private void Fail(WebResult outcome, string reason)
    {
        // Error must be set before result: result is volatile and drives IsDone, so a thread that
        // sees the call done also sees the reason.
        Error = reason;
        result = outcome;
    }
}
