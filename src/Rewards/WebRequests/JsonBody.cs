using System.Text;

namespace KyrraSDK.WebRequests;

/// <summary>Builds the JSON bodies of requests.</summary>
public static class JsonBody
{
    /// <summary>The "gameId" entry that most bodies carry.</summary>
    public static (string Key, JsonNode? Value) GameId => ("gameId", KyrraSettings._GameID);

    /// <summary>An object with these entries, in this order.</summary>
    public static JsonNode Of(params ReadOnlySpan<(string Key, JsonNode? Value)> entries)
    {
        var body = JsonNode.NewObject();
        foreach (var (key, value) in entries)
            body[key] = value;
        return body;
    }

    /// <summary>Compact JSON in which every character outside ASCII is written as an escape.</summary>
    internal static byte[] ToAscii(JsonNode body)
    {
        var text = new StringBuilder();
        foreach (var character in body.ToString())
        {
            if (char.IsAscii(character))
                text.Append(character);
            else
                text.Append($"\\u{(int)character:X4}");
        }

        return Encoding.ASCII.GetBytes(text.ToString());
    }
}
