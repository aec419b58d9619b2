namespace Driftrow.Content.Tables;

/// <summary>A row of rafts.csv: the raft of one prestige level.</summary>
public sealed class RaftRow : TableRow
{
    /// <summary>The raft's id, which is also the file name of its tile table and the prefix of its map file.</summary>
    public string Raft { get; set; } = "";

    public string Name { get; set; } = "";

    /// <summary>The multiplier for resource values.</summary>
    public float Values { get; set; }

    /// <summary>The multiplier for tile prices.</summary>
    public float Prices { get; set; }

    internal override object Key => Raft;
}
