using System.IO;

namespace Norvella.Utility;

public static partial class FileUtility
{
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
        var path = new System.Text.StringBuilder();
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
