using System.Diagnostics;
using System.IO;
using System.Threading;

namespace Driftrow.Engine.Storage;

/// <summary>
/// Paths for folders that nobody needs after this process. Each process removes those of ended ones, as test runners end
/// without a chance to clean up.
/// </summary>
internal static class TemporaryFolder
{
    private static readonly string All = Path.Combine(Path.GetTempPath(), "driftrow-temporary");
    private static readonly string Own = Path.Combine(All, Environment.ProcessId.ToString());
    private static int count;

    static TemporaryFolder()
    {
        if (!Directory.Exists(All)) return;
        foreach (var folder in Directory.GetDirectories(All))
        {
            if (int.TryParse(Path.GetFileName(folder), out var process) && !IsRunning(process)) Remove(folder);
        }
    }

    public static string Next() => Path.Combine(Own, Interlocked.Increment(ref count).ToString());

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
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another process removes it too.
        }
    }
}
