using Driftrow.Widgets;

namespace Driftrow.Content.Tables;

/// <summary>What a visitor asks for.</summary>
public sealed class QuestRow : TableRow
{
    public enum TaskKind
    {
        /// <summary>Look for items that appear with the quest.</summary>
        Find,

        /// <summary>Look for items that have always been there.</summary>
        Notice,

        /// <summary>Hand over goods.</summary>
        Bring,

        /// <summary>Harvest goods and keep them.</summary>
        Gather,
    }

    /// <summary>Stored with its progress.</summary>
    public string Quest { get; set; } = "";

    public string Raft { get; set; } = "";

    /// <summary>What the visitor's tile holds.</summary>
    public string At { get; set; } = "";

    public string Visitor { get; set; } = "";

    public string Title { get; set; } = "";

    public TaskKind Task { get; set; }

    /// <summary>An item to look for, or a resource.</summary>
    public string What { get; set; } = "";

    public int Amount { get; set; }

    /// <summary>Coins.</summary>
    public float Reward { get; set; }

    /// <summary>What is wanted, as a picture.</summary>
    public Sprite Icon => Icons.Of(What.ToLowerInvariant());

    public bool IsSearch => Task is TaskKind.Find or TaskKind.Notice;

    internal override object Key => Quest;

    /// <summary>The tiles that come before the visitor's, on which its things may lie.</summary>
    internal IEnumerable<TileRow> Earlier(IEnumerable<TileRow> tiles) => tiles.TakeWhile(tile => tile.Holds != At);
}
