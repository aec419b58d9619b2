/*
 * Turns the command line into an immutable options record, or null when the arguments fit no
 * accepted form. Parse first removes the size option, then reads the optional seconds, and last
 * matches what remains against the four forms in the help text. The properties have private
 * initializers, so outside code gets its values through Parse.
 */
using System.Globalization;

namespace Driftrow.Gallery;

/// <summary>The gallery's command-line options.</summary>
internal sealed record GalleryOptions
{
    public const string Help = """
        gallery --list                      tells the names of everything that can be shown
        gallery NAME                        opens it in a window; Escape closes it
        gallery NAME FILE.png [SECONDS]     writes a picture of it, taken so many seconds after it began
        gallery --all FOLDER [SECONDS]      writes pictures of everything, and sheets that show them side by side
        --size WIDTHxHEIGHT                 measures the window; 540x960 when left out

        An animal takes the name of an animation behind a colon, as in "Sailor:Walk".
        """;

    public string? Name { get; private init; }

    public string? ScreenshotPath { get; private init; }

    public string? Folder { get; private init; }

    public bool IsList { get; private init; }

    /// <summary>
    /// Applies when no duration is given, matching the starting value in Parse.
    /// </summary>
    public double Seconds { get; private init; } = 1;

    public (int Width, int Height) Size { get; private init; } = (540, 960);

    /// <summary>Parses the arguments; returns null if they are invalid.</summary>
    public static GalleryOptions? Parse(string[] arguments)
    {
        var size = (540, 960);
        var rest = arguments.ToList();
        // The size pair is cut out first, so it may stand anywhere and the patterns below see only
        // the positional arguments.
        var sizeAt = rest.IndexOf("--size");
        if (sizeAt >= 0)
        {
            // A missing value gives an empty array, which the length test then rejects.
            var sides = sizeAt + 1 < rest.Count ? rest[sizeAt + 1].Split('x') : [];
            if (sides.Length != 2 || !int.TryParse(sides[0], out var width) || !int.TryParse(sides[1], out var height))
                return null;
            size = (width, height);
            rest.RemoveRange(sizeAt, 2);
        }

        double seconds = 1;
        // Only the picture and folder forms have a third argument, and it must be a number. "--all
        // out 2.5" gives 2.5 seconds, while "--all out soon" returns null.
        if (rest.Count == 3 && !double.TryParse(rest[2], CultureInfo.InvariantCulture, out seconds))
            return null;
        // Names may not start with a dash, so a mistyped option or a bare "--all" falls through to
        // null instead of being looked up as an entry.
        return rest switch
        {
            ["--list"] => new GalleryOptions { IsList = true },
            ["--all", var folder, ..] when rest.Count <= 3 => new GalleryOptions
            {
                Folder = folder,
                Seconds = seconds,
                Size = size,
            },
            [var name] when !name.StartsWith('-') => new GalleryOptions { Name = name, Size = size },
            [var name, var screenshotPath, ..] when !name.StartsWith('-') && rest.Count <= 3 => new GalleryOptions
            {
                Name = name,
                ScreenshotPath = screenshotPath,
                Seconds = seconds,
                Size = size,
            },
            _ => null,
        };
    }
}
