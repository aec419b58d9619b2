using System.IO;
using System.Text;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.Assets;

/// <summary>The cached files. Paths are relative to the persistent data directory; a file without a meta file is not cached.</summary>
public static class Cache
{
    public const string MetaExtension = ".meta";

    private const TargetDirectory Root = TargetDirectory.PersistentDataPath;

    public static bool ContainsFile(string path) =>
        FileUtility.FileExists(path, Root) && FileUtility.FileExists(path + MetaExtension, Root);

    public static bool IsCachedVersionUpToDate(string path, uint requiredVersion)
    {
        if (!ContainsFile(path))
            return false;
        if (FindMetadata(path) is not { } metadata)
        {
            Log.WarningFormat("Checking version of file {0}, but it does not exist!", path);
            return false;
        }

        if (metadata.fileVersion > requiredVersion)
        {
            Log.WarningFormat(
                "Cached resource '{0}' version is higher than required. It can cause unexpected error in future updates.",
                path
            );
        }

        return metadata.fileVersion >= requiredVersion;
    }

    /// <returns>The path of the URL's temporary file; null when none is cached.</returns>
    public static string? GetCachedFilePathForUrl(string url, uint requiredVersion, out bool isUpToDate)
    {
        isUpToDate = false;
        var path = AssetsUtility.GetTemporaryCachePathForUrl(url, out var metadata);
        if (metadata == null || !FileUtility.FileExists(path, Root))
            return null;
        isUpToDate = metadata.fileVersion >= requiredVersion;
        if (metadata.fileVersion > requiredVersion)
        {
            Log.WarningFormat(
                "Cached resource for URL '{0}' version is higher than required. It can cause unexpected error in future updates.",
                url
            );
        }

        return path;
    }

    /// <summary>Deletes a file and its meta file. Errors are only logged.</summary>
    public static void DeleteFile(string path, bool deleteEmptyParents)
    {
        var fullPath = GetFullPath(path);
        var metaPath = fullPath + MetaExtension;
        if (!File.Exists(metaPath) && AssetMetadata.Extensions.Contains(Path.GetExtension(path)))
            metaPath = Path.ChangeExtension(fullPath, MetaExtension);
        TryDelete(metaPath);
        TryDelete(fullPath);
        if (deleteEmptyParents)
            DeleteEmptyFolders(path);
    }

    /// <summary>Moves a file and its meta file, overwriting the destination. Does nothing unless both exist.</summary>
    public static void MoveFile(string oldPath, string newPath, TargetDirectory directory = Root)
    {
        if (
            oldPath == newPath
            || !FileUtility.FileExists(oldPath, directory)
            || !FileUtility.FileExists(oldPath + MetaExtension, directory)
        )
            return;
        FileUtility.DeleteFile(newPath + MetaExtension, directory);
        FileUtility.DeleteFile(newPath, directory);
        if (FileUtility.MoveFile(oldPath, newPath, directory))
            FileUtility.MoveFile(oldPath + MetaExtension, newPath + MetaExtension, directory);
    }

    /// <summary>Returns the cached files below a folder, based on their meta files; an empty list if any meta file is unreadable.</summary>
    public static List<string> GetFilesInDirectory(string folder)
    {
        var root = GetFullPath("");
        var files = new List<string>();
        if (!FileUtility.DirectoryExists(folder, Root))
            return files;
        try
        {
            foreach (var metaPath in Directory.GetFiles(GetFullPath(folder), "*" + MetaExtension, SearchOption.AllDirectories))
            {
                if (ReadMetaFile(metaPath) is { } metadata)
                    files.Add(Path.GetRelativePath(root, metaPath)[..^MetaExtension.Length] + metadata.fileExtension);
            }

            return files;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            WarnOfUnreadableMetaFile(error);
            return [];
        }
    }

    /// <returns>The time in UTC.</returns>
    public static DateTime GetLastAccessTimeToFile(string path) => File.GetLastAccessTimeUtc(GetFullPath(path));

    /// <exception cref="InvalidOperationException">The file does not exist.</exception>
    /// <exception cref="IOException">The meta file can't be written.</exception>
    public static void CreateFileMeta(string path, uint version, string? mimeType, string extension)
    {
        if (!FileUtility.FileExists(path, Root))
            throw new InvalidOperationException($"Meta file cannot be created for non existing file: \"{path}\".");
        var metadata = new AssetMetadata
        {
            fileVersion = version,
            mimeType = mimeType,
            fileExtension = extension,
        };
        SafeFile.Write(GetFullPath(path + MetaExtension), Encoding.UTF8.GetBytes(Json.SerializeToString(metadata)));
    }

    /// <returns>Null when the meta file is missing, damaged or unreadable.</returns>
    public static AssetMetadata? LoadFileMeta(string metaPath, TargetDirectory directory = Root)
    {
        try
        {
            return ReadMetaFile(FileUtility.GetGlobalPathToFile(metaPath, directory));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            WarnOfUnreadableMetaFile(error);
            return null;
        }
    }

