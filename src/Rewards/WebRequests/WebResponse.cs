namespace KyrraSDK.WebRequests;

/// <summary>An answer of the rewards platform; an empty object when there was none.</summary>
public sealed class WebResponse
{
    public bool success;
    public JsonNode response = JsonNode.NewObject();
}
