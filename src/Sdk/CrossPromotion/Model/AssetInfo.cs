namespace Norvella.CrossPromo;

/// <summary>The backend's metadata for one creative file.</summary>
public sealed class AssetInfo
{
    public string? adUnitFormat;
    public string? assetId;
    public string? originalName;
    public string? size;

    /// <summary>The file is the page of an ad that shows several games.</summary>
    public bool isSplitScreen;

    /// <summary>The file is the page of a More Games catalogue.</summary>
    public bool isMoreGames;
}
