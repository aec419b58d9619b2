using System.IO;

namespace Driftrow;

/// <summary>Keeps a second copy of the program from using the player's folder. The system frees it when the process ends.</summary>
internal static class SingleInstanceLock
{
    /// <summary>Returns the lock to hold; null in a folder that can't be written, where no copy can harm another.</summary>
    /// <exception cref="IOException">Another copy holds it.</exception>
    public static FileStream? Take(string folder)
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
