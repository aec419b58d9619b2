/*
 * Goes through the gallery entries kind by kind, has the viewer save a picture of each, and then
 * combines the pictures of that kind into a grid with titles. The sheets are made from the saved
 * files rather than from memory, so a kind's screenshots must be on disk before its sheet is
 * drawn. Entries that logged errors are collected along the way and returned, without stopping the
 * export.
 */
using System.IO;
using SkiaSharp;

namespace Driftrow.Gallery;

/// <summary>Saves a screenshot of every gallery entry, and a contact sheet for each kind of entry.</summary>
internal static class ScreenshotExporter
{
    private const int Columns = 8;
    private const int CellWidth = 240;
    private const int TitleHeight = 30;

    /// <summary>Writes all files and returns the names of the entries that logged errors.</summary>
    public static List<string> ExportAll(GalleryViewer viewer, List<GalleryEntry> entries, string folder, double seconds)
    {
        var failed = new List<string>();
        Directory.CreateDirectory(folder);
        foreach (var kind in entries.GroupBy(e => e.Kind))
        {
            var pictures = new List<(string Name, string Path)>();
            foreach (var entry in kind)
            {
                // The colon is added because not every system counts it as invalid in file names.
                // For example, "Boat:Idle" becomes "Boat-Idle.png".
                var path = Path.Combine(
                    folder,
                    string.Join('-', entry.Name.Split(Path.GetInvalidFileNameChars().Append(':').ToArray())) + ".png"
                );
                if (!viewer.SaveScreenshot(entry, path, seconds))
                    failed.Add(entry.Name);
                // An entry that logged errors still gets its place on the sheet.
                pictures.Add((entry.Name, path));
            }

            WriteContactSheet(Path.Combine(folder, $"all {kind.Key}s.png".ToLowerInvariant()), pictures);
        }

        return failed;
    }

    /// <summary>
    /// Needs at least one picture, which holds because GroupBy yields no empty groups.
    /// </summary>
    private static void WriteContactSheet(string path, List<(string Name, string Path)> pictures)
    {
        using var first = SKBitmap.Decode(pictures[0].Path);
        // The first picture sets the proportions for the whole sheet: 1200 x 900 gives 240 * 900 /
        // 1200 + 30 = 210. Multiplying first matters, since 240 / 1200 would be 0 in whole
        // numbers.
        var cellHeight = (CellWidth * first.Height / first.Width) + TitleHeight;
        // Rounds up, so that a partly filled row counts: 16 pictures need 23 / 8 = 2 rows, and 17
        // need 24 / 8 = 3.
        var rows = (pictures.Count + Columns - 1) / Columns;
        // With fewer pictures than columns the sheet gets narrower: three make it 720 wide.
        using var surface = SKSurface.Create(new SKImageInfo(Math.Min(Columns, pictures.Count) * CellWidth, rows * cellHeight));
        surface.Canvas.Clear(SKColors.White);
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "assets", "fonts", "Fredoka-Medium.ttf"));
        using var font = new SKFont(face, 18);
        using var textPaint = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (var i = 0; i < pictures.Count; i++)
        {
            // Fills the rows from left to right: the picture with index 10 goes to column 2 of row
            // 1, at x = 480.
            var (x, y) = (i % Columns * CellWidth, i / Columns * cellHeight);
            using var picture = SKImage.FromEncodedData(pictures[i].Path);
            surface.Canvas.DrawImage(
                picture,
                new SKRect(x + 2, y + TitleHeight, x + CellWidth - 2, y + cellHeight),
                new SKSamplingOptions(SKCubicResampler.Mitchell)
            );
            // The y given here is the text's baseline, so 22 keeps the name within the title strip
            // of 30 above the picture.
            surface.Canvas.DrawText(pictures[i].Name, x + 4, y + 22, SKTextAlign.Left, font, textPaint);
        }

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
        Console.WriteLine(path);
    }
}
