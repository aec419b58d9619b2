using System.IO;
using System.Text;
using Driftrow.Engine.Storage;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.Assets;

public static partial class Cache
{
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

    internal static AssetMetadata? FindMetadata(string basePath) => LoadFileMeta(basePath + MetaExtension);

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
}
