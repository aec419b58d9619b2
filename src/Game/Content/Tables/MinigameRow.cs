namespace Driftrow.Content.Tables;

/// <summary>A row of minigames.csv: a mini-game's location and cooldown.</summary>
public sealed class MinigameRow : TableRow
{
    public RaftMinigame.ID Id { get; set; }

    /// <summary>The tile that hosts the mini-game, the same on every raft. Mini-games on one tile share a zone.</summary>
    public string Tile { get; set; } = "";

    /// <summary>The zone's position on the tile.</summary>
    public float X { get; set; }

    public float Z { get; set; }

    public RaftMinigame.ReplayType Replay { get; set; }

    public int Minutes { get; set; }

    public string Icon { get; set; } = "";

    public string Title { get; set; } = "";

    /// <summary>The player's thought on buying the tile. Only the first game of a tile has one.</summary>
    public string Thought { get; set; } = "";

    internal override object Key => Id;

    /// <param name="rafts">The tiles of each raft, keyed by raft id.</param>
    internal void Check(IReadOnlyDictionary<string, List<TileRow>> rafts)
    {
        if (Minutes < 0)
            throw Error("the cooldown is negative");
        // A game without content would start and never end.
        if (MiniGames.MinigameCatalog.Of(Id) == null)
            throw Error($"MinigameCatalog has no content for {Id}");
        foreach (var (raft, tiles) in rafts)
        {
            var tile = tiles.Find(row => row.Tile == Tile) ?? throw Error($"{raft}.csv has no tile \"{Tile}\"");
            if (World.TileDecoration.Of(tile.Holds) == null)
                throw Error($"tile {Tile} of {raft}.csv is taken by \"{tile.Holds}\"");
        }
    }
}
