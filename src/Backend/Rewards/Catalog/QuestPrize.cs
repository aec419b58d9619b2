namespace Driftrow.Backend.Rewards;

/// <summary>A prize for a chain of quests, each a list of task names.</summary>
public sealed record QuestPrize(string Id, string Name, string Picture, IReadOnlyList<IReadOnlyList<string>> Quests);
