/*
 * Picks a command by matching the shape of the argument list and passes it on: to the scripted
 * player, to the seed runner for random play, or to the saved games. Play runs one session from a
 * save and reports through its exit code whether errors were logged. MakeSaves carries a single
 * game on through several restarts and writes a save at each stage. Arguments that match no
 * command print the help and return 2.
 */
using System.Globalization;
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Playtest.Restless;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest;

/// <summary>Runs automated players on the real game, without a window.</summary>
internal static class Program
{
    private const string Help = """
        play HOURS [SAVE]          runs the scripted player and prints the time of each milestone
        pace [TILES]               the same on all rafts, leaving each when it is complete or has TILES tiles (at least 60)
        saves FOLDER               regenerates the saved games with the scripted player (they belong in tools/Playtest/saves)
        hunt FIRST LAST [JOBS]     runs the restless (random) player for 15 game minutes per seed
        trace SEED                 the same for one seed, printing every action
        install SAVE FOLDER        installs a saved game (empty, 10min, 1h, 6h) where XDG_DATA_HOME=FOLDER ./play finds it
        """;

    private static int Main(string[] arguments)
    {
        // Numbers in the arguments must read alike on every system. Under a German culture, "0.5"
        // hours would be parsed as 5.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        switch (arguments)
        {
            // The slice may be empty, in which case the game starts from the empty save.
            case ["play", var hours, .. var save]:
                return Play(double.Parse(hours), save.FirstOrDefault(SavedGame.Empty));
            // Only exactly one extra argument sets a tile limit; with none, the limit stays null.
            // The run covers at most 24 game hours.
            case ["pace", .. var tiles]:
                return Play(24, SavedGame.Empty, tiles is [var count] ? int.Parse(count) : null);
            case ["saves", var folder]:
                return MakeSaves(folder);
            case ["hunt", var first, var last]:
                return SeedRunner.Run(int.Parse(first), int.Parse(last)) ? 0 : 1;
            case ["hunt", var first, var last, var jobs]:
                return SeedRunner.RunInParallel(int.Parse(first), int.Parse(last), int.Parse(jobs)) ? 0 : 1;
            // The same seed as first and last makes a range of one.
            case ["trace", var seed]:
                return SeedRunner.Run(int.Parse(seed), int.Parse(seed), printActions: true) ? 0 : 1;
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
        // Attached before the save is loaded, so that errors while loading and starting count as
        // well.
        LogDispatcher.ErrorInAnyHost += (_, _) => errors++;
        using var app = SavedGame.Load(save).Open().StartGame();
        // The player takes seconds: half an hour is passed as 1800.
        new ScriptedPlayer(app, Console.WriteLine) { TilesPerRaft = tilesPerRaft }.Play(hours * 3600);
        return Math.Min(1, errors);
    }

    /// <summary>
    /// The stages build on each other, so the save for one hour continues the game of the
    /// ten-minute save.
    /// </summary>
    private static int MakeSaves(string folder)
    {
        var app = new HeadlessApp();
        var played = 0.0;
        // The minutes must ascend, because only the difference from the previous stage is played.
        foreach (var (name, minutes) in new[] { (SavedGame.TenMinutes, 10), (SavedGame.OneHour, 60), (SavedGame.SixHours, 360) })
        {
            // Plays what is still missing, in seconds: 600 at first, then 3600 - 600 = 3000, then
            // 21600 - 3600 = 18000.
            new ScriptedPlayer(app.StartGame(), Console.WriteLine).Play((minutes * 60) - played);
            played = minutes * 60;
            // Some values are stored only at quit.
            app = app.Restart();
            // Read from the restarted app, whose preferences the cast requires to be held in
            // memory.
            SavedGame
                .FromPreferences((MemoryPreferences)app.Host.Platform.Preferences, app.Time.Now)
                .Write(Path.Combine(folder, $"{name}.json"));
        }

        return 0;
    }
}
