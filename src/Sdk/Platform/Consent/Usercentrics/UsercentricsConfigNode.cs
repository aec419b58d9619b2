namespace Norvella.Privacy.Usercentrics;

/// <summary>Settings of the consent platform's dialog.</summary>
public sealed class UsercentricsConfigNode : ConfigNode
{
    public const string ConfigKey = "usercentrics";

    // The native side reads settingsId, ruleSetId and the log level from its own settings, not from this node.
    public string settingsId = "";
    public string ruleSetId = "";
    public string alternativeRuleSetId = "";
    public UsercentricsPopupLayout popupLayout;

    /// <summary>Whether the game is paused while the consent dialog is open.</summary>
    public bool shouldPauseEngine = true;
    public UsercentricsLoggerLevel loggerLevel;

    /// <summary>Whether the dialog is shown even if the player has already answered.</summary>
    public bool forcePopupDisplay;

    public override string Key => ConfigKey;
}
