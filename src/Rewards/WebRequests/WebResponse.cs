namespace KyrraSDK.WebRequests;

/// <summary>The result of a request to the rewards platform.</summary>
public sealed class WebResponse
{
    public bool success;

    /// <summary>The parsed body; an empty object when the request was refused or failed.</summary>
    public JsonNode response = JsonNode.NewObject();

    /// <summary>The request was never sent: not logged in, offline, or inside its rate window.</summary>
    public bool WasRefused { get; init; }

    /// <summary>The platform answered that it does not accept the credentials.</summary>
    public bool WasUnauthorized { get; init; }
}
