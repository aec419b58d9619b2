using Driftrow.Widgets;

namespace Driftrow.Content.Tables;

/// <summary>A row of quests.csv: one quest.</summary>
public sealed class QuestRow : TableRow
{
    public enum TaskKind
    {
        /// <summary>Collect items that spawn when the quest is assigned.</summary>
        Find,

        /// <summary>Collect items that are present from the start.</summary>
        Notice,

        /// <summary>Hand over goods.</summary>
        Bring,

        /// <summary>Harvest goods and keep them.</summary>
        Gather,
    }

    /// <summary>The quest's id, under which its progress is saved.</summary>
    public string Quest { get; set; } = "";

    public string Raft { get; set; } = "";

    /// <summary>Selects the quest giver's tile by its <see cref="TileRow.Holds"/> value.</summary>
    public string At { get; set; } = "";

    public string Visitor { get; set; } = "";

    public string Title { get; set; } = "";

    public TaskKind Task { get; set; }

    /// <summary>The name of the item to find, or of the resource to collect.</summary>
    public string What { get; set; } = "";

    public int Amount { get; set; }

    /// <summary>The reward in coins.</summary>
    public float Reward { get; set; }

    /// <summary>The icon of the item or resource.</summary>
    public Sprite Icon => Icons.Of(What.ToLowerInvariant());

    public bool IsSearch => Task is TaskKind.Find or TaskKind.Notice;

    internal override object Key => Quest;

    internal override IEnumerable<string> Problems
    {
        get
        {
            if (Amount < 1)
                yield return "there is nothing to do";
            if (Reward < 0)
                yield return "the reward is negative";
        }
    }

    /// <summary>The tiles unlocked before the quest giver's tile. The quest's items are placed on these.</summary>
    internal IEnumerable<TileRow> EarlierTiles(IEnumerable<TileRow> tiles) => tiles.TakeWhile(tile => tile.Holds != At);
}
