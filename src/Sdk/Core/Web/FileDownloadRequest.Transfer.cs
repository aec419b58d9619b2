/*
 * Runs the network half of a download: it checks the address, starts a WebCall that writes to the
 * destination path, watches it, and turns its end into one outcome. StartTransfer sends the call
 * and starts PollProgress in the background, which reports progress and fails the request when
 * data stops arriving. OnTransferEnded maps the finished call to Succeed or FailRequest. The two
 * paths can both try to end the request, and the first one decides the result.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.Utility;

namespace Norvella.Web;

public sealed partial class FileDownloadRequest
{
    private static readonly TimeSpan PollInterval = TimeSpan.FromMilliseconds(100);

    private WebCall? call;

    public string? GetResponseHeader(string name) => call?.ResponseHeaders.GetValueOrDefault(name);

    public void CancelDownload() => call?.Cancel();

    public void CancelDownloadOnTimeout()
    {
        // Fails the request before cancelling, because the cancelled call also ends in
        // OnTransferEnded, whose own FailRequest would otherwise record a plain cancellation
        // instead of the timeout.
        FailRequest("Request timed out.", FileDownloaderStatusCode.Timeout);
        call?.Cancel();
    }

    private static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    private void StartTransfer()
    {
        if (!IsWebAddress(fileUrl))
        {
            FailRequest("Only http and https addresses can be downloaded.", FileDownloaderStatusCode.BadWebRequest);
            return;
        }

        var transfer = call = WebCall.Download(fileUrl, destinationPath);
        // The handler must be in place before Send, or the end of a quick transfer could be
        // missed.
        transfer.Ended = () => OnTransferEnded(transfer);
        transfer.Send();
        Background.Run(() => PollProgress(transfer));
    }

    /// <summary>Polls the transfer to report its progress, and cancels it when no data arrives within the timeout.</summary>
    private async Task PollProgress(WebCall transfer)
    {
        // Starting from zero bytes and the current time makes the wait for the first byte count
        // towards the timeout too.
        var lastByteCount = 0L;
        var lastDataTime = Clock.Realtime;
        while (!transfer.IsDone && !Completed)
        {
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

            await Clock.Delay(PollInterval);
        }
    }

    private void OnTransferEnded(WebCall transfer)
    {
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
}
