/*
 * Checks the arguments, then regenerates the files of each game in SisterGame.All, followed by the
 * shared pages and the store list. Artwork and Pages supply the content, a single FilmRecorder
 * renders the films, and the Write overloads put everything below the assets folder, replacing
 * existing files.
 */
using System.Globalization;
using Driftrow.Engine.Desktop.Window;

namespace Driftrow.PromoMaker;

/// <summary>Generates the videos, icons, banners and pages of the publisher's other games, and the store's list of them.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // The order matters: the folder is tested only once the pattern has found an argument.
        if (arguments is not [var assets, ..] || !Directory.Exists(assets) || !Display.IsAvailable())
        {
            Console.Error.WriteLine(
                "Usage: PromoMaker ASSETS-FOLDER [GAME...]\n"
                    + "If games are named, only their videos are rendered. Needs a display or xvfb-run."
            );
            return 2;
        }

        var creatives = Path.Combine(assets, "Backend", "Creatives");
        using var recorder = new FilmRecorder();
        foreach (var game in SisterGame.All)
        {
            var folder = Path.Combine(creatives, "games", game.Id);
            Write(folder, "icon.gif", Artwork.AnimatedIcon(game));
            Write(folder, "banner.png", Artwork.Banner(game));
            Write(folder, "page.html", Pages.Game(game));
            Write(Path.Combine(assets, "StandIns", "store"), $"{game.BundleId}.png", Artwork.Icon(game));
            // With only the folder given, films are rendered for all games. Otherwise the match
            // with Id is case-sensitive: kelpkettle selects a film, Kelpkettle selects none. The
            // other files are rewritten either way.
            if (arguments.Length == 1 || arguments.Contains(game.Id))
                Write(folder, "film.webp", recorder.Record(game));
        }

        Write(Path.Combine(creatives, "pages"), "split.html", Pages.Split());
        Write(Path.Combine(creatives, "pages"), "more-games.html", Pages.MoreGames());
        Write(Path.Combine(creatives, "templates"), "banner-container.html", Pages.BannerContainer());
        Write(Path.Combine(assets, "StandIns"), "store.json", Pages.StoreCatalog());
        return 0;
    }

    private static void Write(string folder, string name, string text) =>
        Write(folder, name, System.Text.Encoding.UTF8.GetBytes(text + "\n"));

    /// <summary>
    /// Creates missing folders first. The printed size is rounded down, so 1023 bytes show as 0 KB.
    /// </summary>
    private static void Write(string folder, string name, byte[] content)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, name);
        File.WriteAllBytes(path, content);
        Console.WriteLine($"{content.Length / 1024, 5} KB  {path}");
    }
}
