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

    internal override IEnumerable<string> Problems
    {
        get
        {
            if (Minutes < 0)
                yield return "the cooldown is negative";
            // A game without content would start and never end.
            if (MiniGames.MinigameCatalog.Of(Id) == null)
                yield return $"MinigameCatalog has no content for {Id}";
        }
    }

    /// <param name="rafts">The tiles of each raft, keyed by raft id.</param>
    /// <param name="errors">Takes what is wrong.</param>
    internal void Check(IReadOnlyDictionary<string, List<TileRow>> rafts, TableErrors errors)
    {
        foreach (var (raft, tiles) in rafts)
        {
            if (tiles.Find(row => row.Tile == Tile) is not { } tile)
                errors.AddMissing(this, $"{raft}.csv has no tile \"{Tile}\"", Tile, raft);
            else if (World.TileDecoration.Of(tile.Holds) == null)
                errors.Add(this, $"tile {Tile} of {raft}.csv is taken by \"{tile.Holds}\"");
        }
    }
}
