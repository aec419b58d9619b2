using System.IO;

namespace Driftrow;

/// <summary>Stops a second instance from using the player's data folder. The OS releases the lock when the process ends.</summary>
internal static class SingleInstanceLock
{
    /// <summary>Acquires the lock. Returns null for a read-only folder, where instances can't overwrite each other's data.</summary>
    /// <exception cref="IOException">Another instance holds the lock.</exception>
    public static FileStream? Acquire(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException error) when (File.Exists(path))
        {
            throw new IOException("It is running already, and two at once would overwrite each other's progress.", error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
