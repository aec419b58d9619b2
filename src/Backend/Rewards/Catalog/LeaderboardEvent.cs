namespace Driftrow.Backend.Rewards;

/// <summary>A weekly leaderboard event. A live event covers the current week, any other the previous week.</summary>
public sealed record LeaderboardEvent(string Name, string ScoreType, bool IsLive);
