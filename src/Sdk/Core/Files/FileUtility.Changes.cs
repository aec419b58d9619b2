using System.IO;

namespace Norvella.Utility;

public static partial class FileUtility
{
    public static bool CreateDirectory(string relativePath, TargetDirectory targetDirectory) =>
        Change(relativePath, targetDirectory, path => Directory.CreateDirectory(path).Exists);

    public static bool DeleteFile(string relativeFilePath, TargetDirectory targetDirectory) =>
        Change(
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
        Change(
            relativePath,
            targetDirectory,
            path =>
            {
                if (Directory.Exists(path))
                    Directory.Delete(path, recursive: true);
                return true;
            }
        );

    /// <summary>Moves a file, unless there is none or its new place is taken.</summary>
    /// <returns>Whether it has been moved.</returns>
    public static bool MoveFile(string oldRelativePath, string newRelativePath, TargetDirectory targetDirectory) =>
        Change(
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

    /// <summary>Joins parts with "/", where they don't bring one themselves.</summary>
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

    /// <summary>Makes an address of a plain path.</summary>
    public static string FixPathFileProtocol(string path) =>
        path.Contains("://", StringComparison.Ordinal) ? path : CombinePath("file://", path);

    public static int GetHResultFromErrorCode(int errorCode) => errorCode | unchecked((int)0x80070000);

    public static int GetErrorCodeFromHresult(int hresult) => hresult ^ unchecked((int)0x80070000);

    /// <summary>Whether a file could not be written for want of room.</summary>
    public static bool IsDiskFull(IOException error)
    {
        // 112 and 39 are a full disk and a full handle on Windows, 28 is a full device elsewhere.
        return GetErrorCodeFromHresult(error.HResult) is 112 or 39
            || error.HResult == 28
            || error.Message.Contains("No space left on device", StringComparison.OrdinalIgnoreCase);
    }

    private static bool Change(string relativePath, TargetDirectory targetDirectory, Func<string, bool> change)
    {
        if (targetDirectory == TargetDirectory.StreamingAssets)
        {
            Log.Error("You can't modify Streaming Assets in runtime!");
            return false;
        }

        return Try(relativePath, targetDirectory, change);
    }
}
