using Norvella.Utility;

namespace Norvella.WebConfigurator;

/// <summary>The file that holds the last downloaded diff.</summary>
public sealed class ConfigDiffCache
{
    public const string FileName = "WebConfiguratorDiffCache";

    /// <returns>Null when no diff was ever downloaded.</returns>
    public string? GetCachedConfigDiff() => FileUtility.ReadTextFile(FileName, TargetDirectory.PersistentDataPath);

    public void SaveConfigDiffCache(string? diff) => FileUtility.WriteTextFile(diff ?? "", FileName, TargetDirectory.PersistentDataPath);
}
