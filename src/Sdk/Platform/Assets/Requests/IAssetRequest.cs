namespace Norvella.Assets;

/// <summary>The download or load of one resource.</summary>
public interface IAssetRequest
{
    AssetRequestState State { get; }

    bool IsDone { get; }

    bool IsSuccessful { get; }

    string? Error { get; set; }

    /// <summary>One of <see cref="AssetsRequestStatusCode"/>.</summary>
    int StatusCode { get; set; }

    /// <summary>The progress, from 0 to 1.</summary>
    float Progress { get; }

    void CancelDownload();
}
