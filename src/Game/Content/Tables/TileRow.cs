using System.Globalization;

namespace Driftrow.Content.Tables;

/// <summary>A row of a raft's tile table. Its column and row come from the raft's map.</summary>
public sealed class TileRow : TableRow
{
    public enum GroundKind
    {
        Planks,
        Grass,
        Sand,
        Stone,
    }

    /// <summary>The tile's number in the unlock order, or a letter for a tile that is owned from the start.</summary>
    public string Tile { get; set; } = "";

    public GroundKind Ground { get; set; }

    /// <summary>The name of the resource, hut or decoration on the tile.</summary>
    public string Holds { get; set; } = "";

    /// <summary>The tiles that are unlocked together with this one.</summary>
    public string[] Gives { get; set; } = [];

    public int Column { get; internal set; }

    public int Row { get; internal set; }

    public int Order => int.TryParse(Tile, CultureInfo.InvariantCulture, out var order) ? order : 0;

    internal override object Key => Tile;
}
