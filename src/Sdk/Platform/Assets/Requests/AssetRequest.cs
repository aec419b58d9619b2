/*
 * Carries a request from its start to one of three endings: Succeed, Fail or CancelDownload. The
 * first two go through Finish, which logs the outcome, while a cancel skips it; all of them meet
 * in End, which settles the final state and then calls OnFinished for subclasses to notify their
 * listeners.
 */
namespace Norvella.Assets;

/// <summary>The state and outcome of one download or load. A finished request is not reused.</summary>
public class AssetRequest : IAssetRequest
{
    /// <summary>The request's file download; null when none was needed.</summary>
    public IAssetFileDownloadRequest? FileDownloadRequest { get; set; }

    public AssetRequestState State { get; set; }

    public bool IsDone { get; private set; }

    public bool IsSuccessful { get; private set; }

    public string? Error { get; set; }

    public int StatusCode { get; set; }

    public virtual float Progress { get; set; }

    public virtual void Finish(bool success)
    {
        if (success)
        {
            Log.Info("Asset request has been completed.");
        }
        else if (string.IsNullOrEmpty(Error))
        {
            // A failure without an error text also loses its status code, so set Error before
            // calling Finish(false) to keep both.
            StatusCode = AssetsRequestStatusCode.UnknownError;
            Error = "Unknown texture request error.";
            Log.Error("Asset request finished with an unknown error.");
        }
        else
        {
            Log.ErrorFormat("Asset request finished with an error: \"{0}\".", Error);
        }

        End(success);
    }

    public virtual void CancelDownload()
    {
        if (State != AssetRequestState.Downloading)
        {
            Log.Warning("Cannot cancel request which is currently not downloading file.");
            return;
        }

        FileDownloadRequest?.CancelDownload();
        StatusCode = AssetsRequestStatusCode.ClientClosedRequest;
        Error = AssetsRequestStatusCode.GetMessage(StatusCode);
        // Calling End directly avoids the error log of Finish, but OnFinished still runs, so
        // listeners hear of a cancel too.
        End(success: false);
    }

    internal void Succeed()
    {
        StatusCode = AssetsRequestStatusCode.Success;
        Finish(success: true);
    }

    internal void Fail(int statusCode, string? error)
    {
        StatusCode = statusCode;
        Error = error;
        State = AssetRequestState.Idle;
        Finish(success: false);
    }

    /// <summary>Called once the request is done, after a finish or a cancel.</summary>
    protected virtual void OnFinished() { }

    private void End(bool success)
    {
        IsSuccessful = success;
        State = AssetRequestState.Idle;
        // In a subclass this can raise a progress event, whose handlers still see IsDone as false.
        // OnFinished comes last so that its listeners see the completed state.
        Progress = 1;
        IsDone = true;
        OnFinished();
    }
}
