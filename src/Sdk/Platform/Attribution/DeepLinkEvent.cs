using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>What the provider says of the link that may have brought the player.</summary>
internal sealed record DeepLinkEvent(DeepLinkStatus Status, string Error, IReadOnlyDictionary<string, object?> Values)
{
    /// <summary>Reads the provider's answer. One that can't be read is an error of its own.</summary>
    public static DeepLinkEvent Parse(string text)
    {
        JsonNode.TryParse(text, out var answer);
        var status = answer?["status"]?.AsText switch
        {
            "FOUND" => DeepLinkStatus.Found,
            "NOT_FOUND" => DeepLinkStatus.NotFound,
            _ => DeepLinkStatus.Error,
        };
        var link = answer?["deepLink"] is { Kind: JsonKind.Object } node ? node.ToPlainDictionary() : new Dictionary<string, object?>();
        return new DeepLinkEvent(status, answer?["error"]?.AsText ?? "UNEXPECTED", link);
    }
}
