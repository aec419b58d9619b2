namespace Norvella;

/// <summary>A node whose values may stem from an older version of its module.</summary>
public interface IVersionedConfigNode
{
    /// <returns>Whether anything was changed.</returns>
    bool UpgradeVersion();
}
