/*
 * Checks the world's tables, both as they are and with deliberate slips. One test walks over each
 * raft's tiles in the order of unlocking, with Reach as a small model of the ways that huts leave
 * open. The others put altered text into ResourceStore, mostly through Change, and then call
 * WorldTables.Load, which reads that text and either returns the tables or throws one
 * TableException with its findings. The alteration therefore has to come before the load.
 */
using Driftrow.Content.Tables;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;

namespace Driftrow.Tests.Content;

public sealed class WorldTablesTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case, so each row of a theory has an app of its own,
    /// which Dispose ends.
    /// </summary>
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A hut closes the way to the tile behind it, and is entered from the side or the front. On such ways the player must
    /// reach every tile in its turn, to pay for it and then to use it.
    /// </summary>
    [Fact]
    public void Every_tile_can_be_walked_to_in_the_order_of_unlocking()
    {
        var tables = WorldTables.Load();
        foreach (var raft in tables.Rafts)
        {
            // Keyed by place, so two tiles of one raft on the same column and row make
            // ToDictionary throw.
            var tiles = tables.TilesOf(raft).ToDictionary(static t => (t.Column, t.Row));
            // Order 0 marks the tiles that are owned from the start; the loop below adds the
            // others one by one.
            var owned = tiles.Keys.Where(place => tiles[place].Order == 0).ToHashSet();
            foreach (var tile in tiles.Values.Where(static t => t.Order > 0).OrderBy(static t => t.Order))
            {
                // The tile is added before the search, because Reach enters owned places only.
                // Being able to stand on it also covers paying for it, as the search has to come
                // in from a neighbour that was owned before.
                owned.Add((tile.Column, tile.Row));
                Assert.True(
                    Reach(owned, place => IsHut(tiles[place])).Contains((tile.Column, tile.Row)),
                    $"{raft.Raft}: no way to tile {tile.Tile}"
                );
            }
        }

        // Three contents are huts by their fixed names, and the others by being listed in the huts
        // or recipes table. What else a tile holds leaves the way open.
        bool IsHut(TileRow tile) =>
            tile.Holds is "skins" or "boosts" or "bar"
            || tables.Huts.Any(hut => hut.Hut == tile.Holds)
            || tables.Recipes.Any(recipe => recipe.Hut == tile.Holds);
    }

    /// <summary>Replaces the first occurrence of a text.</summary>
    private static void Change(string table, string part, string slip)
    {
        // Carriage returns are dropped so that a part starting with "\n" matches whatever line
        // endings the table was saved with. Such a start ties the part to the beginning of a row:
        // "\n3," can't hit the row of tile 13.
        var text = ResourceStore.Text($"world/{table}")!.Replace("\r", "");
        var at = text.IndexOf(part, StringComparison.Ordinal);
        Assert.True(at >= 0, "the table changed");
        // The text is registered under the name it was read from, so a second change of the same
        // table builds on the first.
        ResourceStore.Register($"world/{table}", text.Remove(at, part.Length).Insert(at, slip));
    }

    /// <summary>
    /// Finds the places that can be walked to from (2, -1) over owned tiles. The border between a
    /// hut and the tile one row further on is closed from both sides. With a hut at (2, 0), the
    /// tile (2, 1) can't be entered from it, but from (1, 1), (3, 1) or (2, 2) it can.
    /// </summary>
    private static HashSet<(int Column, int Row)> Reach(HashSet<(int Column, int Row)> owned, Predicate<(int, int)> isHut)
    {
        var reached = new HashSet<(int Column, int Row)>();
        // The walk starts here, so a raft that does not own this place from the start has no way
        // to anything.
        var open = new Stack<(int Column, int Row)>([(2, -1)]);
        while (open.TryPop(out var place))
        {
            // Add returns false for a place seen before, which ends the search even where tiles
            // form a ring.
            if (!owned.Contains(place) || !reached.Add(place))
                continue;
            var (column, row) = place;
            open.Push((column - 1, row));
            open.Push((column + 1, row));
            if (!isHut(place))
                open.Push((column, row + 1));
            // The question about ownership must come first: isHut looks the place up among the
            // raft's tiles and would throw where there is none.
            if (owned.Contains((column, row - 1)) && !isHut((column, row - 1)))
                open.Push((column, row - 1));
        }

        return reached;
    }

    [Theory]
    [InlineData("resources", "WOOD,Wood,1", "WOOOD,Wood,1", "resources.csv:3: \"WOOOD\" is no Type")]
    [InlineData("resources", "FISH,Fish", "WOOD,Fish", "resources.csv:4: \"WOOD\" is there twice")]
    [InlineData("resources", "PEARL,Pearl,", "#", "there is no row for PEARL")]
    [InlineData("resources", "HORNBILL", "PEACOCK", "no resource has the helper HORNBILL")]
    [InlineData("resources", "WALRUS", "PLAYER", "resources.csv:3: AnimalCatalog.Helpers has no model for PLAYER")]
    [InlineData("resources", "seconds", "secs", "resources.csv:2: the column \"Seconds\" is missing")]
    [InlineData("resources", "helperName", "helperName,colour", "resources.csv:2: unknown column \"colour\"")]
    [InlineData("prices", "\n3,", "\n300,", "raft-1.csv:11: prices.csv lacks tile 3")]
    [InlineData("raft-1", "lanterns", "lantern", "raft-1.csv:13: unknown tile content \"lantern\"")]
    [InlineData("raft-1", "1,Planks", "1000,Planks", "raft-1.csv:9: the map lacks tile \"1000\"")]
    [InlineData("quests", "Letter,5", "Letter,15", "quests.csv:5: there are no 15 tiles before it to search")]
    [InlineData("quests", "Postman", "Plumber", "quests.csv:5: unknown visitor \"Plumber\"")]
    [InlineData("talks", "letters,Accepted", "litters,Accepted", "talks.csv:7: there is no quest \"litters\"")]
    [InlineData("talks", "Five letters.", "\"Five letters.", "talks.csv:7: a quotation mark is not closed")]
    [InlineData("huts", "RED,WOOD", "RED,COIN", "huts.csv:2: COIN can't be goods")]
    [InlineData("huts", "BLUE,FISH", "BLUE,WOOD", "huts.csv:3: WOOD has a Market already")]
    [InlineData("huts", "RED,WOOD ", "RED,", "resources.csv:3: huts.csv has no Market for WOOD")]
    [InlineData("huts", "RED,WOOD PLASTIC TIN", "RED,WOOD PLASTIC TIN FISH", "huts.csv:2: a Market has room for only 3 goods")]
    [InlineData("rafts", "Sunny Raft,1", "Sunny Raft,0.5", "rafts.csv:3: WOOD would sell for nothing")]
    [InlineData("rafts", "Sunny Raft,1", "Sunny Raft,NaN", "rafts.csv:3: \"NaN\" is no Single")]
    [InlineData("prices", "\n3,60", "\n3,0", "prices.csv:5: the tile would cost nothing on raft-1")]
    [InlineData("prices", "\n5,120", "\n5,1e40", "prices.csv:7: \"1e40\" is no Single")]
    [InlineData("prices", "\n5,120", "\n5,195", "prices.csv:7: the tile and its source cost 195, which is no multiple of 20")]
    [InlineData("raft-1", "lanterns", "COIN", "raft-1.csv:13: unknown tile content \"COIN\"")]
    [InlineData("resources", "WOOD,Wood,1,", "WOOD,Wood,0.4,", "resources.csv:3: a unit must sell for at least a coin")]
    [InlineData("resources", "5,60,WALRUS", "5,0,WALRUS", "resources.csv:3: a workshop needs at least a second")]
    [InlineData("quests", "Letter,5", "Letter,0", "quests.csv:5: there is nothing to do")]
    [InlineData("quests", "5,300", "5,-300", "quests.csv:5: the reward is negative")]
    [InlineData("quests", "Bring,WATERMELON", "Bring,COIN", "quests.csv:7: unknown item \"COIN\"")]
    [InlineData("recipes", "3,WOOD", "0,WOOD", "recipes.csv:3: the recipe takes no input")]
    [InlineData("skins", "ADS,3", "ADS,-3", "skins.csv:7: the price is negative")]
    [InlineData("skins", "\nSailor,", "\nTailor,", ": there is no outfit \"Tailor\"")]
    [InlineData("raft-1-map", "  5,   , 70", "five,   , 70", "raft-1-map.csv:3: \"five\" is no column or row number")]
    [InlineData("minigames", "COOKING,52", "COOKING,500", "minigames.csv:9: raft-1.csv has no tile \"500\"")]
    [InlineData("minigames", "COOKING,52", "COOKING,12", "minigames.csv:9: tile 12 of raft-1.csv is taken by \"skins\"")]
    public void What_does_not_fit_is_told_with_file_and_line(string table, string part, string slip, string message)
    {
        // Only part of the message is compared, because one slip may be reported along with
        // others.
        Change(table, part, slip);
        Assert.Contains(message, Assert.Throws<TableException>(WorldTables.Load).Message);
    }

    /// <summary>WOOD's row is damaged, but is not reported as missing too.</summary>
    [Fact]
    public void One_message_lists_the_errors_of_all_tables_without_their_consequences()
    {
        // Two bad numbers in one row must give two messages, so reading goes on after the first.
        Change("resources", "WOOD,Wood,1,5,60", "WOOD,Wood,one,5,sixty");
        Change("prices", "\n5,120", "\n5,195");
        // One replacement, two errors: a quest with nothing to do and a reward below zero.
        Change("quests", "Letter,5,300", "Letter,0,-300");
        Change("quests", "Granny", "Grandpa");
        Change("talks", "muscles,Before", "mussels,Before");
        Change("minigames", "COOKING,52", "COOKING,500");
        // CRAB loses its Market by this, which is reported at CRAB's own row in resources.csv and
        // not in huts.csv.
        Change("huts", "BLUE,FISH CRAB", "BLUE,FISH");
        // The whole text is compared, so the order counts too. The eleven are two for WOOD's
        // numbers, three for quests, one for talks, three for the minigame, whose tile is looked
        // up on each of three rafts, and one each for CRAB and the price.
        Assert.Equal(
            """
            There are 11 errors in the tables:
            assets/world/resources.csv:3: "one" is no Single.
            assets/world/resources.csv:3: "sixty" is no Single.
            assets/world/quests.csv:5: there is nothing to do.
            assets/world/quests.csv:5: the reward is negative.
            assets/world/quests.csv:7: unknown visitor "Grandpa".
            assets/world/talks.csv:32: there is no quest "mussels".
            assets/world/minigames.csv:9: raft-1.csv has no tile "500".
            assets/world/minigames.csv:9: raft-2.csv has no tile "500".
            assets/world/minigames.csv:9: raft-3.csv has no tile "500".
            assets/world/resources.csv:8: huts.csv has no Market for CRAB.
            assets/world/prices.csv:7: the tile and its source cost 195, which is no multiple of 20.
            """,
            Assert.Throws<TableException>(WorldTables.Load).Message.ReplaceLineEndings("\n")
        );
    }

    [Fact]
    public void A_table_saved_by_a_spreadsheet_is_read()
    {
        // Has what spreadsheets tend to add: a byte order mark, quotes around a note with a comma,
        // empty cells at the end of rows, a row of empty cells and Windows line endings.
        ResourceStore.Register(
            "world/hints",
            "\uFEFF\"# A note, with a comma\",,\r\nhint,text,\r\n,,\r\nFIRST_CRAFT_VISIT,\"Say \"\"wood\"\", please\",\r\n"
        );
        // Single proves that neither the note nor the empty row became a hint; the doubled
        // quotation marks must come out as single ones.
        Assert.Equal("Say \"wood\", please", Assert.Single(WorldTables.Load().Quests.Hints).Text);
    }
}
