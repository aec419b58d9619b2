using System.Globalization;
using Driftrow.Content.World;

namespace Driftrow.Content.Tables;

/// <summary>All tables in assets/world, loaded and validated against each other.</summary>
public sealed class WorldTables
{
    private static readonly PerHost<WorldTables> current = new(Load);

    private readonly Dictionary<string, List<TileRow>> tiles = [];

    private WorldTables()
    {
        Resources = Table.Read<ResourceRow>("resources");
        CheckResources();
        Prices = Table.Read<PriceRow>("prices");
        Huts = Table.Read<HutRow>("huts");
        Recipes = Table.Read<RecipeRow>("recipes");
        Rafts = Table.Read<RaftRow>("rafts");
        Skins = Table.Read<SkinRow>("skins");
        foreach (var raft in Rafts)
            tiles.Add(raft.Raft, ReadTiles(raft));
        Quests = new QuestTables(tiles);
        Minigames = Table.Read<MinigameRow>("minigames");
        foreach (var minigame in Minigames)
            minigame.Check(tiles);
        CheckGoods();
        CheckWorkshops();
        CheckValues();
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

    /// <exception cref="TableException">A table is invalid or contradicts another.</exception>
    public static WorldTables Load() => new();

    public IReadOnlyList<TileRow> TilesOf(RaftRow raft) => tiles[raft.Raft];

    /// <summary>Checks that each resource has a row, and that each helper animal works for a resource.</summary>
    private void CheckResources()
    {
        var end = Resources.Count > 0 ? Resources[^1].Line : 1;
        if (Enum.GetValues<ResourceManager.Type>().Except(Resources.Select(static row => row.Resource)).ToList() is [var resource, ..])
            throw new TableException("resources", end, $"there is no row for {resource}");
        if (Enum.GetValues<CharacterManager.Characters>().Except(Resources.Select(static row => row.Helper)).ToList() is [var helper, ..])
            throw new TableException("resources", end, $"no resource has the helper {helper}");
    }

    /// <summary>Checks that each resource except coins has exactly one market and exactly one warehouse.</summary>
    private void CheckGoods()
    {
        var goods = Resources.Where(static row => row.Resource != ResourceManager.Type.COIN).ToList();
        var taken = new HashSet<(HutRow.HutKind, ResourceManager.Type)>();
        foreach (var hut in Huts)
        {
            if (hut.Goods.Length == 0)
                throw hut.Error("the hut has no goods");
            if (hut.Goods.Length > hut.MaxGoods)
                throw hut.Error($"a {hut.Kind} has room for only {hut.MaxGoods} goods");
            foreach (var item in hut.Goods)
            {
                if (!goods.Exists(row => row.Resource == item))
                    throw hut.Error($"{item} can't be goods");
                if (!taken.Add((hut.Kind, item)))
                    throw hut.Error($"{item} has a {hut.Kind} already");
            }
        }

        foreach (var kind in Enum.GetValues<HutRow.HutKind>())
        {
            if (goods.Find(row => !taken.Contains((kind, row.Resource))) is { } unassigned)
                throw unassigned.Error($"huts.csv has no {kind} for {unassigned.Resource}");
        }
    }

    private void CheckWorkshops()
    {
        foreach (var recipes in Recipes.GroupBy(static recipe => recipe.Hut))
        {
            if (recipes.ElementAtOrDefault(RecipeRow.MaxPerHut) is { } surplus)
                throw surplus.Error($"a workshop has room for only {RecipeRow.MaxPerHut} recipes");
        }
    }

    /// <summary>Checks that nothing is sold or bought for less than a coin on any raft.</summary>
    private void CheckValues()
    {
        foreach (var raft in Rafts)
        {
            if (Resources.FirstOrDefault(row => row.Value * raft.Values < 1) is { } worthless)
                throw raft.Error($"{worthless.Resource} would sell for nothing");
            foreach (var tile in tiles[raft.Raft].Where(static tile => tile.Order > 0))
            {
                var ground = Prices.First(row => row.Tile == tile.Order);
                var producer = Resources.FirstOrDefault(row => row.Resource.ToString() == tile.Holds)?.Unlock ?? 0;
                if ((ground.Price + producer) * raft.Prices < 1)
                    throw ground.Error($"the tile would cost nothing on {raft.Raft}");
                // A tile is paid in ten whole steps, and in an eleventh if they fall short of its price. Later rafts halve the price.
                if (ground.Price + producer is >= 20 and var price && price % 20 != 0)
                    throw ground.Error($"the tile and its source cost {price}, which is no multiple of 20");
            }
        }
    }

    private List<TileRow> ReadTiles(RaftRow raft)
    {
        var rows = Table.Read<TileRow>(raft.Raft);
        var mapCells = ReadMap(raft.Raft + "-map");
        foreach (var row in rows)
        {
            if (!mapCells.Remove(row.Tile, out var mapCell))
                throw row.Error($"the map lacks tile \"{row.Tile}\"");
            (row.Column, row.Row) = (mapCell.Column, mapCell.Row);
            if (row.Order > 0 && !Prices.Any(price => price.Tile == row.Order))
                throw row.Error($"prices.csv lacks tile {row.Order}");
            if (!IsKnown(row.Holds))
                throw row.Error($"unknown tile content \"{row.Holds}\"");
            if (Array.Find(row.Gives, bonusTile => rows.TrueForAll(other => other.Tile != bonusTile)) is { } missing)
                throw row.Error($"there is no tile \"{missing}\" to give");
        }

        if (mapCells.Count > 0)
            throw mapCells.First().Value.Error($"{raft.Raft}.csv lacks tile \"{mapCells.First().Key}\"");
        return rows;
    }

    /// <summary>Reads a raft's map. Its first row and column hold the coordinates; every other cell is a tile's name or empty.</summary>
    private static Dictionary<string, MapCell> ReadMap(string name)
    {
        var mapCells = new Dictionary<string, MapCell>();
        var lines = Table.ReadLines(name);
        foreach (var (number, cells) in lines.Skip(1))
        {
            for (var i = 1; i < cells.Length; i++)
            {
                if (cells[i].Length == 0)
                    continue;
                if (i >= lines[0].Cells.Length)
                    throw new TableException(name, number, $"tile \"{cells[i]}\" lies beyond the last column");
                var cell = new MapCell(name, number, Coordinate(lines[0].Cells[i], lines[0].Number), Coordinate(cells[0], number));
                if (!mapCells.TryAdd(cells[i], cell))
                    throw cell.Error($"tile \"{cells[i]}\" is there twice");
            }
        }

        return mapCells;

        int Coordinate(string cell, int line) =>
            int.TryParse(cell, CultureInfo.InvariantCulture, out var value)
                ? value
                : throw new TableException(name, line, $"\"{cell}\" is no column or row number");
    }

    private bool IsKnown(string content) =>
        ResourceRow.IsGoods(content)
        || Huts.Any(hut => hut.Hut == content)
        || Recipes.Any(recipe => recipe.Hut == content)
        || TileContent.IsKnown(content);

    private readonly record struct MapCell(string Map, int Line, int Column, int Row)
    {
        public TableException Error(string problem) => new(Map, Line, problem);
    }
}
