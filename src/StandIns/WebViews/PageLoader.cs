using System.IO;
using System.Security;
using System.Text.Json;
using System.Threading.Tasks;
using System.Xml;
using Driftrow.Engine;
using Driftrow.Engine.Video;

namespace Driftrow.StandIns.WebViews;

/// <summary>Loads a downloaded ad page on a worker thread, and replaces its placeholders.</summary>
internal static class PageLoader
{
    private const int MaxPageSize = 1 << 20;
    private const string CreativeKey = "$asset_path_0$";
    private const string FileScheme = "file://";

    /// <param name="path">The local file of the page.</param>
    /// <param name="replacementJson">A JSON object that maps placeholders in the page to their replacements.</param>
    /// <param name="isCreativeEscaped">True if the creative's address is an escaped URI; false if it is "file://" plus a raw path.</param>
    /// <returns>The page's body; null, with a warning, when it cannot be read.</returns>
    public static async Task<PageElement?> LoadAsync(string? path, string? replacementJson, bool isCreativeEscaped)
    {
        PageElement? body = null;
        await Background.Run(() =>
        {
            try
            {
                body = Load(path ?? "", replacementJson ?? "{}", isCreativeEscaped);
            }
            catch (Exception error)
                when (error
                        is IOException
                            or UnauthorizedAccessException
                            or InvalidDataException
                            or XmlException
                            or JsonException
                            or FormatException
                            or ArgumentException
                )
            {
                EngineLog.Warning($"An ad page cannot be shown: {error.Message}");
            }
        });
        return body;
    }

    private static PageElement Load(string path, string replacementJson, bool isCreativeEscaped)
    {
        if (new FileInfo(path).Length > MaxPageSize)
            throw TooLarge();
        var text = File.ReadAllText(path);
        var replacements = JsonSerializer.Deserialize<Dictionary<string, string?>>(replacementJson) ?? [];
        foreach (var (key, value) in replacements)
        {
            var escaped = SecurityElement.Escape(value ?? "");
            if (text.Length + ((long)text.AsSpan().Count(key) * (escaped.Length - key.Length)) > MaxPageSize)
                throw TooLarge();
            text = text.Replace(key, escaped, StringComparison.Ordinal);
        }

        var address = replacements.GetValueOrDefault(CreativeKey);
        return new PageParser(address, new Lazy<PageCreative>(() => OpenCreative(address!, isCreativeEscaped))).Parse(text);
    }

    private static PageCreative OpenCreative(string address, bool isEscaped)
    {
        if (!address.StartsWith(FileScheme, StringComparison.Ordinal))
            throw new InvalidDataException("The creative is no local file.");
        var path = isEscaped ? new Uri(address).LocalPath : address[FileScheme.Length..];
        using var file = VideoFile.Open(path);
        file.Decode(frame: 0, new uint[1], width: 1, height: 1);
        return new PageCreative(path, file.Width, file.Height);
    }

    private static InvalidDataException TooLarge() => new("The page is larger than 1 MB.");
}
