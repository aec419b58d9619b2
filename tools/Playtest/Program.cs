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
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        switch (arguments)
        {
            case ["play", var hours, .. var save]:
                return Play(double.Parse(hours), save.FirstOrDefault(SavedGame.Empty));
            case ["pace", .. var tiles]:
                return Play(24, SavedGame.Empty, tiles is [var count] ? int.Parse(count) : null);
            case ["saves", var folder]:
                return MakeSaves(folder);
            case ["hunt", var first, var last]:
                return Hunt.Run(int.Parse(first), int.Parse(last)) ? 0 : 1;
            case ["hunt", var first, var last, var jobs]:
                return Hunt.RunInParallel(int.Parse(first), int.Parse(last), int.Parse(jobs)) ? 0 : 1;
            case ["trace", var seed]:
                return Hunt.Run(int.Parse(seed), int.Parse(seed), traces: true) ? 0 : 1;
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
}
