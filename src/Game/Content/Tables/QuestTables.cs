using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.Tables;

/// <summary>The quests with all that is said in them, read and checked against the world.</summary>
public sealed class QuestTables
{
    private readonly ILookup<string, TalkRow> talks;

    internal QuestTables(Func<string, string, bool> hasTile)
    {
        Quests = Table.Read<QuestRow>("quests");
        Hints = Table.Read<HintRow>("hints");
        var lines = Table.Read<TalkRow>("talks");
        talks = lines.ToLookup(static line => line.Quest);
        foreach (var quest in Quests) Check(quest, hasTile);
        if (lines.Find(line => Quests.All(quest => quest.Quest != line.Quest)) is { } lost) throw lost.Error($"there is no quest \"{lost.Quest}\"");
    }

    public IReadOnlyList<QuestRow> Quests { get; }

    public IReadOnlyList<HintRow> Hints { get; }

    public List<string> Lines(QuestRow quest, TalkRow.TalkMoment moment) =>
        [.. talks[quest.Quest].Where(line => line.Moment == moment).Select(static line => line.Text)];

    private void Check(QuestRow quest, Func<string, string, bool> hasTile)
    {
        if (quest.Places.Append(quest.Tile).FirstOrDefault(tile => !hasTile(quest.Raft, tile)) is { } missing) throw quest.Error($"there is no tile \"{missing}\" on \"{quest.Raft}\"");
        if (!QuestFolk.All.ContainsKey(quest.Visitor)) throw quest.Error($"nobody knows \"{quest.Visitor}\"");
        if (quest.IsSearch && quest.Places.Length != quest.Amount) throw quest.Error($"{quest.Amount} items lie on {quest.Places.Length} tiles");
        if (quest.IsSearch ? !Finds.All.ContainsKey(quest.What) : !Enum.TryParse<ResourceManager.Type>(quest.What, out _)) throw quest.Error($"nobody knows \"{quest.What}\"");
        if (Lines(quest, TalkRow.TalkMoment.Offer).Count == 0) throw quest.Error("talks.csv has no offer for it");
    }
}
