using Norvella.Serialization.Json;

namespace Norvella.WebConfigurator.Payload;

/// <summary>The fields common to both kinds of diff request.</summary>
public class GetDiffRequestPayload
{
    /// <summary>A random number in [0, 1), fixed for the installation. The service uses it to pick the experiment group.</summary>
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
