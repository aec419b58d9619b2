namespace Driftrow.Backend.Rewards;

/// <summary>A prize in a treasure chest, worth <paramref name="Amount"/> points.</summary>
public sealed record Treasure(string Id, string Name, double Amount, string Picture);
