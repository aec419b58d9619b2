/*
 * Reads three tables and cross-checks them with the rafts, passing each problem to the caller's
 * TableErrors. The constructor checks every quest's task, then its place if its raft is known, and
 * finally looks for talk lines without a quest. Afterwards, Lines serves the dialogue from the
 * lookup built here.
 */
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.Tables;

/// <summary>The quest, dialogue and hint tables, validated against the rafts.</summary>
public sealed class QuestTables
{
    private readonly ILookup<string, TalkRow> talks;

    /// <param name="rafts">The tiles of each raft in unlock order, keyed by raft id.</param>
    /// <param name="errors">Takes what is wrong.</param>
    internal QuestTables(IReadOnlyDictionary<string, List<TileRow>> rafts, TableErrors errors)
    {
        Quests = Table.Read<QuestRow>("quests", errors);
        Hints = Table.Read<HintRow>("hints", errors);
        var lines = Table.Read<TalkRow>("talks", errors);
        // Must be filled before the loop below, because CheckTask calls Lines, which reads it.
        talks = lines.ToLookup(static line => line.Quest);
        foreach (var quest in Quests)
        {
            CheckTask(quest, errors);
            if (rafts.TryGetValue(quest.Raft, out var tiles))
                CheckPlace(quest, tiles, errors);
            else
                errors.AddMissing(quest, $"there is no raft \"{quest.Raft}\"", quest.Raft, "rafts");
        }

        // Reports per line, not per quest: three lines naming the same unknown quest give three
        // errors.
        foreach (var orphan in lines.Where(line => Quests.All(quest => quest.Quest != line.Quest)))
            errors.AddMissing(orphan, $"there is no quest \"{orphan.Quest}\"", orphan.Quest, "quests");
    }

    public IReadOnlyList<QuestRow> Quests { get; }

    public IReadOnlyList<HintRow> Hints { get; }

    /// <summary>
    /// Gives an empty list for a quest without lines, as a lookup yields an empty sequence for a
    /// missing key.
    /// </summary>
    public List<string> Lines(QuestRow quest, TalkRow.TalkMoment moment) =>
        [.. talks[quest.Quest].Where(line => line.Moment == moment).Select(static line => line.Text)];

    private void CheckTask(QuestRow quest, TableErrors errors)
    {
        if (!QuestVisitors.All.ContainsKey(quest.Visitor))
            errors.Add(quest, $"unknown visitor \"{quest.Visitor}\"");
        // Searches need a lost item's model, while other tasks need goods. The icon is only
        // checked once the name is known.
        if (quest.IsSearch ? !LostItemModels.All.ContainsKey(quest.What) : !ResourceRow.IsGoods(quest.What))
            errors.Add(quest, $"unknown item \"{quest.What}\"");
        else if (quest.Icon == Sprite.Blank)
            errors.Add(quest, $"there is no icon of \"{quest.What}\"");
        if (Lines(quest, TalkRow.TalkMoment.Offer).Count == 0)
            errors.AddMissing(quest, "talks.csv has no offer for it", quest.Quest, "talks");
    }

    private static void CheckPlace(QuestRow quest, List<TileRow> tiles, TableErrors errors)
    {
        // Reports only the first failure. The last test relies on tiles being in unlock order: a
        // search for 4 items at the fourth tile fails, as only 3 tiles come before it.
        if (!tiles.Exists(tile => tile.Holds == quest.At))
            errors.AddMissing(quest, $"no tile of {quest.Raft} holds \"{quest.At}\"", quest.At, quest.Raft);
        else if (World.TileDecoration.Of(quest.At) is not { IsCenterFree: true })
            errors.Add(quest, $"\"{quest.At}\" leaves no room for a ring in the middle of its tile");
        else if (quest.IsSearch && quest.EarlierTiles(tiles).Count() < quest.Amount)
            errors.Add(quest, $"there are no {quest.Amount} tiles before it to search");
    }
}
