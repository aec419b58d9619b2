namespace Driftrow.Backend.Rewards;

/// <summary>A profile picture that can be bought.</summary>
public sealed record Avatar(string Id, string Name, double Price, string Picture);
