namespace Norvella.Assets;

/// <summary>The download of one file into the cache.</summary>
public interface IAssetFileDownloadRequest
{
    bool IsDone { get; }

    bool IsSuccessful { get; }

    /// <summary>One of <see cref="AssetsRequestStatusCode"/>.</summary>
    int StatusCode { get; set; }

    string? Error { get; }

    /// <summary>The absolute path of the file.</summary>
    string? DestinationPath { get; }

    /// <summary>The file's path relative to the persistent data directory; null unless the download succeeded.</summary>
    string? DownloadedFileLocation { get; }

    string? FileUrl { get; }

    void StartDownload(Action<float>? progress, Action<IAssetFileDownloadRequest>? succeeded, Action<IAssetFileDownloadRequest>? failed);

    void StartDownload();

    void CancelDownload();
}
