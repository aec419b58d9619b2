namespace Norvella.Web;

public sealed class WebResponse
{
    /// <summary>The body, also of an answer that tells of an error; null without an answer.</summary>
    public string? Text { get; init; }

    /// <summary>Why the exchange failed.</summary>
    public string? message;

    /// <summary>The HTTP status; 0 without an answer.</summary>
    public int code;

    public bool success;
}
