namespace Norvella.Assets;

/// <summary>The content of the meta file beside a cached file.</summary>
public sealed class AssetMetadata
{
    private static readonly Dictionary<string, string> extensionsByMimeType = new(StringComparer.Ordinal)
    {
        ["video/mp4"] = ".mp4",
        ["text/html"] = ".html",
        ["image/png"] = ".png",
        ["image/gif"] = ".gif",
        ["image/jpg"] = ".jpg",
        ["image/jpeg"] = ".jpg",
    };

    public uint fileVersion;

    /// <summary>The "Content-Type" header as it was received.</summary>
    public string? mimeType;
    public string fileExtension = "";

    /// <summary>Every extension that a cached file can have, the empty one included.</summary>
    internal static IReadOnlyList<string> Extensions { get; } = ["", .. extensionsByMimeType.Values.Distinct()];

    /// <returns>Empty for an unknown content type.</returns>
    public static string GetExtension(string? mimeType) => extensionsByMimeType.GetValueOrDefault(mimeType ?? "", "");
}
