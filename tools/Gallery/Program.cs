using System.Diagnostics;
using System.Globalization;
using Driftrow.Engine.Desktop.Window;

namespace Driftrow.Gallery;

/// <summary>Shows any scene, screen, model or animation of the game in a window, or writes pictures of them.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (GalleryOptions.Read(arguments) is not { } options)
        {
            Console.WriteLine(GalleryOptions.Help);
            return 2;
        }

        if (!options.IsList && !Display.IsAvailable())
            return RunOnVirtualScreen(arguments);
        var collection = Collection.Gather();
        if (options.IsList)
        {
            foreach (var exhibit in collection)
                Console.WriteLine($"{exhibit.Kind, -10}{exhibit.Name}");
            return 0;
        }

        using var studio = new Studio(options.Size);
        if (options.Folder != null)
        {
            var troubled = Catalogue.Write(studio, collection, options.Folder, options.Seconds);
            if (troubled.Count > 0)
                Console.Error.WriteLine($"Errors were logged by: {string.Join(", ", troubled)}");
            return Math.Min(1, troubled.Count);
        }

        if (Collection.Find(collection, options.Name!) is not { } chosen)
        {
            Console.Error.WriteLine($"Nothing here is called \"{options.Name}\". --list tells all names.");
            return 1;
        }

        if (options.Picture != null)
            return studio.Photograph(chosen, options.Picture, options.Seconds) ? 0 : 1;
        studio.Show(chosen);
        return 0;
    }

    private static int RunOnVirtualScreen(string[] arguments)
    {
        var start = new ProcessStartInfo("xvfb-run", ["-a", "-s", "-screen 0 2600x2200x24 -nolisten tcp", Environment.ProcessPath!]);
        // When run through the dotnet command, the assembly must be passed as the first argument.
        if (!Environment.ProcessPath!.EndsWith("Gallery", StringComparison.Ordinal))
            start.ArgumentList.Add(typeof(Program).Assembly.Location);
        foreach (var argument in arguments)
            start.ArgumentList.Add(argument);
        using var run = Process.Start(start)!;
        run.WaitForExit();
        return run.ExitCode;
    }
}
