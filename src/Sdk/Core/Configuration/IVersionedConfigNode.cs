namespace Norvella;

/// <summary>A config node that can migrate values written by an older version of its module.</summary>
public interface IVersionedConfigNode
{
    /// <returns>Whether anything was changed.</returns>
    bool UpgradeVersion();
}
