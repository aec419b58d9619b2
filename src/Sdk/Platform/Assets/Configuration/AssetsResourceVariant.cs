namespace Norvella.Assets;

/// <summary>One variant of a configured resource, and where to get it.</summary>
public sealed class AssetsResourceVariant
{
    /// <summary>The variant's name; empty for a resource without variants.</summary>
    public string? identifier;

    /// <summary>The name by which an asset bundle is found when it is already in memory.</summary>
    public string? resourceName;

    /// <summary>The lowest acceptable version of a cached or shipped copy.</summary>
    public uint requiredVersion = 1;

    /// <summary>The file's path on the server; older versions of the SDK also cached it under this path.</summary>
    public string? serverRelativePath;

    /// <summary>Overrides the default server when its URL is set.</summary>
    public AssetsServerConfig? customServerConfig;

    [StreamingAssetsPath]
    public string? streamingAssetsPath;
    public uint versionInStreamingAssets = 1;

    /// <summary>The request that is downloading this variant now.</summary>
    public AssetRequest? DownloadRequest { get; set; }
}
