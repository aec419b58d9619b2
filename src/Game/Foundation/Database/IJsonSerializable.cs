/// <summary>
/// Pairs writing state to a node with reading it back; EntityModule defaults to an empty object and
/// ignores its input.
/// </summary>
public interface IJsonSerializable
{
    JsonNode SerializeJSON();

    void DeserializeJSON(JsonNode node);
}
