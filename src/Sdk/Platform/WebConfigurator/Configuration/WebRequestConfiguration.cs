using Norvella.Serialization.JsonSchema;

namespace Norvella.WebConfigurator;

/// <summary>Where the configuration service is. Only the shipped configuration sets the addresses.</summary>
public sealed class WebRequestConfiguration
{
    /// <summary>Ends with "/"; the endpoints are appended as they are.</summary>
    [JsonDisableRemoteChanges]
    public string requestUrl = "https://config.norvella.example/api/v1/";

    [JsonDisableRemoteChanges]
    public string getDiffEndpoint = "runtime/get-diff";

    [JsonDisableRemoteChanges]
    public string getDiffByNameEndpoint = "runtime/get-diff-by-name";
    public int timeoutSeconds = 10;
}
