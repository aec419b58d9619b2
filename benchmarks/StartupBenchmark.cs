using System.Diagnostics;
using System.Globalization;
using System.IO;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;

namespace Driftrow.Benchmarks;

/// <summary>Starts the real program repeatedly with the six-hour saved game and prints the seconds until the player can walk.</summary>
internal static class StartupBenchmark
{
    /// <summary>The assembly that ./play builds and starts.</summary>
    private const string ProgramPath = "out/program/Release/Driftrow.dll";

    private const int Runs = 10;
    private const double LimitSeconds = 2.5;

    public static void Print()
    {
        if (!Display.IsAvailable())
        {
            Console.WriteLine("There is no display here. Run it under xvfb-run.");
            return;
        }

        if (!File.Exists(ProgramPath))
        {
            Console.WriteLine("Run ./play once first, and run this from the repository's root.");
            return;
        }

        var data = Folders.Temporary().UserData;
        SavedGame.Load(SavedGame.SixHours).CopyTo(new PreferenceFile(new Folders(Path.Combine(data, "Driftrow")).UserData));
        // Warm-up: the first start creates files that later starts reuse.
        Measure(data);
        var times = Enumerable.Range(0, Runs).Select(_ => Measure(data)).Order().ToArray();
        var median = (times[(Runs / 2) - 1] + times[Runs / 2]) / 2;
        Console.WriteLine(
            $"start      {median:F2} s ({(median <= LimitSeconds ? "within" : "OVER")} {LimitSeconds}), "
                + $"from {times[0]:F2} to {times[^1]:F2}"
        );
    }

    private static double Measure(string data)
    {
        var start = new ProcessStartInfo("dotnet", [ProgramPath, "--ready"]) { RedirectStandardOutput = true };
        // On systems that honour XDG_DATA_HOME, this keeps the user's own saved game untouched.
        start.Environment["XDG_DATA_HOME"] = data;
        using var run = Process.Start(start)!;
        var lines = run.StandardOutput.ReadToEnd().Split('\n');
        run.WaitForExit();
        return double.Parse(
            lines.Single(static line => line.StartsWith("ready ", StringComparison.Ordinal))[6..],
            CultureInfo.InvariantCulture
        );
    }
}
