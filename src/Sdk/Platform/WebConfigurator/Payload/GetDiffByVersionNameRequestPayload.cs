/*
 * Diff request that identifies the configuration by application, platform and version instead of a
 * UUID.
 */
using Norvella.Serialization.Json;

namespace Norvella.WebConfigurator.Payload;

public sealed class GetDiffByVersionNameRequestPayload : GetDiffRequestPayload
{
    [SerializeToJsonAs("application_id")]
    public string? applicationId;

    [SerializeToJsonAs("platform_id")]
    public string? platformId;
    public string? version;
}
