namespace Norvella.Web;

public sealed class WebResponse
{
    /// <summary>The response body, also for an error status; null when no response arrived.</summary>
    public string? Text { get; init; }

    /// <summary>The error message, if the request failed.</summary>
    public string? message;

    /// <summary>The HTTP status; 0 when no response arrived.</summary>
    public int code;

    public bool success;
}
