namespace Norvella.CrossPromo;

/// <summary>One creative file.</summary>
public sealed class Asset
{
    /// <summary>The path of the downloaded file; null until the download has finished.</summary>
    public string? LocalUri { get; set; }

    public string? RemoteUri { get; set; }

    public AssetInfo? AssetInfo { get; set; }
}
