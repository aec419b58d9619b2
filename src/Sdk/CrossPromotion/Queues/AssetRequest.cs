namespace Norvella.CrossPromo;

/// <summary>The download of one creative file, and the games that wait for it.</summary>
internal sealed class AssetRequest(string remoteUrl, bool isContent)
{
    public readonly string remoteUrl = remoteUrl;

    /// <summary>The file is a video or picture, not a host page.</summary>
    public readonly bool isContent = isContent;

    /// <summary>The games that need the file. A set, because lookups repeat the request every frame until the file arrives.</summary>
    public readonly HashSet<AdData> elements = [];
    public string? localUrl;
    public bool isBeingDownloaded;
    public bool hasFailed;
}
