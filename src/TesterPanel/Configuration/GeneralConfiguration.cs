namespace Norvella.TesterGUI;

public sealed class GeneralConfiguration
{
    public bool showOnStartup;

    /// <summary>Disables opening the panel at start-up and by gesture. If set before start-up, the console also captures nothing.</summary>
    public bool disableTesterGUI;

    public bool rememberStateBetweenSessions = true;
    public FillContentMoment fillContentMoment = FillContentMoment.OnFoldoutFirstExpanded;

    /// <summary>Whether the remote switch may override <see cref="disableTesterGUI"/>.</summary>
    public bool useFirebaseRemoteConfig = true;
}
