namespace Norvella.CrossPromo;

/// <summary>One creative variant of a promoted game: a host page and a video or picture. Either may be missing.</summary>
public sealed class Content(Asset? htmlAsset, Asset? videoAsset)
{
    public const string HtmlAssetKey = "Html";
    public const string VideoAssetKey = "video";

    public Asset? HtmlAsset => Assets[HtmlAssetKey];

    public Asset? VideoAsset => Assets[VideoAssetKey];

    public bool IsSplitAd => HtmlAsset?.AssetInfo?.isSplitScreen == true;

    public bool IsMoreGames => HtmlAsset?.AssetInfo?.isMoreGames == true;

    /// <summary>Whether the content has the files needed to show it. Only pages that list several games need no video.</summary>
    public bool IsValid
    {
        get
        {
            var hasPage = !string.IsNullOrEmpty(HtmlAsset?.RemoteUri);
            if (hasPage && (IsSplitAd || IsMoreGames))
                return true;
            return !string.IsNullOrEmpty(VideoAsset?.RemoteUri) && (hasPage || HtmlAsset == null);
        }
    }

    public Dictionary<string, string?> RemoteAssets => Assets.ToDictionary(pair => pair.Key, pair => pair.Value?.RemoteUri);

    private Dictionary<string, Asset?> Assets { get; } = new() { [HtmlAssetKey] = htmlAsset, [VideoAssetKey] = videoAsset };
}
