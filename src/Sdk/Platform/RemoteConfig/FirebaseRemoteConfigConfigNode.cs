using Driftrow.Engine.Storage;

namespace Norvella.Firebase;

[NeededForFetching]
public sealed class FirebaseRemoteConfigConfigNode : ConfigNode
{
    public const string ConfigKey = "core_firebaseRemoteConfig";
    private const string OverrideFlag = "firebaseRemoteConfig_override_enable";

    /// <summary>Whether nothing is fetched until the player allows analytics.</summary>
    public bool delayFetchUntilConsent;
    public RemoteConfigEditorMode remoteConfigEditorMode;

    // Not used on Android, where the native side has its own backend settings.
    public string? appId;
    public string? apiKey;
    public string? projectId;

    /// <summary>The remote key whose value changes the SDK's own configuration.</summary>
    public string coreDiffKey = "CORE_CONFIG_DIFF";
    public bool useOverrideValues = true;
    public OverrideKeyValuePair[] overrideValues = [];

    public override string Key => ConfigKey;

    /// <summary>Whether local override values replace fetched ones. Off until a tester enables it for this installation.</summary>
    public bool UseOverrideValues
    {
        get => useOverrideValues && Preferences.GetInt(OverrideFlag, -1) == 1;
        set
        {
            Preferences.SetInt(OverrideFlag, value ? 1 : 0);
            Log.InfoFormat("[FirebaseRemoteConfig] remembering override flag {0}", value);
            Preferences.Save();
        }
    }
}
