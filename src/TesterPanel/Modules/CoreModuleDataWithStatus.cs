namespace Norvella.TesterGUI;

/// <summary>The version and status of one installed module, as reported by the installer backend.</summary>
public sealed class CoreModuleDataWithStatus
{
    public string? moduleId;
    public string? currentStream;
    public string? currentVersion;
    public DateTime currentVersionReleaseDate;
    public string? latestNewerPublicVersion;
    public DateTime latestNewerPublicVersionReleaseDate;
    public int newerPublicVersionsCount;

    /// <summary>0 for no known issue, 1 and 2 for a warning, 3 for an error.</summary>
    public int status;

    public string? statusDetails;
}
