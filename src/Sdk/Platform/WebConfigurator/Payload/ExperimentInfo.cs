using Norvella.Serialization.Json;

namespace Norvella.WebConfigurator.Payload;

/// <summary>The experiment and diff that the installation has now.</summary>
public sealed class ExperimentInfo
{
    public int iteration;

    [SerializeToJsonAs("experiment_uuid")]
    public string? experimentUuid;

    [SerializeToJsonAs("experiment_diff_uuid")]
    public string? experimentDiffUuid;
}
