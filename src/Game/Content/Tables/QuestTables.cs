using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.Tables;

/// <summary>The quest, dialogue and hint tables, validated against the rafts.</summary>
public sealed class QuestTables
{
    private readonly ILookup<string, TalkRow> talks;

    /// <param name="rafts">The tiles of each raft in unlock order, keyed by raft id.</param>
    internal QuestTables(IReadOnlyDictionary<string, List<TileRow>> rafts)
    {
        Quests = Table.Read<QuestRow>("quests");
        Hints = Table.Read<HintRow>("hints");
        var lines = Table.Read<TalkRow>("talks");
        talks = lines.ToLookup(static line => line.Quest);
        foreach (var quest in Quests)
            Check(quest, rafts.GetValueOrDefault(quest.Raft) ?? throw quest.Error($"there is no raft \"{quest.Raft}\""));
        if (lines.Find(line => Quests.All(quest => quest.Quest != line.Quest)) is { } orphan)
            throw orphan.Error($"there is no quest \"{orphan.Quest}\"");
    }

    public IReadOnlyList<QuestRow> Quests { get; }

    public IReadOnlyList<HintRow> Hints { get; }

    public List<string> Lines(QuestRow quest, TalkRow.TalkMoment moment) =>
        [.. talks[quest.Quest].Where(line => line.Moment == moment).Select(static line => line.Text)];

    private void Check(QuestRow quest, List<TileRow> tiles)
    {
        if (!tiles.Exists(tile => tile.Holds == quest.At))
            throw quest.Error($"no tile of {quest.Raft} holds \"{quest.At}\"");
        if (World.TileDecoration.Of(quest.At) is not { IsCenterFree: true })
            throw quest.Error($"\"{quest.At}\" leaves no room for a ring in the middle of its tile");
        if (!QuestVisitors.All.ContainsKey(quest.Visitor))
            throw quest.Error($"unknown visitor \"{quest.Visitor}\"");
        if (quest.IsSearch && quest.EarlierTiles(tiles).Count() < quest.Amount)
            throw quest.Error($"there are no {quest.Amount} tiles before it to search");
        if (quest.IsSearch ? !LostItemModels.All.ContainsKey(quest.What) : !ResourceRow.IsGoods(quest.What))
            throw quest.Error($"unknown item \"{quest.What}\"");
        if (quest.Icon == Sprite.Blank)
            throw quest.Error($"there is no icon of \"{quest.What}\"");
        if (Lines(quest, TalkRow.TalkMoment.Offer).Count == 0)
            throw quest.Error("talks.csv has no offer for it");
    }
}
