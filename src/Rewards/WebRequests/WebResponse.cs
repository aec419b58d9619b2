namespace KyrraSDK.WebRequests;

/// <summary>The result of a request to the rewards platform.</summary>
public sealed class WebResponse
{
    public bool success;

    /// <summary>The parsed body; an empty object when the request was refused or failed.</summary>
    public JsonNode response = JsonNode.NewObject();

    /// <summary>Whether the request was never sent, because the client was logged out, offline or rate-limited.</summary>
    public bool WasRefused { get; init; }

    /// <summary>
    /// Whether the request was sent but no usable response arrived. The platform may have carried it out, so it must not count as rejected.
    /// </summary>
    public bool WasUnanswered { get; init; }

    /// <summary>Whether the platform rejected the credentials with status 401.</summary>
    public bool WasUnauthorized { get; init; }
}
