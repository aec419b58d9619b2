/*
 * Turns key and value pairs into JSON objects and passes them as text to a listener's "OnResult"
 * callback, at once or after a delay.
 */
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Accounts;

/// <summary>Builds the JSON for the account services' recorded events and replies.</summary>
internal static class NativeResults
{
    public static JsonNode Object(params IEnumerable<(string Key, JsonNode? Value)> values)
    {
        var node = JsonNode.NewObject();
        foreach (var (key, value) in values)
            node[key] = value;
        return node;
    }

    public static JsonNode StringArray(IEnumerable<string> texts) => JsonNode.NewArray(texts.Select(text => (JsonNode?)text));

    public static void Send(this NativeListener listener, JsonNode result) => listener.InvokeCallback("OnResult", result.ToString());

    /// <summary>
    /// The node becomes text only when the delay ends, so the caller must not change it after this
    /// call.
    /// </summary>
    public static void SendAfter(this NativeListener listener, double seconds, JsonNode result) =>
        NativeReply.After(seconds, () => listener.Send(result));
}
