namespace Driftrow.Content.Tables;

/// <summary>The raft of one prestige.</summary>
public sealed class RaftRow : TableRow
{
    /// <summary>Names its map and its list of tiles.</summary>
    public string Raft { get; set; } = "";

    public string Name { get; set; } = "";

    /// <summary>Factor on what goods bring.</summary>
    public float Values { get; set; }

    /// <summary>Factor on what tiles cost.</summary>
    public float Prices { get; set; }

    internal override object Key => Raft;
}
