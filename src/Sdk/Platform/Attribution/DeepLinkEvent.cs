using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>The provider's result for the deep link that may have opened the app.</summary>
internal sealed record DeepLinkEvent(DeepLinkStatus Status, string Error, IReadOnlyDictionary<string, object?> Values)
{
    /// <summary>Parses the provider's response. An invalid response gives the Error status.</summary>
    public static DeepLinkEvent Parse(string text)
    {
        JsonNode.TryParse(text, out var response);
        var status = response?["status"]?.AsText switch
        {
            "FOUND" => DeepLinkStatus.Found,
            "NOT_FOUND" => DeepLinkStatus.NotFound,
            _ => DeepLinkStatus.Error,
        };
        var link = response?["deepLink"] is { Kind: JsonKind.Object } node ? node.ToPlainDictionary() : new Dictionary<string, object?>();
        return new DeepLinkEvent(status, response?["error"]?.AsText ?? "UNEXPECTED", link);
    }
}
