using System.Globalization;
using System.IO;

namespace Norvella.Assets;

/// <summary>Builds server URLs, and cache paths relative to the persistent data directory.</summary>
public static class AssetsUtility
{
    public const string CacheFolder = "AssetBundles";
    public const string TemporaryFolder = "Temp";

    /// <exception cref="ArgumentException">The path does not stay below the cache folder, or names a meta file.</exception>
    public static string GetFilePathInCache(string? relativePath) =>
        IsValidCachePath(relativePath)
            ? Path.Join(CacheFolder, relativePath!.TrimStart('/', '\\'))
            : throw new ArgumentException($"The path \"{relativePath}\" is not allowed in the assets cache.");

    /// <inheritdoc cref="GetFilePathInCache"/>
    public static string GetVariantCachePath(AssetsResource resource, AssetsResourceVariant variant) =>
        GetFilePathInCache(NameOf(resource, variant));

    /// <summary>Whether the variant's identifiers and server path, which a patch may have set, stay below the cache folder.</summary>
    public static bool HasValidPaths(AssetsResource resource, AssetsResourceVariant variant) =>
        IsValidCachePath(NameOf(resource, variant))
        && (string.IsNullOrEmpty(variant.serverRelativePath) || IsValidCachePath(variant.serverRelativePath));

    /// <summary>The path of the URL's cached file with its extension; without metadata, the path to download it to.</summary>
    public static string GetTemporaryCachePathForUrl(string url, out AssetMetadata? metadata)
    {
        var path = GetTemporaryBasePath(url);
        try
        {
            metadata = Cache.ReadMetaFile(Cache.GetFullPath(path + Cache.MetaExtension));
        }
        catch (Exception error) when (error is UnauthorizedAccessException or IOException)
        {
            Log.WarningFormat("{0}: {1} for url `{2}` during cache retrieval.", error.GetType().Name, error.Message, url);
            metadata = null;
        }

        return path + metadata?.fileExtension;
    }

    /// <summary>The URL's path in the temporary cache, without an extension.</summary>
    public static string GetTemporaryBasePath(string url)
    {
        // A query string may contain characters that are invalid in file names.
        var name = string.Join('_', Path.GetFileNameWithoutExtension(url).Split(Path.GetInvalidFileNameChars()));
        var hash = GetTextHash(url);
        return string.Format(
            CultureInfo.InvariantCulture,
            "{0}{1}{2}_{3}",
            TemporaryFolder,
            Path.DirectorySeparatorChar,
            name,
            hash < 0 ? unchecked(-hash) : hash
        );
    }

    /// <summary>A hash that is the same in every run, unlike that of <see cref="string.GetHashCode()"/>.</summary>
    public static int GetTextHash(string text)
    {
        unchecked
        {
            var even = 5381;
            var odd = 5381;
            for (var i = 0; i < text.Length; i += 2)
            {
                even = (even * 33) ^ text[i];
                if (i + 1 < text.Length)
                    odd = (odd * 33) ^ text[i + 1];
            }

            return even + (odd * 1566083941);
        }
    }

    public static string CombineUri(string? serverUrl, string? relativePath) =>
        string.IsNullOrEmpty(serverUrl)
            ? throw new ArgumentException("Server url cannot be empty.")
            : $"{serverUrl.TrimEnd('/')}/{relativePath?.TrimStart('/')}";

    private static string? NameOf(AssetsResource resource, AssetsResourceVariant variant) =>
        string.IsNullOrEmpty(variant.identifier) ? resource.identifier : Path.Join(resource.identifier, variant.identifier);

    private static bool IsValidCachePath(string? relativePath)
    {
        if (string.IsNullOrEmpty(relativePath) || relativePath.EndsWith(Cache.MetaExtension, StringComparison.OrdinalIgnoreCase))
            return false;
        // Windows drops trailing dots and spaces from a name, so ".. " also means the parent folder.
        return relativePath
            .TrimStart('/', '\\')
            .Split('/', '\\')
            .All(name => name.TrimEnd('.', ' ').Length > 0 && name.IndexOfAny(Path.GetInvalidFileNameChars()) < 0);
    }
}
