/*
 * Prints one Markdown table per raft, showing when the simulated player first reaches each hut or
 * producer. Main pins the invariant culture, loads the tables inside a headless app and gives each
 * raft its own Forecast. It walks the purchases that Simulate yields, filters them with
 * IsHutOrProducer and reads the time, income and helper count from the forecast inside the loop.
 */
using System.Globalization;
using Driftrow.Content.Tables;
using Driftrow.Engine.Headless;

namespace Driftrow.Balance;

/// <summary>Prints a table for each raft with the estimated time at which each hut and producer is reached.</summary>
internal static class Program
{
    private static void Main()
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        using var app = new HeadlessApp();
        var tables = WorldTables.Load();
        foreach (var raft in tables.Rafts)
        {
            Console.WriteLine($"\n## {raft.Name}\n\n| after | tile | what | price | coins a second | helpers |\n|--:|--:|---|--:|--:|--:|");
            var forecast = new Forecast(tables, raft);
            var seen = new HashSet<string>();
            foreach (var (tile, price) in forecast.Simulate())
            {
                // The order of the two tests matters: a name enters the set only once it has
                // passed as a hut or producer, and later purchases of it print no row.
                if (!IsHutOrProducer(tile.Holds, tables) || !seen.Add(tile.Holds))
                    continue;
                var after = TimeSpan.FromSeconds(forecast.Time).ToString(@"h\:mm\:ss", CultureInfo.InvariantCulture);
                Console.WriteLine(
                    $"| {after} | {tile.Tile} | {tile.Holds} | {Currency.Format(price)} | "
                        + $"{Currency.Format(forecast.Income)} | {forecast.HelperCount} |"
                );
            }
        }
    }

    /// <summary>Whether a tile holds a hut or a producer.</summary>
    private static bool IsHutOrProducer(string content, WorldTables tables) =>
        Enum.TryParse<ResourceManager.Type>(content, out _)
        || tables.Huts.Any(hut => hut.Hut == content)
        || tables.Recipes.Any(recipe => recipe.Hut == content);
}
