namespace Norvella;

public sealed class ActivityConfig : ConfigNode
{
    public const string ConfigKey = "activityConfig";

    /// <summary>The state that stands for the activity.</summary>
    public string activityStateKey = "activity";

    public override string Key => ConfigKey;
}
