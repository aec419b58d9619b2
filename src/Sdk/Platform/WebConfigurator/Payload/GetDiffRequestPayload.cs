using Norvella.Serialization.Json;

namespace Norvella.WebConfigurator.Payload;

/// <summary>What both forms of the diff request send.</summary>
public class GetDiffRequestPayload
{
    /// <summary>In [0, 1) and fixed for the installation; the service picks the experiment group by it.</summary>
    [SerializeToJsonAs("player_seed")]
    public float playerSeed;

    [SerializeToJsonAs("has_consent")]
    public bool hasConsent;

    [SerializeToJsonAs("is_editor")]
    public bool? isEditor;
    public Dictionary<string, object>? parameters;

    [SerializeToJsonAs("experiment_info")]
    public ExperimentInfo? experimentInfo;
}
