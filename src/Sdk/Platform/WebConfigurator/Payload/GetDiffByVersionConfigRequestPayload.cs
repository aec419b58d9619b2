/*
 * Diff request that identifies the configuration by its version config UUID.
 */
using Norvella.Serialization.Json;

namespace Norvella.WebConfigurator.Payload;

public sealed class GetDiffByVersionConfigRequestPayload : GetDiffRequestPayload
{
    [SerializeToJsonAs("version_config_uuid")]
    public string? versionConfigUuid;
}
