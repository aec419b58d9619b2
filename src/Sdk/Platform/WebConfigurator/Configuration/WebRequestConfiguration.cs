using Norvella.Serialization.JsonSchema;

namespace Norvella.WebConfigurator;

/// <summary>The configuration service's URLs and timeout. Patches can't change the URLs.</summary>
public sealed class WebRequestConfiguration
{
    /// <summary>The base URL, ending with "/". The endpoints are appended to it unchanged.</summary>
    [JsonDisableRemoteChanges]
    public string requestUrl = "https://config.norvella.example/api/v1/";

    [JsonDisableRemoteChanges]
    public string getDiffEndpoint = "runtime/get-diff";

    [JsonDisableRemoteChanges]
    public string getDiffByNameEndpoint = "runtime/get-diff-by-name";
    public int timeoutSeconds = 10;
}
