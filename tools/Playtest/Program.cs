using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Playtest.Restless;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest;

/// <summary>Lets scripted players loose on the real game, without a window.</summary>
internal static class Program
{
    private const string Help = """
        play HOURS [SAVE]          the sensible player plays, and tells when each milestone came
        pace [TILES]               the same on all rafts, leaving each when it is finished or has so many tiles (60 at least)
        saves FOLDER               the sensible player makes the saved games anew (they belong into tools/Playtest/saves)
        hunt FIRST LAST [JOBS]     the restless player plays a quarter of an hour for each of these seeds
        trace SEED                 the same for one seed, printing every action
        install SAVE FOLDER        puts a saved game (empty, 10min, 1h, 6h) where XDG_DATA_HOME=FOLDER ./play finds it
        """;

    private static int Main(string[] arguments)
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        switch (arguments)
        {
            case ["play", var hours, .. var save]: return Play(double.Parse(hours), save.FirstOrDefault(SavedGame.Empty));
            case ["pace", .. var tiles]: return Play(24, SavedGame.Empty, tiles is [var count] ? int.Parse(count) : null);
            case ["saves", var folder]: return MakeSaves(folder);
            case ["hunt", var first, var last]: return Hunt(int.Parse(first), int.Parse(last));
            case ["hunt", var first, var last, var jobs]: return HuntInParallel(int.Parse(first), int.Parse(last), int.Parse(jobs));
            case ["trace", var seed]: return Hunt(int.Parse(seed), int.Parse(seed), Console.WriteLine);
            case ["install", var save, var folder]:
                SavedGame.Load(save).CopyTo(new PreferenceFile(new Folders(Path.Combine(folder, "Driftrow")).UserData));
                return 0;
            default:
                Console.WriteLine(Help);
                return 2;
        }
    }

    private static int Play(double hours, string save, int? tilesPerRaft = null)
    {
        var errors = 0;
        LogDispatcher.ErrorInAnyHost += (_, _) => errors++;
        using var app = SavedGame.Load(save).Open().StartGame();
        new Newcomer(app, Console.WriteLine) { TilesPerRaft = tilesPerRaft }.Play(hours * 3600);
        return Math.Min(1, errors);
    }

    private static int MakeSaves(string folder)
    {
        var app = new HeadlessApp();
        var played = 0.0;
        foreach (var (name, minutes) in new[] { (SavedGame.TenMinutes, 10), (SavedGame.OneHour, 60), (SavedGame.SixHours, 360) })
        {
            new Newcomer(app.StartGame(), Console.WriteLine).Play((minutes * 60) - played);
            played = minutes * 60;
            // Some values are stored only at quit.
            app = app.Restart();
            SavedGame.Of((MemoryPreferences)app.Host.Platform.Preferences, app.Time.Now).Write(Path.Combine(folder, $"{name}.json"));
        }

        return 0;
    }

    private static int Hunt(int first, int last, Action<string>? trace = null)
    {
        var faults = 0;
        for (var seed = first; seed <= last; seed++)
        {
            var run = new RestlessRun(seed);
            var fault = RestlessPlayer.Play(run, trace);
            Console.WriteLine(fault == null ? $"{run}: no fault" : $"FAULT {fault}");
            if (fault != null) faults++;
        }

        return Math.Min(1, faults);
    }

    /// <summary>A process holds one running app, so each seed gets a process of its own.</summary>
    private static int HuntInParallel(int first, int last, int jobs)
    {
        var seeds = Partitioner.Create(Enumerable.Range(first, last - first + 1), EnumerablePartitionerOptions.NoBuffering);
        var faults = seeds.AsParallel().WithDegreeOfParallelism(jobs).Count(static seed =>
        {
            using var job = Process.Start(new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, "hunt", $"{seed}", $"{seed}"]) { RedirectStandardOutput = true })!;
            Console.Write(job.StandardOutput.ReadToEnd());
            job.WaitForExit();
            return job.ExitCode != 0;
        });
        Console.WriteLine($"{last - first + 1} quarter hours, {faults} with a fault");
        return Math.Min(1, faults);
    }
}
