namespace Norvella.TesterGUI;

public sealed class GeneralConfiguration
{
    public bool showOnStartup;

    /// <summary>No opening at start-up and no gesture. If set before the start, the console records nothing either.</summary>
    public bool disableTesterGUI;

    public bool rememberStateBetweenSessions = true;
    public FillContentMoment fillContentMoment = FillContentMoment.OnFoldoutFirstExpanded;

    /// <summary>Whether the remote switch may override <see cref="disableTesterGUI"/>.</summary>
    public bool useFirebaseRemoteConfig = true;
}
