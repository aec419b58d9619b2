namespace Norvella.Utility;

/// <summary>The base directory of a relative path.</summary>
public enum TargetDirectory
{
    /// <summary>The path is used as it is.</summary>
    Global = 0,
    DataPath = 1,

    /// <summary>The player's files, which survive updates.</summary>
    PersistentDataPath = 2,
    Cache = 3,

    /// <summary>Read-only files that come with the app.</summary>
    StreamingAssets = 4,
}
