/*
 * Downloads one URL to a file and reports progress and a single final outcome through events.
 * StartDownload refuses an unwanted overwrite, creates the target directory and then hands over to
 * StartTransfer, which sends a WebCall and polls it in the background. Failures of these steps
 * arrive through Failed, Error and StatusCode rather than as exceptions. Completion, cancellation
 * and timeout can come from different threads, so Succeed and FailRequest compete for hasEnded and
 * only the first takes effect. Since that flag is not reset, an instance serves for one download.
 */
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.Utility;

namespace Norvella.Web;

/// <summary>
/// Downloads a URL to a file, which appears only once it is complete. Events are raised on worker threads unless
/// <see cref="DispatchEventsInMainThread"/> is set.
/// </summary>
public sealed class FileDownloadRequest
{
    private static readonly PerHost<bool> mainThreadByDefault = new();
    /// <summary>
    /// Also bounds how late a stall is noticed, since the timeout is only checked once per poll.
    /// </summary>
    private static readonly TimeSpan pollInterval = TimeSpan.FromMilliseconds(100);

    private readonly string fileUrl;
    private readonly string destinationPath;
    private readonly int timeout;
    /// <summary>
    /// Null until StartTransfer creates it, so cancelling or reading a header before then does
    /// nothing or gives null.
    /// </summary>
    private WebCall? call;
    /// <summary>
    /// Becomes 1 when the outcome is decided. It is an int so that Interlocked.Exchange can test
    /// and set it in one step.
    /// </summary>
    private int hasEnded;

    /// <param name="fileUrl">An http or https URL.</param>
    /// <param name="destinationPath">Full path of the file.</param>
    /// <param name="timeout">Milliseconds without any data after which the download fails; 0 for a minute.</param>
    public FileDownloadRequest(string fileUrl, string destinationPath, int timeout = 0)
    {
        this.fileUrl = fileUrl;
        this.destinationPath = destinationPath;
        // Negative values count as 0 here, so both -5 and 0 become 60000.
        this.timeout = timeout < 1 ? 60000 : timeout;
    }

    /// <exception cref="UnauthorizedAccessException">The path escapes the target directory.</exception>
    public FileDownloadRequest(string fileUrl, string relativePath, TargetDirectory targetDirectory, int timeout = 0)
        : this(fileUrl, FileUtility.GetGlobalPathToFile(relativePath, targetDirectory), timeout) { }

    /// <summary>Uses the last segment of the URL as the file name.</summary>
    public FileDownloadRequest(string fileUrl, TargetDirectory targetDirectory, int timeout = 0)
        : this(fileUrl, fileUrl[(fileUrl.LastIndexOf('/') + 1)..], targetDirectory, timeout) { }

    /// <summary>Raised with the progress from 0 to 1.</summary>
    public event Action<float>? DownloadProgressChangedTo;

    public event Action? DownloadProgressChanged;

    /// <summary>
    /// At most one of this event and Failed is raised, and Executed follows it.
    /// </summary>
    public event Action? Succeded;

    public event Action? Failed;

    /// <summary>Raised after success or failure.</summary>
    public event Action? Executed;

    public static bool DispatchEventsToMainThreadByDefault
    {
        get => mainThreadByDefault.Value;
        set => mainThreadByDefault.Value = value;
    }

    public float DownloadProgress { get; private set; }

    public bool OverwriteIfExists { get; set; }

    public bool Completed { get; private set; }

    public string? Error { get; private set; }

    /// <summary>One of <see cref="FileDownloaderStatusCode"/>.</summary>
    public int StatusCode { get; private set; }

    /// <summary>
    /// The default is read when the request is constructed, so changing it later leaves existing
    /// requests as they are.
    /// </summary>
    public bool DispatchEventsInMainThread { get; set; } = DispatchEventsToMainThreadByDefault;

    public void StartDownload()
    {
        // Checked before anything is created, so a refused download leaves no new directory
        // behind.
        if (!OverwriteIfExists && File.Exists(destinationPath))
        {
            FailRequest(
                $"Destination target file ({destinationPath}) exists. "
                    + "Set OverwriteIfExists to true, if you want to enable file overwrites.",
                FileDownloaderStatusCode.FileAlreadyExist
            );
            return;
        }

        if (TryCreateDirectory())
            StartTransfer();
    }

    public string? GetResponseHeader(string name) => call?.ResponseHeaders.GetValueOrDefault(name);

    /// <summary>
    /// Does not fail the request itself. The cancelled call ends through OnTransferEnded, which
    /// reports WebRequestCanceled.
    /// </summary>
    public void CancelDownload() => call?.Cancel();

    public void CancelDownloadOnTimeout()
    {
        // Must come before Cancel: it claims hasEnded, so the cancellation that follows cannot
        // replace the Timeout code.
        FailRequest("Request timed out.", FileDownloaderStatusCode.Timeout);
        call?.Cancel();
    }