    internal static string GetFullPath(string path) => FileUtility.GetGlobalPathToFile(path, Root);

    internal static AssetMetadata? FindMetadata(string basePath) => LoadFileMeta(basePath + MetaExtension);

    /// <summary>Reads a meta file. A damaged one is deleted with the file that it described.</summary>
    internal static AssetMetadata? ReadMetaFile(string fullPath)
    {
        if (!File.Exists(fullPath) || File.ReadAllText(fullPath) is not { Length: > 0 } text)
            return null;
        if (Parse(text) is { } metadata && AssetMetadata.Extensions.Contains(metadata.fileExtension))
            return metadata;
        Log.WarningFormat("Deleting the damaged meta file '{0}'.", fullPath);
        TryDelete(fullPath);
        foreach (var extension in AssetMetadata.Extensions)
            TryDelete(fullPath[..^MetaExtension.Length] + extension);
        return null;
    }

    /// <summary>Registers a file just downloaded to its base path as the cached copy, replacing any older copy.</summary>
    internal static void Store(string basePath, uint version, string? mimeType, string extension)
    {
        var fullPath = GetFullPath(basePath);
        var older = FindMetadata(basePath);
        // When two downloads of the same URL finish together, the first has already stored the file.
        if (!File.Exists(fullPath) && older?.fileVersion >= version && File.Exists(fullPath + extension))
            return;
        // Delete the older file first, so that an interruption can't leave it labelled with the new version.
        if (older is { fileExtension.Length: > 0 } && File.Exists(fullPath))
            File.Delete(fullPath + older.fileExtension);
        CreateFileMeta(basePath, version, mimeType, extension);
        if (extension.Length > 0)
            File.Move(fullPath, fullPath + extension, overwrite: true);
    }

    /// <summary>Sets the file's last access time, which many file systems don't update automatically.</summary>
    internal static void MarkAsUsed(string path)
    {
        try
        {
            if (FileUtility.FileExists(path, Root))
                File.SetLastAccessTimeUtc(GetFullPath(path), Clock.UtcNow);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("Could not set the access time of '{0}': {1}", path, error.Message);
        }
    }

    /// <summary>
    /// Deletes a cached file that can't be decoded, so that it is downloaded again. Files outside the cache are not deleted.
    /// </summary>
    internal static void DeleteDamagedFile(string fullPath)
    {
        var path = Path.GetRelativePath(GetFullPath(""), fullPath);
        var folder = path.Split(Path.DirectorySeparatorChar)[0];
        if (folder is AssetsUtility.CacheFolder or AssetsUtility.TemporaryFolder)
            DeleteFile(path, deleteEmptyParents: false);
    }

    /// <summary>Deletes the partial downloads left by a killed process. They have no meta files, so they would never expire.</summary>
    internal static void DeleteUnfinishedDownloads(string folder)
    {
        if (!FileUtility.DirectoryExists(folder, Root))
            return;
        try
        {
            var recursive = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
            foreach (var path in Directory.GetFiles(GetFullPath(folder), "*", recursive).Where(SafeFile.IsLeftover))
                TryDelete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("Could not look for unfinished downloads in '{0}': {1}", folder, error.Message);
        }
    }

    private static AssetMetadata? Parse(string text)
    {
        try
        {
            var tree = Json.GetPropertyTreeFromJson(text);
            var hasVersion = uint.TryParse(tree.GetProperty(nameof(AssetMetadata.fileVersion))?.Value, out _);
            return hasVersion ? Json.DeserializeFromPropertyTree<AssetMetadata>(tree) : null;
        }
        catch (InvalidJsonFormatException)
        {
            return null;
        }
    }

    private static void WarnOfUnreadableMetaFile(Exception error)
    {
        if (error is UnauthorizedAccessException)
            Log.WarningFormat("Could not read meta file due to: {0}.", error.Message);
        else
            Log.WarningFormat(
                "Could not read meta file due to unknown IO exception: {0} {1}. Please report if this issue persists.",
                error.HResult,
                error.Message
            );
    }

    private static void TryDelete(string fullPath)
    {
        try
        {
            if (File.Exists(fullPath))
                File.Delete(fullPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat(
                "Error while deleting file '{0}', because of IO Exception: {1} {2} Please report if this issue persists.",
                fullPath,
                error.HResult,
                error.Message
            );
        }
    }

    private static void DeleteEmptyFolders(string path)
    {
        try
        {
            for (var folder = path; !string.IsNullOrEmpty(folder); folder = Path.GetDirectoryName(folder))
            {
                var fullPath = GetFullPath(folder);
                if (Directory.Exists(fullPath) && !Directory.EnumerateFileSystemEntries(fullPath).Any())
                    Directory.Delete(fullPath);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A leftover empty folder is harmless.
        }
    }
}
