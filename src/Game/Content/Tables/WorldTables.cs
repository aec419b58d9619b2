/*
 * Reads the tables through Table.Read, joins each raft's tiles with the positions in its map, and
 * then checks the tables against each other. Nothing is thrown while this goes on: each step adds
 * to one shared error list, and the constructor throws at its end if that list holds anything, so
 * a caller gets either a complete instance or an exception that names all the problems found.
 * Checks for missing names go through AddMissing, which stays silent when an earlier error already
 * explains the gap. Later steps look things up in tables read earlier, so the order in the
 * constructor matters.
 */
using System.Globalization;
using Driftrow.Content.World;

namespace Driftrow.Content.Tables;

/// <summary>All tables in assets/world, loaded and validated against each other.</summary>
public sealed class WorldTables
{
    private static readonly PerHost<WorldTables> current = new(Load);

    /// <summary>
    /// The tiles of each raft, keyed by the raft's name, which is also the name of its tile table.
    /// </summary>
    private readonly Dictionary<string, List<TileRow>> tiles = [];
    private readonly TableErrors errors = new();

    private WorldTables()
    {
        Resources = Table.Read<ResourceRow>("resources", errors);
        Prices = Table.Read<PriceRow>("prices", errors);
        Huts = Table.Read<HutRow>("huts", errors);
        Recipes = Table.Read<RecipeRow>("recipes", errors);
        Rafts = Table.Read<RaftRow>("rafts", errors);
        Skins = Table.Read<SkinRow>("skins", errors);
        // ReadTiles looks into Prices, Huts and Recipes, so these must be read by now. The quests,
        // the minigames and CheckValues in turn need the finished tiles.
        foreach (var raft in Rafts)
            tiles.Add(raft.Raft, ReadTiles(raft));
        Quests = new QuestTables(tiles, errors);
        Minigames = Table.Read<MinigameRow>("minigames", errors);
        foreach (var minigame in Minigames)
            minigame.Check(tiles, errors);
        CheckResources();
        CheckGoods();
        CheckWorkshops();
        CheckValues();
        // Must stay last, since errors added after it would go unnoticed. Until here tables may be
        // empty or lack rows, so the checks above have to cope with that.
        errors.ThrowIfAny();
    }

    /// <summary>The tables of the running game, read once.</summary>
    public static WorldTables Current => current.Value;

    public IReadOnlyList<ResourceRow> Resources { get; }

    public IReadOnlyList<PriceRow> Prices { get; }

    public IReadOnlyList<HutRow> Huts { get; }

    public IReadOnlyList<RecipeRow> Recipes { get; }

    /// <summary>The rafts, indexed by prestige level.</summary>
    public IReadOnlyList<RaftRow> Rafts { get; }

    public IReadOnlyList<SkinRow> Skins { get; }

    public QuestTables Quests { get; }

    public IReadOnlyList<MinigameRow> Minigames { get; }

    /// <exception cref="TableException">Tables are invalid or contradict each other.</exception>
    public static WorldTables Load() => new();

    /// <summary>
    /// Looks the raft up by name, and throws KeyNotFoundException for a name that is not among the
    /// loaded rafts.
    /// </summary>
    public IReadOnlyList<TileRow> TilesOf(RaftRow raft) => tiles[raft.Raft];

    /// <summary>Checks that each resource has a row, and that each helper animal works for a resource.</summary>
    private void CheckResources()
    {
        var end = Resources.Count > 0 ? Resources[^1].Line : 1;
        // Naming "resources" as the place to look avoids a second error: if a resource's row was
        // rejected for a bad cell, its name is among the unread words and nothing is added here.
        foreach (var resource in Enum.GetValues<ResourceManager.Type>().Except(Resources.Select(static row => row.Resource)))
            errors.AddMissing("resources", end, $"there is no row for {resource}", resource.ToString(), "resources");
        foreach (var helper in Enum.GetValues<CharacterManager.Characters>().Except(Resources.Select(static row => row.Helper)))
            errors.AddMissing("resources", end, $"no resource has the helper {helper}", helper.ToString(), "resources");
    }

    /// <summary>Checks that each resource except coins has exactly one market and exactly one warehouse.</summary>
    private void CheckGoods()
    {
        // Pairs of hut kind and resource, so a resource may be in one hut of each kind, but a
        // second hut of the same kind, or a repetition within one hut, is an error.
        var taken = new HashSet<(HutRow.HutKind, ResourceManager.Type)>();
        foreach (var hut in Huts)
        {
            if (hut.Goods.Length == 0)
                errors.Add(hut, "the hut has no goods");
            if (hut.Goods.Length > hut.MaxGoods)
                errors.Add(hut, $"a {hut.Kind} has room for only {hut.MaxGoods} goods");
            foreach (var item in hut.Goods)
            {
                if (item == ResourceManager.Type.COIN)
                    errors.Add(hut, $"{item} can't be goods");
                else if (!taken.Add((hut.Kind, item)))
                    errors.Add(hut, $"{item} has a {hut.Kind} already");
            }
        }

        foreach (var row in Resources.Where(static row => row.Resource != ResourceManager.Type.COIN))
        {
            foreach (var kind in Enum.GetValues<HutRow.HutKind>().Where(kind => !taken.Contains((kind, row.Resource))))
                errors.AddMissing(row, $"huts.csv has no {kind} for {row.Resource}", row.Resource.ToString(), "huts");
        }
    }

    private void CheckWorkshops()
    {
        foreach (var recipes in Recipes.GroupBy(static recipe => recipe.Hut))
        {
            // The index counts from zero, so this is the first recipe beyond the limit. A workshop
            // gets one error, however many recipes are too many.
            if (recipes.ElementAtOrDefault(RecipeRow.MaxPerHut) is { } surplus)
                errors.Add(surplus, $"a workshop has room for only {RecipeRow.MaxPerHut} recipes");
        }
    }