    private bool TryCreateDirectory()
    {
        // Each caught error ends the request before false is returned, so the caller only has to
        // stop. The disk-full filter has to precede the general IOException handler to get its own
        // status code.
        try
        {
            // GetFullPath turns a bare file name into a path with a directory, as GetDirectoryName
            // would return an empty one. CreateDirectory does nothing if the directory exists.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(destinationPath))!);
            return true;
        }
        catch (IOException error) when (FileUtility.IsDiskFull(error))
        {
            Log.ErrorFormat("Can't start download, because disk is full. HResult: {0}, Message: {1} ", error.HResult, error.Message);
            FailRequest("There is no space on the disk.", FileDownloaderStatusCode.NoSpaceOnDisk);
        }
        catch (IOException error)
        {
            FailRequest("IOException: " + error.Message, FileDownloaderStatusCode.UnknownError);
        }
        catch (UnauthorizedAccessException error)
        {
            Log.ErrorFormat("Can't start download, because cannot create directory: Permission denied. Message: {0} ", error.Message);
            FailRequest("Can't start download, because cannot create directory: Permission denied.", FileDownloaderStatusCode.UnknownError);
        }

        return false;
    }

    private void StartTransfer()
    {
        if (!IsWebAddress(fileUrl))
        {
            FailRequest("Only http and https addresses can be downloaded.", FileDownloaderStatusCode.BadWebRequest);
            return;
        }

        // The local variable ties the handler and the poller to this call, whatever the field
        // holds later.
        var transfer = call = WebCall.Download(fileUrl, destinationPath);
        transfer.Ended = () => OnTransferEnded(transfer);
        transfer.Send();
        Background.Run(() => PollProgress(transfer));
    }

    /// <summary>
    /// Relative addresses fail TryCreate, and absolute ones with another scheme, such as ftp or
    /// file, fail the scheme test.
    /// </summary>
    private static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>Polls the transfer to report its progress, and cancels it when no data arrives within the timeout.</summary>
    private async Task PollProgress(WebCall transfer)
    {
        var lastByteCount = 0L;
        var lastDataTime = Clock.Realtime;
        // Completed is tested as well as IsDone, so polling stops after a timeout even if the call
        // takes a while to wind down.
        while (!transfer.IsDone && !Completed)
        {
            // Any change in the byte count restarts the stall timer, so a slow download can run
            // far longer than the timeout. Realtime is in seconds and timeout in milliseconds:
            // with 60000, a gap of 60.2 seconds gives 60200 and fails the request.
            if (transfer.DownloadedBytes != lastByteCount)
            {
                lastByteCount = transfer.DownloadedBytes;
                lastDataTime = Clock.Realtime;
                ReportProgress(transfer.Progress);
            }
            else if ((Clock.Realtime - lastDataTime) * 1000 > timeout)
            {
                CancelDownloadOnTimeout();
            }

            await Clock.Delay(pollInterval);
        }
    }

    private void OnTransferEnded(WebCall transfer)
    {
        // The order matters: cancellation is tested before the error cases, so that an error
        // caused by cancelling is not reported as a disk or HTTP failure. Whatever matches no
        // special case gets its code from the HTTP status.
        if (transfer.Result == WebResult.Success)
            Succeed();
        else if (transfer.IsCancelled)
            FailRequest("Request has been cancelled.", FileDownloaderStatusCode.WebRequestCanceled);
        else if (transfer.StreamError is { } error && FileUtility.IsDiskFull(error))
        {
            Log.Error("Can't start download, because disk is full");
            FailRequest("There is no space on the disk to download the file", FileDownloaderStatusCode.NoSpaceOnDisk);
        }
        else if (transfer.CannotOpenTarget)
            FailRequest($"Unhandled IO exception during file download.\n{transfer.Error} ", FileDownloaderStatusCode.FileSaveFailed);
        else
            FailRequest(transfer.Error, FileDownloaderStatusCode.AnalyzeHttpStatusCode(transfer.Status));
    }

    private void ReportProgress(float progress)
    {
        // Skips repeated values. As DownloadProgress starts at 0, a first report of 0 raises
        // nothing.
        if (progress == DownloadProgress)
            return;
        DownloadProgress = progress;
        Raise(DownloadProgressChanged);
        // The local copy keeps the delegate that was tested for null, even if a listener
        // unsubscribes before the event runs.
        var listeners = DownloadProgressChangedTo;
        if (listeners != null)
            Raise(() => Guard.Raise(listeners, progress));
    }

    private void Succeed()
    {
        if (Interlocked.Exchange(ref hasEnded, 1) != 0)
            return;
        // Polling may stop before it sees the last bytes, so listeners get the final 1 from here,
        // ahead of Succeded.
        ReportProgress(1);
        StatusCode = FileDownloaderStatusCode.Success;
        Completed = true;
        Raise(Succeded);
        Raise(Executed);
    }

    /// <summary>Fails the request, unless it has already finished.</summary>
    private void FailRequest(string error, int code)
    {
        if (Interlocked.Exchange(ref hasEnded, 1) != 0)
            return;
        Error = error;
        // Keeps a failure from carrying the Success code, which the mapping of an HTTP status
        // might yield when the transfer broke for another reason.
        StatusCode = code == FileDownloaderStatusCode.Success ? FileDownloaderStatusCode.UnknownError : code;
        // Set, like the error and code, before the events, so that listeners can read the final
        // state.
        Completed = true;
        Raise(Failed);
        Raise(Executed);
    }

    private void Raise(Action? listeners) => RequestEventDispatcher.Raise(listeners, DispatchEventsInMainThread);
}
