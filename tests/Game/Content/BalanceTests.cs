/*
 * Runs a forecast over the game's own tables and holds the minutes at which content first appears
 * against fixed limits. Play simulates one raft and returns those minutes by name, with the
 * forecast for further questions. One test looks at the pace of the first raft, the other compares
 * three rafts.
 */
using Driftrow.Balance;
using Driftrow.Content.Tables;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Content;

/// <summary>Checks the game's pacing with a simulated player who never idles; a new player takes more than twice as long.</summary>
public sealed class BalanceTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly WorldTables tables = WorldTables.Load();

    public void Dispose() => app.Dispose();

    /// <summary>Minutes until each kind of content is there for the first time.</summary>
    private Dictionary<string, double> Play(int raft, out Forecast forecast)
    {
        var reached = new Dictionary<string, double>();
        forecast = new Forecast(tables, tables.Rafts[raft]);
        // TryAdd keeps the first time a name appears and ignores later tiles with the same
        // content.
        foreach (var (tile, _) in forecast.Simulate())
            reached.TryAdd(tile.Holds, forecast.Time / 60);
        return reached;
    }

    [Fact]
    public void Something_new_comes_at_a_good_pace()
    {
        var reached = Play(0, out var forecast);
        // Names that parse as a resource type are resources, the rest are buildings. The indexes
        // below count on the order in which Play added them.
        var resources = reached.Where(static r => Enum.TryParse<ResourceManager.Type>(r.Key, out _)).Select(static r => r.Value).ToList();

        Assert.InRange(resources[0], 0, 2);
        Assert.InRange(reached["Harbour Barn"], 0, 6);
        Assert.InRange(reached["Bait Hut"], 0, 12);
        Assert.InRange(forecast.LongestWait, 0, 120);
        Assert.Equal(24, resources.Count);
        Assert.InRange(resources[11], 45, 180);
        Assert.InRange(resources[23], 150, 300);
    }

    [Fact]
    public void A_new_start_is_worth_it()
    {
        var first = Play(0, out _)["PEARL"];
        var second = Play(1, out _)["PEARL"];
        var third = Play(2, out _)["PEARL"];
        // If the first raft took 100 minutes to PEARL, the second may take 15 to 60 and the third
        // 8 to 40, but no longer than the second.
        Assert.InRange(second, first * 0.15, first * 0.6);
        Assert.InRange(third, first * 0.08, Math.Min(second, first * 0.4));
    }
}
