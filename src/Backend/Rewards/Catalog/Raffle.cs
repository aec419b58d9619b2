namespace Driftrow.Backend.Rewards;

/// <summary>A raffle that opens again every <paramref name="Days"/> days.</summary>
public sealed record Raffle(string Id, string Name, string Description, double Price, int MaxEntries, int Days, string Picture);
