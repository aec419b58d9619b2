using System.Threading.Tasks;
using Driftrow.Engine.Storage;

namespace Norvella.TesterGUI;

/// <summary>The settings of the tester panel. The section getters fall back to defaults where a patch removed a section.</summary>
public class TesterGUIConfigNode : ConfigNode
{
    public const string ConfigKey = "TesterGUIConfigNode";
    public const string VisibilityPrefsKey = "TesterGUIVisibilityKey";

    public GeneralConfiguration? generalConfiguration = new();
    public LauncherConfiguration? launcherConfiguration = new();
    public DisplayConfiguration? displayConfiguration = new();
    public ConsoleConfiguration? console = new();
    public FPSCounterSettings? fpsCounterSettings = new();
    public FoldoutVisibility? enabledStatusConfiguration = new();

    private FirebaseRemoteEnableCheck? firebaseChecker;

    /// <summary>The node of the running SDK.</summary>
    public static TesterGUIConfigNode Current => Core.Config.GetConfigNode<TesterGUIConfigNode>(ConfigKey);

    public override string Key => ConfigKey;

    public virtual DisplayConfiguration DisplayConfiguration => displayConfiguration ??= new();

    public virtual FPSCounterSettings FPSCounterSettings => fpsCounterSettings ??= new();

    public virtual GeneralConfiguration GeneralConfiguration =>
        generalConfiguration ??= new() { disableTesterGUI = !Application.IsTesterBuild };

    public virtual LauncherConfiguration LauncherConfiguration => launcherConfiguration ??= new();

    public virtual ConsoleConfiguration ConsoleConfiguration => console ??= new();

    public virtual FoldoutVisibility EnabledStatusConfiguration => enabledStatusConfiguration ??= new();

    public virtual FPSCounterSettings FpsCounterSettings => FPSCounterSettings;

    public bool ShouldShowOnStart => !GeneralConfiguration.disableTesterGUI && (GeneralConfiguration.showOnStartup || SavedState);

    /// <summary>Whether the panel was open at the end of the last run and restoring that state is enabled.</summary>
    public bool SavedState => Preferences.GetInt(VisibilityPrefsKey) == 1 && GeneralConfiguration.rememberStateBetweenSessions;

    /// <summary>Fetches the remote switch, and enables or disables the panel for this run accordingly.</summary>
    public async Task<RemoteFlagState> UpdateRemoteConfigAsync()
    {
        if (!GeneralConfiguration.useFirebaseRemoteConfig)
            return RemoteFlagState.Unspecified;
        var state = await (firebaseChecker ??= new()).CheckIfRemoteDisabled();
        if (state != RemoteFlagState.Unspecified)
            GeneralConfiguration.disableTesterGUI = state == RemoteFlagState.Disabled;
        return state;
    }
}
