using System.IO;
using System.Text;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Norvella.Utility;

/// <summary>
/// Reads and writes files in the app's directories. File names may come from servers, so a path that escapes its directory is rejected. A
/// failed read returns null, a failed write false. Thread-safe.
/// </summary>
public static class FileUtility
{
    /// <summary>The full path of a file.</summary>
    /// <exception cref="UnauthorizedAccessException">The path escapes the target directory.</exception>
    public static string GetGlobalPathToFile(string relativeFilePath, TargetDirectory targetDirectory)
    {
        if (targetDirectory == TargetDirectory.Global)
            return relativeFilePath;
        var folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(GetDirectoryPath(targetDirectory)));
        var path = Path.GetFullPath(Path.Combine(folder, relativeFilePath));
        if (path == folder || path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            return path;
        throw new UnauthorizedAccessException($"The path '{relativeFilePath}' leads out of its folder.");
    }

    public static bool FileExists(string relativeFilePath, TargetDirectory targetDirectory) =>
        TryAccess(relativeFilePath, targetDirectory, path => ExistsAt(path, targetDirectory));

    public static bool DirectoryExists(string relativePath, TargetDirectory targetDirectory) =>
        TryAccess(relativePath, targetDirectory, Directory.Exists);

    public static byte[]? ReadBinaryFile(string relativeFilePath, TargetDirectory targetDirectory) =>
        TryAccess(relativeFilePath, targetDirectory, path => ExistsAt(path, targetDirectory) ? File.ReadAllBytes(path) : null);

    /// <summary>Reads a text file. For streaming assets every line, including the last, is returned ending with "\n".</summary>
    public static string? ReadTextFile(string relativeFilePath, TargetDirectory targetDirectory) =>
        TryAccess(
            relativeFilePath,
            targetDirectory,
            path =>
            {
                if (!ExistsAt(path, targetDirectory))
                    return null;
                return targetDirectory == TargetDirectory.StreamingAssets
                    ? string.Concat(File.ReadLines(path, Encoding.UTF8).Select(line => line + "\n"))
                    : File.ReadAllText(path, Encoding.UTF8);
            }
        );

    /// <summary>Writes a file atomically: after a failure the old content remains.</summary>
    /// <returns>Whether the file has been written.</returns>
    public static bool WriteBinaryFile(byte[] bytes, string relativeFilePath, TargetDirectory targetDirectory)
    {
        if (targetDirectory == TargetDirectory.StreamingAssets)
        {
            Log.Error("You can't write to Streaming assets in runtime!");
            return false;
        }

        return TryAccess(
            relativeFilePath,
            targetDirectory,
            path =>
            {
                if (!HasParent(path))
                    return false;
                SafeFile.Write(path, bytes);
                return true;
            }
        );
    }

    /// <inheritdoc cref="WriteBinaryFile"/>
    public static bool WriteTextFile(string text, string relativeFilePath, TargetDirectory targetDirectory) =>
        WriteBinaryFile(Encoding.UTF8.GetBytes(text), relativeFilePath, targetDirectory);

    /// <param name="callback">Called on a worker thread once the file has been written; a failure is only logged.</param>
    public static void WriteBinaryFileAsync(
        byte[] bytes,
        string relativeFilePath,
        TargetDirectory targetDirectory,
        Action? callback = null
    ) =>
        Background.Run(() =>
        {
            if (WriteBinaryFile(bytes, relativeFilePath, targetDirectory))
                callback?.Invoke();
        });

    /// <inheritdoc cref="WriteBinaryFileAsync"/>
    public static void WriteTextFileAsync(string text, string relativeFilePath, TargetDirectory targetDirectory, Action? callback = null) =>
        WriteBinaryFileAsync(Encoding.UTF8.GetBytes(text), relativeFilePath, targetDirectory, callback);

    public static bool CreateDirectory(string relativePath, TargetDirectory targetDirectory) =>
        TryModify(relativePath, targetDirectory, path => Directory.CreateDirectory(path).Exists);

    public static bool DeleteFile(string relativeFilePath, TargetDirectory targetDirectory) =>
        TryModify(
            relativeFilePath,
            targetDirectory,
            path =>
            {
                if (File.Exists(path))
                    File.Delete(path);
                return true;
            }
        );

