namespace Norvella.Privacy.Usercentrics;

/// <summary>How the consent platform asks.</summary>
public sealed class UsercentricsConfigNode : ConfigNode
{
    public const string ConfigKey = "usercentrics";

    // The platform takes its two identifiers and its log level from its own settings.
    public string settingsId = "";
    public string ruleSetId = "";
    public string alternativeRuleSetId = "";
    public UsercentricsPopupLayout popupLayout;

    /// <summary>Whether the game stands still while the platform asks.</summary>
    public bool shouldPauseEngine = true;
    public UsercentricsLoggerLevel loggerLevel;

    /// <summary>Asks again although the player has answered.</summary>
    public bool forcePopupDisplay;

    public override string Key => ConfigKey;
}
