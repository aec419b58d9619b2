using Driftrow.Content.Tables;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;

namespace Driftrow.Tests.Content;

public sealed class WorldTablesTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>Without the way between some tiles the player would never reach the end.</summary>
    [Fact]
    public void Every_tile_can_be_reached_in_the_order_of_unlocking()
    {
        var tables = WorldTables.Load();
        foreach (var raft in tables.Rafts)
        {
            var tiles = tables.TilesOf(raft);
            var owned = tiles.Where(static t => t.Order == 0).Select(static t => (t.Column, t.Row)).ToHashSet();
            foreach (var tile in tiles.Where(static t => t.Order > 0).OrderBy(static t => t.Order))
            {
                var (x, z) = (tile.Column, tile.Row);
                Assert.True(owned.Overlaps([(x - 1, z), (x + 1, z), (x, z - 1), (x, z + 1)]), $"{raft.Raft}: tile {tile.Tile} has no neighbour yet");
                owned.Add((x, z));
            }
        }
    }

    [Theory]
    [InlineData("resources", "WOOD,Wood,1", "WOOOD,Wood,1", "resources.csv:3: \"WOOOD\" is no Type")]
    [InlineData("resources", "FISH,Fish", "WOOD,Fish", "resources.csv:4: \"WOOD\" is there twice")]
    [InlineData("resources", "seconds", "secs", "resources.csv:2: the column \"Seconds\" is missing")]
    [InlineData("resources", "helperName", "helperName,colour", "resources.csv:2: nobody knows the column \"colour\"")]
    [InlineData("prices", "\n3,", "\n300,", "raft-1.csv:11: prices.csv lacks tile 3")]
    [InlineData("raft-1", "lanterns", "lantern", "raft-1.csv:13: nobody knows \"lantern\"")]
    [InlineData("raft-1", "1,Planks", "1000,Planks", "raft-1.csv:9: the map lacks tile \"1000\"")]
    [InlineData("quests", "Letter,5", "Letter,4", "quests.csv:5: 4 items lie on 5 tiles")]
    [InlineData("quests", "Postman", "Plumber", "quests.csv:5: nobody knows \"Plumber\"")]
    [InlineData("talks", "letters,Accepted", "litters,Accepted", "talks.csv:7: there is no quest \"litters\"")]
    public void What_does_not_fit_is_told_with_file_and_line(string table, string part, string slip, string message)
    {
        var text = ResourceStore.Text($"world/{table}")!.Replace("\r", "");
        var at = text.IndexOf(part, StringComparison.Ordinal);
        Assert.True(at >= 0, "the table changed");
        ResourceStore.Register($"world/{table}", text.Remove(at, part.Length).Insert(at, slip));
        Assert.Contains(message, Assert.Throws<TableException>(WorldTables.Load).Message);
    }
}