    /// <summary>Deletes a folder with everything in it.</summary>
    public static bool DeleteDirectory(string relativePath, TargetDirectory targetDirectory) =>
        TryModify(
            relativePath,
            targetDirectory,
            path =>
            {
                if (Directory.Exists(path))
                    Directory.Delete(path, recursive: true);
                return true;
            }
        );

    /// <summary>Moves a file, unless it is missing or the destination exists.</summary>
    /// <returns>Whether the file was moved.</returns>
    public static bool MoveFile(string oldRelativePath, string newRelativePath, TargetDirectory targetDirectory) =>
        TryModify(
            oldRelativePath,
            targetDirectory,
            from =>
            {
                if (!File.Exists(from))
                    return false;
                var to = GetGlobalPathToFile(newRelativePath, targetDirectory);
                if (File.Exists(to))
                {
                    Log.Error("Cannot move file to the occupied path.");
                    return false;
                }

                if (!HasParent(to))
                    return false;
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(to))!);
                File.Move(from, to);
                return true;
            }
        );

    /// <summary>Joins path parts with "/", unless a part already ends with one. Empty parts are skipped.</summary>
    public static string CombinePath(IReadOnlyList<string> parts)
    {
        var path = new StringBuilder();
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i].Length == 0)
                continue;
            path.Append(parts[i]);
            if (i < parts.Count - 1 && !parts[i].EndsWith('/'))
                path.Append('/');
        }

        return path.ToString();
    }

    public static string CombinePath(params string[] parts) => CombinePath((IReadOnlyList<string>)parts);

    /// <summary>Converts a plain path to a file URL; a URL is returned unchanged.</summary>
    public static string FixPathFileProtocol(string path) =>
        path.Contains("://", StringComparison.Ordinal) ? path : CombinePath("file://", path);

    public static int GetHResultFromErrorCode(int errorCode) => errorCode | unchecked((int)0x80070000);

    public static int GetErrorCodeFromHresult(int hresult) => hresult ^ unchecked((int)0x80070000);

    /// <summary>Whether the error was caused by a full disk.</summary>
    public static bool IsDiskFull(IOException error)
    {
        // 112 is ERROR_DISK_FULL and 39 is ERROR_HANDLE_DISK_FULL on Windows; 28 is ENOSPC on Unix.
        return GetErrorCodeFromHresult(error.HResult) is 112 or 39
            || error.HResult == 28
            || error.Message.Contains("No space left on device", StringComparison.OrdinalIgnoreCase);
    }

    private static string GetDirectoryPath(TargetDirectory targetDirectory) =>
        targetDirectory switch
        {
            TargetDirectory.DataPath => Application.DataPath,
            TargetDirectory.PersistentDataPath => Application.PersistentDataPath,
            TargetDirectory.Cache => Application.TemporaryCachePath,
            TargetDirectory.StreamingAssets => Application.StreamingAssetsPath,
            _ => throw new ArgumentOutOfRangeException(nameof(targetDirectory)),
        };

    /// <summary>Whether the file exists. An empty file in the streaming assets counts as missing.</summary>
    private static bool ExistsAt(string path, TargetDirectory targetDirectory) =>
        File.Exists(path) && (targetDirectory != TargetDirectory.StreamingAssets || new FileInfo(path).Length > 0);

    private static bool HasParent(string path)
    {
        if (!string.IsNullOrEmpty(Path.GetDirectoryName(Path.GetFullPath(path))))
            return true;
        Log.Error("Can't get parent directory of target path " + path);
        return false;
    }

    private static T? TryAccess<T>(string relativePath, TargetDirectory targetDirectory, Func<string, T> work)
    {
        try
        {
            return work(GetGlobalPathToFile(relativePath, targetDirectory));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("[FileUtility] {0}: {1}", relativePath, error.Message);
            return default;
        }
    }

    private static bool TryModify(string relativePath, TargetDirectory targetDirectory, Func<string, bool> change)
    {
        if (targetDirectory == TargetDirectory.StreamingAssets)
        {
            Log.Error("You can't modify Streaming Assets in runtime!");
            return false;
        }

        return TryAccess(relativePath, targetDirectory, change);
    }
}
