using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.Utility;

namespace Norvella.Assets;

/// <summary>The cached files. Paths are relative to the persistent data directory; a file without a meta file is not cached.</summary>
public static partial class Cache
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

    internal static string GetFullPath(string path) => FileUtility.GetGlobalPathToFile(path, Root);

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
