using System.IO;
using Driftrow.Engine.Video;
using Norvella.Assets;

namespace Norvella.CrossPromo;

/// <summary>The downloaded page and creative of an ad that a web view shows.</summary>
internal static class CachedAdFiles
{
    /// <summary>
    /// Whether a downloaded page is the publisher's. A network with a login page answers every request with that page, and a web view would
    /// show it like an ad.
    /// </summary>
    /// <param name="path">The local file.</param>
    /// <param name="marks">Texts of which a page of the publisher has at least one: its placeholder, a game's link, or the id of a promoted game.</param>
    public static bool IsAdPage(string path, IEnumerable<string?> marks) =>
        TryRead(() =>
        {
            var text = File.ReadAllText(path);
            return marks.Any(mark => !string.IsNullOrEmpty(mark) && text.Contains(mark, StringComparison.Ordinal));
        });

    /// <summary>Whether a downloaded creative is a picture or video. Only its header is read.</summary>
    public static bool IsCreative(string path) =>
        TryRead(() =>
        {
            using var file = VideoFile.Open(path);
            return true;
        });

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

    private static bool CanDecode(string path) =>
        TryRead(() =>
        {
            using var file = VideoFile.Open(path);
            file.Decode(frame: 0, new uint[1], width: 1, height: 1);
            return true;
        });

    private static bool TryRead(Func<bool> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
