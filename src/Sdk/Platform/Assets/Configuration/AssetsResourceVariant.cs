namespace Norvella.Assets;

/// <summary>One form of a configured resource, and where to get it.</summary>
public sealed class AssetsResourceVariant
{
    /// <summary>Empty for a resource's single form.</summary>
    public string? identifier;

    /// <summary>The name by which an asset bundle is found when it is already in memory.</summary>
    public string? resourceName;

    /// <summary>The lowest acceptable version of a cached or shipped copy.</summary>
    public uint requiredVersion = 1;

    /// <summary>The file's path on the server; older versions of the SDK also cached it under this path.</summary>
    public string? serverRelativePath;

    /// <summary>Replaces the node's server when its address is set.</summary>
    public AssetsServerConfig? customServerConfig;

    [StreamingAssetsPath]
    public string? streamingAssetsPath;
    public uint versionInStreamingAssets = 1;

    /// <summary>The request that is downloading this variant now.</summary>
    public AssetRequest? DownloadRequest { get; set; }
}
