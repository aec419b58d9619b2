using System.Globalization;

namespace Driftrow.Content.Tables;

/// <summary>A tile of a raft. Where it lies tells the raft's map.</summary>
public sealed class TileRow : TableRow
{
    public enum GroundKind
    {
        Planks,
        Grass,
        Sand,
        Stone,
    }

    /// <summary>Its place in the order of unlocking; a letter for tiles that are owned from the beginning.</summary>
    public string Tile { get; set; } = "";

    public GroundKind Ground { get; set; }

    /// <summary>A resource that grows there, a hut, or what dresses it.</summary>
    public string Holds { get; set; } = "";

    /// <summary>The tiles that come with it.</summary>
    public string[] Gives { get; set; } = [];

    public int Column { get; internal set; }

    public int Row { get; internal set; }

    public int Order => int.TryParse(Tile, CultureInfo.InvariantCulture, out var order) ? order : 0;

    internal override object Key => Tile;
}
