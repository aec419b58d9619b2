/// <summary>Requests the one-time key that signs a POST of type <typeparamref name="T"/>.</summary>
public class ServerGetSigner<T> : ServerGetSignerBase
    where T : ServerPost, new()
{
    public override string GetRequestURL() => new T().GetRequestURL() + "/request";

    /// <summary>Adds the key to a body, and the game id when the body has none.</summary>
    public JsonNode Sign(JsonNode node)
    {
        node["signature"] = key == null ? null : (JsonNode)key;
        if (string.IsNullOrEmpty(node["gameId"]?.AsText))
            node["gameId"] = KyrraSettings._GameID;
        return node;
    }
}
