using System.IO;
using Driftrow.Engine.Video;
using Norvella.Assets;

namespace Norvella.CrossPromo;

/// <summary>The downloaded page and creative of an ad that a web view shows.</summary>
internal static class CachedAdFiles
{
    /// <summary>
    /// Deletes the file that made a show fail, so that the next start downloads it again: the creative if it can't be decoded, otherwise
    /// the page. The other file is kept, because other ads may share it.
    /// </summary>
    public static void DeleteDamaged(string? pagePath, string? creativePath)
    {
        var damaged = string.IsNullOrEmpty(creativePath) || CanDecode(creativePath) ? pagePath : creativePath;
        if (!string.IsNullOrEmpty(damaged))
            Cache.DeleteDamagedFile(damaged);
    }

    private static bool CanDecode(string path)
    {
        try
        {
            using var file = VideoFile.Open(path);
            file.Decode(frame: 0, new uint[1], width: 1, height: 1);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
