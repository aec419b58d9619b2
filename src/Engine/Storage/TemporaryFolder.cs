using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Driftrow.Engine.Storage;

/// <summary>
/// Per-process temporary folders. Each process removes the folders of ended processes, since test runners exit without a chance to clean
/// up.
/// </summary>
public static class TemporaryFolder
{
    private static readonly Lazy<string> processFolder = new(static () => Claim(PrivateFolder.PathInUserData("Driftrow-temporary")));
    private static int count;

    /// <summary>Removes the folders of ended processes, without following a link, and returns the path for this process.</summary>
    /// <param name="parent">Holds a folder for each process. Not in the system's temp folder, where other users can write.</param>
    public static string Claim(string parent)
    {
        if (!TryCreate(parent))
            return Directory.CreateTempSubdirectory("driftrow-").FullName;
        foreach (var folder in Directory.GetDirectories(parent))
        {
            if (int.TryParse(Path.GetFileName(folder), out var process) && !IsRunning(process))
                Remove(folder);
        }

        return Path.Combine(parent, Environment.ProcessId.ToString());
    }

    internal static string Next() => Path.Combine(processFolder.Value, Interlocked.Increment(ref count).ToString());

    private static bool TryCreate(string parent)
    {
        try
        {
            if (new DirectoryInfo(parent).LinkTarget != null)
                return false;
            PrivateFolder.Create(parent);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool IsRunning(int process)
    {
        try
        {
            using var found = Process.GetProcessById(process);
            return process != Environment.ProcessId;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    private static void Remove(string folder)
    {
        try
        {
            // For a symbolic link, this removes only the link.
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another process may be removing it at the same time.
        }
    }
}