    /// <summary>Checks that nothing is sold or bought for less than a coin on any raft, and that each tile can be paid exactly.</summary>
    private void CheckValues()
    {
        foreach (var raft in Rafts)
        {
            foreach (var worthless in Resources.Where(row => row.Value * raft.Values < 1))
                errors.Add(raft, $"{worthless.Resource} would sell for nothing");
            // Tiles named by a letter have order 0 and are owned from the start, so they have no
            // price to check.
            foreach (var tile in tiles[raft.Raft].Where(static tile => tile.Order > 0))
                CheckPrice(tile, raft);
        }
    }

    private void CheckPrice(TileRow tile, RaftRow raft)
    {
        var source = Resources.FirstOrDefault(row => row.Resource.ToString() == tile.Holds);
        // Without these rows the price is unknown, and their absence is an error already.
        if (Prices.FirstOrDefault(row => row.Tile == tile.Order) is not { } ground || (source == null && ResourceRow.IsGoods(tile.Holds)))
            return;
        // A resource's tile costs the ground plus the producer; other contents add nothing. The
        // sum must be a multiple of 20 so that its half still divides by ten: 60 becomes 30, but
        // 50 would become 25. The same tile may be checked for several rafts, and ThrowIfAny drops
        // the repeated messages.
        var price = ground.Price + (source?.Unlock ?? 0);
        if (price * raft.Prices < 1)
            errors.Add(ground, $"the tile would cost nothing on {raft.Raft}");
        // A tile is paid in ten whole steps, and in an eleventh if they fall short of its price. Later rafts halve the price.
        if (price >= 20 && price % 20 != 0)
            errors.Add(ground, $"the tile and its source cost {price}, which is no multiple of 20");
    }

    private List<TileRow> ReadTiles(RaftRow raft)
    {
        var rows = Table.Read<TileRow>(raft.Raft, errors);
        var map = raft.Raft + "-map";
        var mapCells = ReadMap(map);
        foreach (var row in rows)
        {
            // A row that the map lacks keeps column and row 0, but such tiles never reach a
            // caller, because an error is certain to be listed by then.
            if (mapCells.TryGetValue(row.Tile, out var mapCell))
                (row.Column, row.Row) = (mapCell.Column, mapCell.Row);
            else
                errors.AddMissing(row, $"the map lacks tile \"{row.Tile}\"", row.Tile, map);
            if (row.Order > 0 && !Prices.Any(price => price.Tile == row.Order))
                errors.AddMissing(row, $"prices.csv lacks tile {row.Order}", row.Tile, "prices");
            if (!IsKnown(row.Holds))
                errors.AddMissing(row, $"unknown tile content \"{row.Holds}\"", row.Holds, "huts", "recipes");
            foreach (var missing in row.Gives.Where(bonusTile => rows.TrueForAll(other => other.Tile != bonusTile)))
                errors.AddMissing(row, $"there is no tile \"{missing}\" to give", missing, raft.Raft);
        }

        // The reverse check: tiles on the map without a row. The error points to the line in the
        // map.
        foreach (var (tile, mapCell) in mapCells.Where(cell => rows.TrueForAll(row => row.Tile != cell.Key)))
            errors.AddMissing(map, mapCell.Line, $"{raft.Raft}.csv lacks tile \"{tile}\"", tile, raft.Raft);
        return rows;
    }

    /// <summary>Reads a raft's map. Its first row and column hold the coordinates; every other cell is a tile's name or empty.</summary>
    private Dictionary<string, MapCell> ReadMap(string name)
    {
        var mapCells = new Dictionary<string, MapCell>();
        var lines = Table.ReadLines(name, errors);
        foreach (var (number, cells) in lines.Skip(1))
        {
            for (var i = 1; i < cells.Length; i++)
            {
                if (cells[i].Length == 0)
                    continue;
                // The name is recorded as unread, so that ReadTiles doesn't also report that the
                // map lacks this tile.
                if (i >= lines[0].Cells.Length)
                    errors.AddUnread(name, number, $"tile \"{cells[i]}\" lies beyond the last column", [cells[i]]);
                else if (
                    Coordinate(cells[i], lines[0].Cells[i], lines[0].Number) is { } column
                    && Coordinate(cells[i], cells[0], number) is { } row
                )
                {
                    if (!mapCells.TryAdd(cells[i], new MapCell(number, column, row)))
                        errors.Add(name, number, $"tile \"{cells[i]}\" is there twice");
                }
            }
        }

        return mapCells;

        // Parses a heading cell for one tile. A bad column heading is reported again for each tile
        // below it, which records all their names as unread, while the repeated message is shown
        // once.
        int? Coordinate(string tile, string cell, int line)
        {
            if (int.TryParse(cell, CultureInfo.InvariantCulture, out var value))
                return value;
            errors.AddUnread(name, line, $"\"{cell}\" is no column or row number", [tile]);
            return null;
        }
    }

    /// <summary>
    /// Goods are recognised by the enum, not by resources.csv, so a resource without a row is
    /// reported only by CheckResources. Huts and workshops are looked up in their tables.
    /// </summary>
    private bool IsKnown(string content) =>
        ResourceRow.IsGoods(content)
        || Huts.Any(hut => hut.Hut == content)
        || Recipes.Any(recipe => recipe.Hut == content)
        || TileContent.IsKnown(content);

    /// <summary>
    /// Column and Row are the numbers in the map's headings, not cell positions; Line is kept for
    /// error messages.
    /// </summary>
    private readonly record struct MapCell(int Line, int Column, int Row);
}
