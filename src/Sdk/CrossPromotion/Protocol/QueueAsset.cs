/*
 * Carries a creative's URL and the same metadata fields as AssetInfo, as an element of
 * QueueItem.assets.
 */
namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>One creative file.</summary>
public sealed class QueueAsset
{
    public string? url;

    /// <summary>One of <see cref="CreativeFormats"/>.</summary>
    public string? adUnitFormat;
    public string? assetId;
    public string? originalName;
    public string? size;
    public bool isSplitScreen;
    public bool isMoreGames;
}
