namespace Driftrow.Backend.Rewards;

/// <summary>A fictional player on the leaderboards.</summary>
public sealed record Rival(string Name, int Points, int Score);
