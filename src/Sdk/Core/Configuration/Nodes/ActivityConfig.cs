namespace Norvella;

public sealed class ActivityConfig : ConfigNode
{
    public const string ConfigKey = "activityConfig";

    /// <summary>Key of the app state that is entered while an activity is running.</summary>
    public string activityStateKey = "activity";

    public override string Key => ConfigKey;
}
