/*
 * Turns the command line into one of four actions: listing the entries, exporting them all to a
 * folder, saving a single screenshot, or showing one entry in a window. Main tries them in that
 * order, and the first that applies ends the program. Without a display, everything but the list
 * is handed to a second process on a virtual screen.
 */
using System.Diagnostics;
using System.Globalization;
using Driftrow.Engine.Desktop.Window;

namespace Driftrow.Gallery;

/// <summary>Shows any scene, screen, model or animation of the game in a window, or writes pictures of them.</summary>
internal static class Program
{
    /// <summary>
    /// Returns 2 for arguments that can't be parsed, 1 for an unknown name or logged errors, and
    /// otherwise 0. On a virtual screen, the exit code of the second process is passed on.
    /// </summary>
    private static int Main(string[] arguments)
    {
        // The default applies to threads that start later, the next line to the current one.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (GalleryOptions.Parse(arguments) is not { } options)
        {
            Console.WriteLine(GalleryOptions.Help);
            return 2;
        }

        // The second process gets the same arguments but finds the virtual display, so it passes
        // this check and does the work.
        if (!options.IsList && !Display.IsAvailable())
            return RunOnVirtualScreen(arguments);
        var entries = GalleryIndex.Discover();
        if (options.IsList)
        {
            foreach (var entry in entries)
                Console.WriteLine($"{entry.Kind, -10}{entry.Name}");
            return 0;
        }

        using var viewer = new GalleryViewer(options.Size);
        if (options.Folder != null)
        {
            var failed = ScreenshotExporter.ExportAll(viewer, entries, options.Folder, options.Seconds);
            if (failed.Count > 0)
                Console.Error.WriteLine($"Errors were logged by: {string.Join(", ", failed)}");
            // Caps the number of failures at 1: none gives 0, and seven give 1.
            return Math.Min(1, failed.Count);
        }

        if (GalleryIndex.Find(entries, options.Name!) is not { } chosen)
        {
            Console.Error.WriteLine($"Nothing here is called \"{options.Name}\". --list tells all names.");
            return 1;
        }

        if (options.ScreenshotPath != null)
            return viewer.SaveScreenshot(chosen, options.ScreenshotPath, options.Seconds) ? 0 : 1;
        viewer.Show(chosen);
        return 0;
    }

    private static int RunOnVirtualScreen(string[] arguments)
    {
        // With -a, xvfb-run picks a free display number, so that several runs can go on at once.
        // The text after -s is a single argument, which holds all options for the virtual server.
        var start = new ProcessStartInfo(
            "xvfb-run",
            ["-a", "-s", "-screen 0 2600x2200x24 -nolisten tcp -noreset", Environment.ProcessPath!]
        );
        // When run through the dotnet command, the assembly must be passed as the first argument.
        if (!Environment.ProcessPath!.EndsWith("Gallery", StringComparison.Ordinal))
            start.ArgumentList.Add(typeof(Program).Assembly.Location);
        // These must come last, because xvfb-run hands what follows the program's path to that
        // program. Adding them singly keeps a path with spaces in one piece.
        foreach (var argument in arguments)
            start.ArgumentList.Add(argument);
        using var run = Process.Start(start)!;
        run.WaitForExit();
        return run.ExitCode;
    }
}
