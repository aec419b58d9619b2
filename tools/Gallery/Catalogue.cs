/*
 * Photographs a collection of exhibits into a folder and tiles the pictures into one contact sheet
 * per kind. Write asks the Studio for a PNG of each exhibit and remembers its name and path.
 * WriteSheet then reads those files back from disk, so a kind's pictures must all be saved before
 * its sheet is drawn.
 */
using System.IO;
using SkiaSharp;

namespace Driftrow.Gallery;

/// <summary>Saves a screenshot of every gallery entry, and a contact sheet for each kind of entry.</summary>
internal static class Catalogue
{
    private const int Columns = 8;
    private const int CellWidth = 240;
    private const int TitleHeight = 30;

    /// <summary>Writes all files and returns the names of the entries that logged errors.</summary>
    public static List<string> Write(Studio studio, List<Exhibit> collection, string folder, double seconds)
    {
        var troubled = new List<string>();
        Directory.CreateDirectory(folder);
        foreach (var kind in collection.GroupBy(e => e.Kind))
        {
            var pictures = new List<(string Name, string Path)>();
            foreach (var exhibit in kind)
            {
                // Turns an entry name into a file name. The colon is added because not every
                // platform lists it as invalid: "Sailor:Walk" becomes "Sailor-Walk.png".
                var path = Path.Combine(
                    folder,
                    string.Join('-', exhibit.Name.Split(Path.GetInvalidFileNameChars().Append(':').ToArray())) + ".png"
                );
                // A troubled exhibit still joins the sheet below, so its picture file is expected
                // to exist.
                if (!studio.Photograph(exhibit, path, seconds))
                    troubled.Add(exhibit.Name);
                pictures.Add((exhibit.Name, path));
            }

            WriteSheet(Path.Combine(folder, $"all {kind.Key}s.png".ToLowerInvariant()), pictures);
        }

        return troubled;
    }

    /// <summary>
    /// Needs at least one picture, which grouping guarantees, since a group is never empty.
    /// </summary>
    private static void WriteSheet(string path, List<(string Name, string Path)> pictures)
    {
        using var first = SKBitmap.Decode(pictures[0].Path);
        // The first picture sets the cell height for the whole sheet, and the others are stretched
        // to fit. At 540 by 960 that is 240 * 960 / 540 = 426, plus 30 for the title.
        var cellHeight = (CellWidth * first.Height / first.Width) + TitleHeight;
        // Rounds up, so 9 pictures take (9 + 7) / 8 = 2 rows.
        var rows = (pictures.Count + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Math.Min(Columns, pictures.Count) * CellWidth, rows * cellHeight));
        surface.Canvas.Clear(SKColors.White);
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "assets", "fonts", "Fredoka-Medium.ttf"));
        using var font = new SKFont(face, 18);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (var i = 0; i < pictures.Count; i++)
        {
            // Fills row by row: picture 9 lands in column 1 of row 1.
            var (x, y) = (i % Columns * CellWidth, i / Columns * cellHeight);
            using var picture = SKImage.FromEncodedData(pictures[i].Path);
            surface.Canvas.DrawImage(
                picture,
                new SKRect(x + 2, y + TitleHeight, x + CellWidth - 2, y + cellHeight),
                new SKSamplingOptions(SKCubicResampler.Mitchell)
            );
            surface.Canvas.DrawText(pictures[i].Name, x + 4, y + 22, SKTextAlign.Left, font, ink);
        }

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
        Console.WriteLine(path);
    }
}
