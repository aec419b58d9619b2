namespace KyrraSDK.Auth;

/// <summary>The login providers, in the order of the platform's configuration.</summary>
public class AuthObjectList
{
    public List<AuthObject> list = [];

    /// <summary>Parses a stored configuration, including custom parameters. An empty string returns an empty list.</summary>
    /// <exception cref="FormatException">The text is not JSON.</exception>
    public static AuthObjectList Parse(string text) =>
        new()
        {
            list =
            [
                .. (JsonNode.Parse(text)?["list"] is { Kind: JsonKind.Array } entries ? entries : JsonNode.NewArray())
                    .Where(static entry => entry?.Kind == JsonKind.Object)
                    .Select(static entry => Read(entry!)),
            ],
        };

    private static AuthObject Read(JsonNode entry)
    {
        var provider = RecordDecoder.Decode<AuthObject>(entry);
        if (entry["requestCustomParams"] is { Kind: JsonKind.Object } custom)
            provider.requestCustomParams = custom;
        return provider;
    }
}
