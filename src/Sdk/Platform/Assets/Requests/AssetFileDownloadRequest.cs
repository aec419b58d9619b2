using System.IO;
using Driftrow.Engine;
using Norvella.Utility;
using Norvella.Web;

namespace Norvella.Assets;

/// <summary>Downloads a file into the cache and writes its meta file. It starts at most once.</summary>
public sealed class AssetFileDownloadRequest : IAssetFileDownloadRequest
{
    private readonly FileDownloadRequest download;
    private readonly uint version;
    private string relativeSavePath;
    private string? errorOverride;
    private bool wasStarted;
    private Action<IAssetFileDownloadRequest>? succeededCallback;
    private Action<IAssetFileDownloadRequest>? failedCallback;

    /// <param name="url">An http or https URL.</param>
    /// <param name="relativeSavePath">A cache path without the content type's extension.</param>
    /// <param name="version">The version to record in the meta file.</param>
    /// <param name="timeout">Milliseconds without data after which the download fails.</param>
    public AssetFileDownloadRequest(string url, string relativeSavePath, uint version, int timeout)
    {
        FileUrl = url;
        this.relativeSavePath = relativeSavePath;
        this.version = version;
        download = new FileDownloadRequest(url, relativeSavePath, TargetDirectory.PersistentDataPath, timeout)
        {
            DispatchEventsInMainThread = true,
            OverwriteIfExists = true,
        };
    }

    public bool IsDone { get; private set; }

    public bool IsSuccessful { get; private set; }

    public int StatusCode { get; set; }

    public string? Error => errorOverride ?? download.Error;

    public string DestinationPath => Cache.GetFullPath(relativeSavePath);

    public string? DownloadedFileLocation { get; private set; }

    public string FileUrl { get; }

    /// <summary>Whether the file gets the extension of its content type. Configured resources are looked up without one.</summary>
    public bool AppendsExtension { get; init; } = true;

    public void StartDownload() => StartDownload(null, null, null);

    public void StartDownload(
        Action<float>? progress,
        Action<IAssetFileDownloadRequest>? succeeded,
        Action<IAssetFileDownloadRequest>? failed
    )
    {
        if (IsDone || wasStarted)
        {
            Log.Error(IsDone ? "The download process has already been finalized." : "The download process has already been started");
            return;
        }

        wasStarted = true;
        succeededCallback = succeeded;
        failedCallback = failed;
        download.DownloadProgressChangedTo += progress;
        download.Succeded += OnSucceeded;
        download.Failed += OnFailed;
        download.StartDownload();
    }

    public void CancelDownload() => download.CancelDownload();

    public void Finalize(bool success)
    {
        IsSuccessful = success;
        IsDone = true;
        StatusCode = AssetsRequestStatusCode.AnalyzeFileDownloaderStatusCode(download.StatusCode);
        if (!success)
            return;
        DownloadedFileLocation = relativeSavePath;
        Cache.MarkAsUsed(relativeSavePath);
    }

    /// <summary>Fails the request with a status that does not come from the underlying download.</summary>
    internal void FinalizeAsFailed(int statusCode)
    {
        Finalize(success: false);
        StatusCode = statusCode;
        errorOverride = AssetsRequestStatusCode.GetMessage(statusCode);
    }

    private void OnSucceeded()
    {
        var mimeType = download.GetResponseHeader("Content-Type");
        var extension = AppendsExtension ? AssetMetadata.GetExtension(mimeType) : "";
        try
        {
            Cache.Store(relativeSavePath, version, mimeType, extension);
        }
        catch (Exception error) when (error is IOException or InvalidOperationException or UnauthorizedAccessException)
        {
            FailToStore(isDiskFull: error is IOException io && FileUtility.IsDiskFull(io));
            return;
        }

        relativeSavePath += extension;
        Finalize(success: true);
        Guard.Raise(succeededCallback, this);
    }

    private void FailToStore(bool isDiskFull)
    {
        Log.ErrorFormat(
            isDiskFull
                ? "Could not create meta file for asset '{0}' in version '{1}', because disk is full."
                : "Could not create meta file for asset '{0}' in version '{1}'. The file might be corrupted.",
            relativeSavePath,
            version
        );
        FinalizeAsFailed(isDiskFull ? AssetsRequestStatusCode.NoSpaceOnDisk : AssetsRequestStatusCode.ResourceSaveFailed);
        Guard.Raise(failedCallback, this);
    }

    private void OnFailed()
    {
        // A cancelled transfer stored nothing. The file there is an older copy, or belongs to another download of the same URL.
        if (download.StatusCode != FileDownloaderStatusCode.WebRequestCanceled)
            Cache.DeleteFile(relativeSavePath + Cache.FindMetadata(relativeSavePath)?.fileExtension, deleteEmptyParents: true);
        Finalize(success: false);
        Guard.Raise(failedCallback, this);
    }
}
